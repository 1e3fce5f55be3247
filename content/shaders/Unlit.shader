// Shows its colour as it is.
colour _Color #ffffff
texture _MainTex white

--- fragment
void main() {
    vec4 c = texture(_MainTex, uv * _MainTex_Place.xy + _MainTex_Place.zw) * colour * _Color;
    result = vec4(Fogged(c.rgb, place), 1.);
}
