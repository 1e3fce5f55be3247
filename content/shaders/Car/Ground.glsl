// Below a car: a square of one unit, laid on the ground.
depth read
cull none
shadow none
vector _Slope 0 0 0 0                // of the ground: height for each unit of x and of z, and at the middle of the world

--- vertex
void main() {
    PlaceVertex();
    place.y += dot(place.xz, _Slope.xy) + _Slope.z;
    gl_Position = _ToClip * vec4(mix(place, _Eye.xyz, .01), 1.);               // above the ground, below the wheels
}
