// Stars, windows and the town's lights: so many pixels each, more in pictures of more than 960 lines, else a sharp screen has a dark
// sky. Size 0: a shape of its own, as the moon.
queue 2610
blend add
depth read
cull none
shadow none
--- vertex
out vec3 c;
void main() {
    int k = gl_VertexID & 3;
    vec2 corner = vec2(k == 1 || k == 2 ? 1. : -1., k > 1 ? 1. : -1.);
    float size = floor(_Uv.x * max(_Screen.y / 960., 1.) + .5);             // whole pixels, so that none flickers
    uv = corner * step(3.5, size);                            // large ones are round
    c = _Colour.rgb;
    gl_Position = (_ToClip * vec4(_Eye.xyz + _Position, 1.)).xyww;
    gl_Position.xy += corner * size / _Screen.xy * gl_Position.w;
    gl_Position.z *= .99999;
}
--- fragment
in vec3 c;
void main() { result = vec4(c * clamp(1.9 - dot(uv, uv), 0., 1.), 1.); }
