// The soft shadow below a car, a square of one unit.
queue 2950
blend alpha
depth read
cull none
shadow none
colour _Color #ffffff                // alpha: how dark

--- vertex
void main() {
    PlaceVertex();
    vec4 nearer = _ToClip * vec4(mix(place, _Eye.xyz, .08), 1.);               // else a road that climbs covers it
    gl_Position.z = nearer.z / nearer.w * gl_Position.w;
}
--- fragment
void main() {
    vec2 at = abs(local.xz) * 2., soft = 1. - smoothstep(vec2(.62, .78), vec2(1.), at);
    result = vec4(0., 0., 0., soft.x * soft.y * .82 * _Color.a);
}
