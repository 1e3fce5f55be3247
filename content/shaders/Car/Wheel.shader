// Painted rims and spokes. The axle is the model's z, which points outwards.
keywords LIT
colour _Color #8a8c90
colour _RimColor #8a8c90             // second colour: of a rim's lip, of a spoke's flanks
number _RimColorMode 0               // 0: lip, 1: flanks
colour _Color2 #00000000             // of the first one, towards the lip and seen at a slant; alpha: how much
number _Metallic 1
number _Roughness 0.3
number _Coat 0.5
number _SporkDepth 0
texture _MainTex white
texture _DecalTex none               // 0.8 m wide, the axle in its middle
colour _DecalColor #ffffff
number _UseColorDecal 0
number _Spin 0                       // 0..1: how fast it turns; fast spokes are seen through

--- fragment
void main() {
    // A lattice that differs from place to place and from picture to picture: the eye makes an even veil of it.
    float veil = Scatter(gl_FragCoord.xy + mod(_Eye.w * 613., 97.));
    if (veil < _Spin * .55) discard;
    vec3 n = normalize(normal + 1e-5), view = normalize(_Eye.xyz - place);
    if (!gl_FrontFacing) n = -n;
    vec3 way = normalize(cross(dFdx(local), dFdy(local)) + 1e-9);
    float second = _RimColorMode < .5 ? smoothstep(.0425, .0432, length(local.xy)) : 1. - smoothstep(.45, .6, abs(way.z));
    vec3 paint = mix(_Color.rgb, _RimColor.rgb, second) * texture(_MainTex, uv).rgb;
    float away = length(local) / .0459 * .7 + 1. - max(dot(n, view), 0.);
    paint = mix(paint, _Color2.rgb, _Color2.a * smoothstep(.2, 1., away) * (1. - second));
    vec4 sticker = texture(_DecalTex, uv * _DecalTex_Place.xy + _DecalTex_Place.zw);
    if (_UseColorDecal > .5) sticker.rgb *= _DecalColor.rgb;  // its black stays
    paint = paint * (1. - sticker.a) + sticker.rgb;
    Surface s = Surface(Light(paint), _Metallic * (1. - sticker.a * .8), _Roughness, _Coat, light.a);
    result = vec4(Fogged(Shown(Shaded(s, place, n, n, view)), place), 1.);
}
