// Sky, mountains and towers: directions from the eye, behind all else.
queue 2400
depth read
cull none
shadow none
uses Course/Air
--- vertex
out vec3 shade;
void main() {
    shade = mix(_Colour.rgb * _Colour.rgb, SkyAt(normalize(_Position)), _Colour.a);
    gl_Position = (_ToClip * vec4(_Eye.xyz + _Position, 1.)).xyww;
    gl_Position.z *= .99999;
}
--- fragment
in vec3 shade;
void main() { result = Seen(shade); }
