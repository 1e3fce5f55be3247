// Points of light with their halo, drawn out by their own way across the picture since the shutter opened.
queue 3100
blend add
depth read
cull none
shadow none
uses Course/Air
matrix _Before                        // the camera's when the shutter opened
--- vertex
out vec3 c;
out float core;
void main() {
    int k = gl_VertexID & 3;
    vec2 lens = 2. / (_Screen.z * _Screen.xy);
    vec3 p = _Position, d = p - _Eye.xyz;
    uv = vec2(k == 1 || k == 2 ? 1. : -1., k > 1 ? 1. : -1.);
    float far = length(d), seen = exp2(-far * _Town.w * 1.1), least = _Screen.z * .9;
    vec4 now = _ToClip * vec4(p, 1.), then = _Before * vec4(p, 1.);
    if (now.w < .3) { gl_Position = vec4(2., 2., 2., 1.); c = vec3(0.); core = 0.; return; }
    vec2 way = (now.xy / now.w - then.xy / max(then.w, .3)) / lens;
    float l = length(way), size = _Uv.x * mix(1., .5, smoothstep(15., 90., far)), r = max(size / now.w, least), part = size / now.w / r;
    way = l > 1e-5 ? way / l : vec2(1., 0.);
    l = min(l, .3);
    vec2 q = way * (uv.x * r - l * (uv.x < 0. ? 1. : 0.)) + vec2(-way.y, way.x) * uv.y * r;
    vec3 shine = vec3(1.);
    if (_Colour.a > .5) shine = min(HeadLight(p) * 2.2 + .12 * step(1., dot(p - _Car.xyz, _Ahead.xyz)), 1.6);
    // `_Light`: beats a second / 4, where in the beat it is, how dark it gets in between.
    if (_Light.b > 0.) shine *= 1. - _Light.b * smoothstep(-.2, .2, sin((_Eye.w * _Light.r * 4. + _Light.g) * 6.2831853));
    c = _Colour.rgb * _Colour.rgb * seen * shine * min(part * 2., 1.) * (.4 + .6 * r / (r + l));
    core = _Uv.x > .3 ? 1. : 0.;
    c *= smoothstep(.5, 3.5, now.w);
    float nearer = min(max(.3, _Uv.x * .9), 1.2);             // else the ground cuts the halo
    gl_Position = vec4(now.xy + q * lens * now.w, now.w * (1. + (now.z - now.w) / max(now.w - nearer, .1)), now.w);
}
--- fragment
in vec3 c;
in float core;
void main() {
    float f = max(1. - dot(uv, uv), 0.), g = f * f, h = g * g;
    h *= h;
    h *= h;
    h *= h;
    result = vec4(sqrt(c) * (core > .5 ? g * f * .36 + h * .9 : g * 1.2), 1.);
}
