// Sky, mist and head lights, alike for all that belongs to a course. Colours are amounts of light; pictures hold their square roots.
vector _Zenith
vector _Middle
vector _Horizon
vector _Town                          // the glow behind the horizon; w: how much of the view a unit of air takes
vector _GlowWay                       // x, z of its direction, sharpness; below the horizon lie 0 land, 1 the sea, 2 clouds
vector _Shelter                       // the air in tunnels
vector _Car                           // where the player's car stands
vector _Ahead                         // where it drives; w: strength of its head lamps
vector _Car2                          // the rival's
vector _Ahead2
colour _Lamps #ffffff                 // of the player's head lamps
colour _Lamps2 #ffffff
--- both
vec3 SkyAt(vec3 d) {
    float up = abs(d.y);
    vec3 c = mix(_Horizon.rgb, _Middle.rgb, smoothstep(0., .2, up));
    c = mix(c, _Zenith.rgb, smoothstep(.12, .7, up));
    float towards = .5 + .5 * dot(normalize(d.xz + 1e-5), _GlowWay.xy);
    c += _Town.rgb * exp2(_GlowWay.z * (towards - 1.) - up * 11.);
    if (d.y >= 0.) return c;
    if (_GlowWay.w > 1.5) return c * mix(1.15, .5, smoothstep(0., .35, up));
    return c * (_GlowWay.w > 0. ? mix(.75, .16, smoothstep(0., .3, up)) : mix(.95, .07, smoothstep(0., .11, up)));
}
// Things fade into what is behind them; below a roof into the light of its lamps.
vec3 Mist(vec3 d, float open) { return mix(_Shelter.rgb, SkyAt(vec3(d.x, min(d.y, .2), d.z)) * .95, open); }
float FogAt(float far) { return 1. - exp2(-far * _Town.w); }
float Beam(vec3 p, vec4 car, vec4 ahead) {
    vec3 r = p - car.xyz;
    float a = dot(r, ahead.xyz), s = dot(r, vec3(ahead.z, 0., -ahead.x)), w = .45 + a * .3;
    if (a < .9 || ahead.w <= 0.) return 0.;
    return ahead.w * smoothstep(.9, 4.5, a) * exp2(-s * s / (w * w) - max(r.y - a * ahead.y - .25 - a * .035, 0.) * 2.) / (1. + a * a * .004);
}
vec3 HeadLight(vec3 p) { return Beam(p, _Car, _Ahead) * Light(_Lamps.rgb) + Beam(p, _Car2, _Ahead2) * Light(_Lamps2.rgb); }
#ifdef FRAGMENT
vec4 Seen(vec3 c) {                   // a little noise hides the steps between dark colours
    float noise = Scatter(gl_FragCoord.xy) - .5;
    return vec4(sqrt(max(c, 0.)) + noise * .006, 1.);
}
#endif
