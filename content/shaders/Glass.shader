// Dark or clear glass: what it mirrors lies over what is behind it.
queue 3000
blend alpha
depth read
shadow none
keywords LIT
colour _Color #15171acc             // alpha: how much of what is behind it is lost
number _Roughness 0.04

--- fragment
void main() {
    vec3 n = normalize(normal + 1e-5), view = normalize(_Eye.xyz - place);
    if (!gl_FrontFacing) n = -n;
    float edge = .04 + .96 * Edge(clamp(dot(n, view), .02, 1.)), open = clamp(light.a * 1.6 + .05, 0., 1.);
    vec3 way = reflect(-view, n);
    float ground = mix(.18, 1., smoothstep(-.07, .03, way.y));
    vec3 mirrored = Mirrored(way, _Roughness) * edge * ground * open;
    Surface polished = Surface(vec3(0.), 0., .08, 1., 1.);
    mirrored += LitBySun(polished, place, n, view);
    float alpha = clamp(_Color.a + edge, 0., 1.);
    result = vec4(Fogged(Shown(mirrored + Light(_Color.rgb) * _Color.a), place) * alpha, alpha);
}
