// Light in the air, as of a lighthouse. It can turn around an upright axis.
queue 3060
blend add
depth read
cull none
shadow none
uses Course/Air
--- vertex
out vec3 c;
void main() {
    float a = _Light.r * _Eye.w * 6.2831853, s = sin(a), k = cos(a);
    vec2 r = _Position.xz - _Uv;
    vec3 p = vec3(_Uv.x + r.x * k + r.y * s, _Position.y, _Uv.y - r.x * s + r.y * k);
    c = _Colour.rgb * exp2(-distance(p, _Eye.xyz) * _Town.w * .6) * smoothstep(1., 8., distance(p, _Eye.xyz));
    gl_Position = _ToClip * vec4(p, 1.);
}
--- fragment
in vec3 c;
void main() { result = vec4(c * c, 1.); }
