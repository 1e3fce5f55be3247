// Light in the wet air below high lamps.
queue 3050
blend add
depth read
cull none
shadow none
uses Course/Air
--- both
const float Top = .08;                // its width up there, below it is 1
--- vertex
out vec3 c;
void main() {
    int k = gl_VertexID & 3;
    uv = k > 1 ? vec2(k == 2 ? 1. : -1., 1.) : vec2(k == 1 ? Top : -Top, 0.);
    vec3 d = _Position - _Eye.xyz;
    float far = length(d.xz);
    vec3 at = vec3(_Position.x, _Position.y - uv.y * _Uv.y, _Position.z) + normalize(vec3(d.z, 0., -d.x)) * uv.x * 1.7;
    c = _Colour.rgb * exp2(-far * _Town.w) * smoothstep(2., 9., far) * .16;
    gl_Position = _ToClip * vec4(at, 1.);
}
--- fragment
in vec3 c;
void main() {
    float x = uv.x / mix(Top, 1., uv.y), f = max(1. - x * x, 0.);
    result = vec4(c * f * f * (1. - uv.y), 1.);
}
