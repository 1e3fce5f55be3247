// Glass with a film in a colour, and a sticker on it.
queue 3000
blend alpha
depth read
shadow none
keywords LIT
colour _Color #ffffff                // of the film; white is none, black hides the inside
texture _DecalTex none
colour _DecalColor #ffffff
number _UseColorDecal 0
number _Roughness 0.04

--- fragment
void main() {
    vec3 n = normalize(normal + 1e-5), view = normalize(_Eye.xyz - place);
    if (!gl_FrontFacing) n = -n;
    float edge = .04 + .96 * Edge(clamp(dot(n, view), .02, 1.)), open = clamp(light.a * 1.6 + .05, 0., 1.);
    vec3 way = reflect(-view, n);
    vec3 mirrored = Mirrored(way, _Roughness) * edge * mix(.18, 1., smoothstep(-.07, .03, way.y)) * open;
    mirrored += LitBySun(Surface(vec3(0.), 0., .08, 1., 1.), place, n, view);
    float lightness = dot(_Color.rgb, vec3(.3, .59, .11)), tinted = max(max(_Color.r, _Color.g), _Color.b) - min(min(_Color.r, _Color.g), _Color.b);
    float film = mix(.94, .55, lightness) + tinted * .2;
    vec3 inside = Light(_Color.rgb) * (.006 + .07 * tinted) * film;

    vec4 sticker = texture(_DecalTex, uv * _DecalTex_Place.xy + _DecalTex_Place.zw);
    if (_UseColorDecal > .5) sticker.rgb = _DecalColor.rgb * sticker.a;
    Surface print = Surface(Light(sticker.rgb / max(sticker.a, .001)), 0., .3, .6, light.a);
    inside = mix(inside, Shaded(print, place, n, n, view), sticker.a);
    float alpha = clamp(max(film, sticker.a) + edge, 0., 1.);
    result = vec4(Fogged(Shown(mirrored * (1. - sticker.a) + inside), place) * alpha, alpha);
}
