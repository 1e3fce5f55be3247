// A steel shutter: slats that bulge towards the room. Light from above and below falls on every other edge.
keywords LIT UPRIGHT                // upright: ribs instead of slats
colour _Color #7f858f
number _Slats 26
number _Bulge 1.1

--- fragment
void main() {
    vec3 view = normalize(_Eye.xyz - place), flat_ = normalize(normal + 1e-5);
#ifdef UPRIGHT
    vec3 bent = normalize(cross(vec3(0., 1., 0.), flat_));
    float at = uv.x * _Slats;
#else
    vec3 bent = vec3(0., 1., 0.);
    float at = uv.y * _Slats;
#endif
    float slat = fract(at) - .5, wide = clamp(fwidth(at), 0., 1.);
    float groove = smoothstep(.5, .5 - .08 - wide, abs(slat));                       // dark where one slat hooks into the next
    vec3 n = normalize(flat_ + bent * (slat * 2. * _Bulge * (1. - wide)));
    Surface steel = Surface(Light(_Color.rgb), .3, .5, 0., 1.);
    result = vec4(Fogged(Shown(Shaded(steel, place, n, n, view) * mix(.12, 1., groove)), place), 1.);
}
