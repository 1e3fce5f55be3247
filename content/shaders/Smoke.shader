// Soft round clouds before what is behind them.
queue 3000
blend alpha
depth read
cull none
shadow none
colour _Color #ffffff

--- fragment
void main() {
    float soft = max(1. - length(uv * 2. - 1.), 0.);
    vec4 tint = colour * _Color;
    tint.a *= soft * soft * (3. - 2. * soft);
    result = vec4(Fogged(tint.rgb, place) * tint.a, tint.a);
}
