// How open each place is, from the distances around it.
depth none
cull none
texture _MainTex
number _Reach .4

--- vertex
void main() { PlaceScreen(0.); }
--- fragment
float Far(vec2 at) {                  // units along the camera's axis
    float depth = textureLod(_Distances, at, 0.).r * 2. - 1.;
    return 2. * _Lens.x * _Lens.y / (_Lens.y + _Lens.x - depth * (_Lens.y - _Lens.x));
}
void main() {
    float here = Far(uv), turn = Scatter(gl_FragCoord.xy) * 6.28, hidden = 0.;
    vec2 radius = _Reach / (here * _Screen.z * _Screen.xy);
    for (int i = 0; i < 12; ++i) {
        float a = turn + float(i) * 2.39996, r = sqrt((float(i) + .5) / 12.);
        vec2 off = vec2(cos(a), sin(a)) * min(radius, vec2(.08)) * r;
        // Both sides at once: an even slope hides nothing.
        float rise = (here - (Far(uv + off) + Far(uv - off)) * .5) / _Reach;
        hidden += clamp(rise * 3., 0., 1.) * clamp(1.6 - rise, 0., 1.);
    }
    result = vec4(vec3(clamp(1. - hidden / 12. * 1.4, 0., 1.)), 1.);
}
