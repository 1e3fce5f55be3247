// Wet asphalt that fades out around its middle. It mirrors what stands on it; the shadow is soft and deepest where things
// touch the ground.
queue 2900                          // after the sky, before glass
blend alpha
depth read
shadow none
keywords LIT
colour _Color #3c3d40
number _Wet 0.6
number _Radius 11                   // units until it has faded out
number _Contact 1                   // strength of the shadow below things
texture _Mirror none                // set by the engine

--- fragment
// Farther from the ground the image grows softer, mostly upwards.
vec4 Image() {
    vec2 at = (gl_FragCoord.xy - _Lens.zw) / _Screen.xy;
    vec4 sum = vec4(0.);
    vec2 way = vec2(.0036, 0.);
    for (int i = 0; i < 8; ++i) {
        sum += textureLod(_Mirror, at + way * sqrt(float(i) + .5) * vec2(1., 2.), 1.) / 8.;
        way = GoldenTurn * way;
    }
    return sum;
}

void main() {
    float alpha = 1. - smoothstep(_Radius * .36, _Radius, length(local.xz));
    if (alpha <= 0.) discard;
    vec3 view = normalize(_Eye.xyz - place), n = vec3(0., 1., 0.), way = reflect(-view, n);
    float open = mix(1., SunSeen(place, n, .35, 20), _Contact);
    vec4 image = Image();
    float mirror = (.05 + .6 * Edge(max(view.y, 0.))) * _Wet;
    Surface asphalt = Surface(Light(_Color.rgb), 0., .35, 0., 1.);
    vec3 sum = asphalt.base * ambient * open + LitByLamps(asphalt, place, n, view) * mix(.3, 1., open);
    sum += (Mirrored(way, .5) * (1. - image.a) * .35 * open + Light(image.rgb) * 1.3) * mirror;
    result = vec4(Fogged(Shown(sum), place) * alpha, alpha);
}
