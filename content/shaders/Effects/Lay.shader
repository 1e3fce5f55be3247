// Another picture over this one, everywhere or only outside a band across it.
depth none
cull none
texture _MainTex
texture _Other
number _Strength 1
vector _Band 0 -1 0 0                 // its middle and half its height; below 0: none

--- vertex
void main() { PlaceScreen(0.); }
--- fragment
void main() {
    float part = _Band.y < 0. ? 1. : smoothstep(_Band.y, _Band.y * 2. + .05, abs(uv.y - _Band.x));
    result = vec4(mix(texture(_MainTex, uv).rgb, texture(_Other, uv).rgb, part * _Strength), 1.);
}
