// Pictures in the scene, seen from both sides.
queue 3000
blend alpha
depth read
cull none
shadow none
colour _Color #ffffff
texture _MainTex white

--- fragment
void main() {
    vec4 tint = colour * _Color;
    result = texture(_MainTex, uv * _MainTex_Place.xy + _MainTex_Place.zw) * vec4(tint.rgb * tint.a, tint.a);
}
