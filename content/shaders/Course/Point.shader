// Stars, windows and the town's lights: so many pixels each. Size 0: a shape of its own, as the moon.
queue 2610
blend add
depth read
cull none
shadow none
--- vertex
out vec3 c;
void main() {
    int k = gl_VertexID & 3;
    vec2 corner = _Uv.x > 0. ? vec2(k == 1 || k == 2 ? 1. : -1., k > 1 ? 1. : -1.) * _Uv.x / _Screen.xy : vec2(0.);
    c = _Colour.rgb;
    gl_Position = (_ToClip * vec4(_Eye.xyz + _Position, 1.)).xyww;
    gl_Position.xy += corner * gl_Position.w;
    gl_Position.z *= .99999;
}
--- fragment
in vec3 c;
void main() { result = vec4(c, 1.); }
