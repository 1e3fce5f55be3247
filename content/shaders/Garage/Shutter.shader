// A steel shutter: slats that bulge towards the room. Light from above and below falls on every other edge. It changes slowly along
// the wall, so it is worked out at the corners, for five lines along a slat.
keywords LIT UPRIGHT                // upright: ribs instead of slats
colour _Color #7f858f
number _Slats 26
number _Bulge 1.1

--- vertex
out vec3 lit0, lit1, lit2, lit3, lit4;

vec3 Lit(vec3 n) {
    Surface s = Surface(Light(_Color.rgb), .3, .5, 0., 1.);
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
    lit0 = Lit(normalize(flat_ - bent));
    lit1 = Lit(normalize(flat_ - bent * .5));
    lit2 = Lit(flat_);
    lit3 = Lit(normalize(flat_ + bent * .5));
    lit4 = Lit(normalize(flat_ + bent));
}
--- fragment
in vec3 lit0, lit1, lit2, lit3, lit4;

void main() {
#ifdef UPRIGHT
    float at = uv.x * _Slats;
#else
    float at = uv.y * _Slats;
#endif
    float slat = fract(at) - .5, wide = clamp(fwidth(at), 0., 1.), turn = slat * 4. * (1. - wide);
    float groove = smoothstep(.5, .5 - .08 - wide, abs(slat));                       // dark where one slat hooks into the next
    vec3 sum = mix(lit0, lit1, clamp(turn + 2., 0., 1.)) + (lit2 - lit1) * clamp(turn + 1., 0., 1.) + (lit3 - lit2) * clamp(turn, 0., 1.)
        + (lit4 - lit3) * clamp(turn - 1., 0., 1.);
    result = vec4(Fogged(Shown(sum * mix(.12, 1., groove)), place), 1.);
}
