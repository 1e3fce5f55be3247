// What a rough surface mirrors of all directions.
depth none
cull none
texture _MainTex
number _Roughness

--- vertex
void main() { PlaceScreen(0.); }
--- fragment
vec3 From(vec3 way, float level) {
    vec2 at = vec2(atan(way.x, way.z) / 6.2831853 + .5, acos(clamp(way.y, -1., 1.)) / 3.1415927);
    return textureLod(_MainTex, at, level).rgb;
}
void main() {
    float turn = (uv.x - .5) * 6.2831853, tilt = uv.y * 3.1415927;
    vec3 n = vec3(sin(tilt) * sin(turn), cos(tilt), sin(tilt) * cos(turn));
    vec3 t = normalize(cross(abs(n.y) < .9 ? vec3(0., 1., 0.) : vec3(1., 0., 0.), n)), b = cross(n, t), sum = vec3(0.);
    float weight = 0., a = _Roughness * _Roughness;
    for (int i = 0; i < 64; ++i) {
        float u = (float(i) + .5) / 64., phi = float(i) * 2.39996323;
        float ct = sqrt((1. - u) / (1. + (a * a - 1.) * u)), st = sqrt(1. - ct * ct);
        vec3 h = t * cos(phi) * st + b * sin(phi) * st + n * ct, l = 2. * dot(n, h) * h - n;
        float nl = dot(n, l);
        if (nl <= 0.) continue;
        sum += From(l, 1. + _Roughness * 3.) * nl;
        weight += nl;
    }
    result = vec4(sum / weight, 1.);
}
