// A lamp that can be switched: dark at `_Shininess` 0, full on at 1.
shadow none
keywords LIT
colour _Color #f0f4ff
number _Shininess 1
number _Strength 2.8                 // above 1 it outshines everything and runs into white

--- fragment
void main() {
    vec3 n = normalize(normal + 1e-5), view = normalize(_Eye.xyz - place);
    Surface lens = Surface(Light(_Color.rgb) * .5, 0., .3, 1., light.a);
    vec3 glow = Light(_Color.rgb) * _Strength * _Shininess;
    result = vec4(Fogged(Shown(Shaded(lens, place, n, n, view) + glow), place), 1.);
}
