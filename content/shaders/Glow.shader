// Soft round light that adds to what is behind it: sparks, flares, lamps in wet air.
queue 3000
blend add
depth read
cull none
shadow none
colour _Color #ffffff
number _Halo 1

--- fragment
void main() {
    float far = length(uv * 2. - 1.), soft = max(1. - far, 0.);
    float light = soft * soft * _Halo + pow(soft, 12.);       // a halo and a bright middle
    vec4 tint = colour * _Color;
    result = vec4(Dazzling(tint.rgb * tint.a * light), 1.);
}
