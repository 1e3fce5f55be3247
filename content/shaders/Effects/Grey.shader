// Takes the colours out.
depth none
cull none
texture _MainTex
number _Strength 1

--- vertex
void main() { PlaceScreen(0.); }
--- fragment
void main() {
    vec3 c = texture(_MainTex, uv).rgb;
    result = vec4(mix(c, vec3(dot(c, vec3(.299, .587, .114))), _Strength), 1.);
}
