// Behind everything: the photographed surroundings, or three colours from the zenith to the horizon with a glow behind it.
queue 1000
depth read
cull none
shadow none
keywords PHOTOGRAPH
colour _Zenith #0b1030
colour _Middle #3a2a5a
colour _Horizon #7a4a6a
colour _Glow #000000
vector _GlowWay 0 1 8               // x, z of its direction; how narrow
number _Blur 0.3                    // of the photograph, 0..1
number _Strength 1

--- vertex
void main() {
    PlaceScreen(.99999);
    vec4 far = _FromClip * vec4(uv * 2. - 1., 1., 1.);
    place = far.xyz / far.w - _Eye.xyz;                       // the way into the distance
}
--- fragment
void main() {
    vec3 way = normalize(place);
#ifdef PHOTOGRAPH
    result = vec4(Shown(textureLod(_Reflections, SkyPlace(way), _Blur * 5.).rgb * _Strength), 1.);
#else
    float up = abs(way.y), towards = .5 + .5 * dot(normalize(way.xz + 1e-5), normalize(_GlowWay.xy));
    vec3 c = mix(Light(_Horizon.rgb), Light(_Middle.rgb), smoothstep(0., .2, up));
    c = mix(c, Light(_Zenith.rgb), smoothstep(.12, .7, up));
    c += Light(_Glow.rgb) * exp2(_GlowWay.z * (towards - 1.) - up * 11.);
    if (way.y < 0.) c *= mix(.95, .07, smoothstep(0., .11, up));
    float noise = Scatter(gl_FragCoord.xy) - .5;
    result = vec4(Display(c * _Strength) + noise * .005, 1.);
#endif
}
