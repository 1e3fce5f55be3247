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
    float soft = max(1. - length(uv * 2. - 1.), 0.), halo = soft * soft, middle = halo * halo;
    float light = halo * _Halo + middle * middle * middle;
    vec4 tint = colour * _Color;
    result = vec4(Dazzling(tint.rgb * tint.a * light), 1.);
}
