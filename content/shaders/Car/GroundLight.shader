// Light on the ground: the pool before the lamps, or the glow of neon. A square of one unit.
queue 2960
blend add
depth read
cull none
shadow none
colour _Color #ffffff
colour _TintColor #808080            // half as bright is full
number _Alpha 1
vector _Slope 0 0 0 0                // as of the shadow

--- vertex
void main() {
    PlaceVertex();
    place.y += dot(place.xz, _Slope.xy) + _Slope.z;
    gl_Position = _ToClip * vec4(mix(place, _Eye.xyz, .01), 1.);
}
--- fragment
void main() {
    float soft = max(1. - length(local.xz) * 2., 0.);
    result = vec4(Light(_Color.rgb) * _TintColor.rgb * 2. * _Alpha * _Color.a * soft * soft * 1.4, 1.);
}
