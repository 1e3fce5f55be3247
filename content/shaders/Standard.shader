// Anything from rubber to chrome.
keywords LIT
colour _Color #ffffff
colour _Glow #000000
number _Metallic 0
number _Roughness 0.5
texture _MainTex white

--- fragment
void main() {
    vec3 n = normalize(normal + 1e-5), view = normalize(_Eye.xyz - place);
    if (!gl_FrontFacing) n = -n;
    vec4 picture = texture(_MainTex, uv * _MainTex_Place.xy + _MainTex_Place.zw);
    Surface s = Surface(Light(_Color.rgb * colour.rgb * picture.rgb), _Metallic, _Roughness, 0., light.a);
    result = vec4(Fogged(Shown(Shaded(s, place, n, n, view) + Light(_Glow.rgb) + light.rgb * light.rgb), place), 1.);
}
