// The soft shadow below a car.
queue 2950
blend alpha
uses Car/Ground
colour _Color #ffffff                // alpha: how dark

--- fragment
void main() {
    vec2 at = abs(local.xz) * 2., soft = 1. - smoothstep(vec2(.62, .78), vec2(1.), at);
    result = vec4(0., 0., 0., soft.x * soft.y * .82 * _Color.a);
}
