// The soft shadow below a car, a square of one unit.
queue 2950
blend alpha
depth read
cull none
shadow none
colour _Color #ffffff                // alpha: how dark
vector _Slope 0 0 0 0                // of the ground: height for each unit of x and of z, and at the middle of the world

--- vertex
void main() {
    PlaceVertex();
    place.y += dot(place.xz, _Slope.xy) + _Slope.z;
    gl_Position = _ToClip * vec4(mix(place, _Eye.xyz, .01), 1.);               // above the ground, below the wheels
}
--- fragment
void main() {
    vec2 at = abs(local.xz) * 2., soft = 1. - smoothstep(vec2(.62, .78), vec2(1.), at);
    result = vec4(0., 0., 0., soft.x * soft.y * .82 * _Color.a);
}
