// Multiplies by another picture.
depth none
cull none
texture _MainTex
texture _Other
number _Strength 1

--- vertex
void main() { PlaceScreen(0.); }
--- fragment
void main() { result = vec4(texture(_MainTex, uv).rgb * mix(1., texture(_Other, uv).r, _Strength), 1.); }
