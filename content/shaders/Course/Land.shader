// All solid things beside the road. Lamps, moon and sky are stored in the corners; a frame adds head lights and mist.
queue 2200
shadow none
uses Course/Air
--- vertex
out vec3 shade;
void main() {
    vec3 d = _Position - _Eye.xyz;
    float far = length(d);
    vec3 own = _Colour.rgb * _Colour.rgb, head = HeadLight(_Position);
    vec3 c = _Light.rgb * _Light.rgb + own * head * vec3(1., .95, .85) + own * _Colour.a * head * 1.5;
    shade = mix(c, Mist(d / far, _Light.a), FogAt(far));
    gl_Position = _ToClip * vec4(_Position, 1.);
}
--- fragment
in vec3 shade;
void main() { result = Seen(shade); }
