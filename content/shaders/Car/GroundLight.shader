// Light on the ground: the pool before the lamps, or the glow of neon.
queue 2960
blend add
uses Car/Ground
colour _Color #ffffff
colour _TintColor #808080            // half as bright is full
number _Alpha 1

--- fragment
void main() {
    float soft = max(1. - length(local.xz) * 2., 0.);
    result = vec4(Light(_Color.rgb) * _TintColor.rgb * 2. * _Alpha * _Color.a * soft * soft * 1.4, 1.);
}
