// A steel shutter: slats that bulge towards the room. Light from above and below falls on every other edge. It changes slowly along
// the wall, so it is worked out at the corners, for the upper edge of a slat, its middle and its lower edge.
keywords LIT UPRIGHT                // upright: ribs instead of slats
colour _Color #7f858f
number _Slats 26
number _Bulge 1.1

--- vertex
out vec3 first, middle, last;

vec3 Lit(Surface s, vec3 n) {
    vec3 view = normalize(_Eye.xyz - place);
    return s.base * (1. - s.metallic * .7) * AmbientLight(n) * mix(.18, 1., smoothstep(-.56, .52, n.y)) + LitByLamps(s, place, n, view);
}

void main() {
    PlaceVertex();
    vec3 flat_ = normalize(normal + 1e-5);
#ifdef UPRIGHT
    vec3 bent = normalize(cross(vec3(0., 1., 0.), flat_)) * _Bulge;
#else
    vec3 bent = vec3(0., _Bulge, 0.);
#endif
    Surface steel = Surface(Light(_Color.rgb), .3, .5, 0., 1.);
    first = Lit(steel, normalize(flat_ - bent));
    middle = Lit(steel, flat_);
    last = Lit(steel, normalize(flat_ + bent));
}
--- fragment
in vec3 first, middle, last;

void main() {
#ifdef UPRIGHT
    float at = uv.x * _Slats;
#else
    float at = uv.y * _Slats;
#endif
    float slat = fract(at) - .5, wide = clamp(fwidth(at), 0., 1.), turn = slat * 2. * (1. - wide);
    float groove = smoothstep(.5, .5 - .08 - wide, abs(slat));                       // dark where one slat hooks into the next
    vec3 sum = middle + turn * .5 * (last - first + turn * (last + first - 2. * middle));
    result = vec4(Fogged(Shown(max(sum, 0.) * mix(.12, 1., groove)), place), 1.);
}
