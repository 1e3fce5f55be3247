// A light that can be switched: `_Power` 0 shows the dark lens.
shadow none
keywords LIT
colour _Color #f0f4ff
number _Power 1
number _Strength 2.8                // above 1 it outshines everything and runs into white

--- fragment
void main() {
    vec3 n = normalize(normal + 1e-5), view = normalize(_Eye.xyz - place);
    Surface lens = Surface(Light(_Color.rgb) * .5, 0., .3, 1., light.a);
    vec3 glow = Light(_Color.rgb) * _Strength * _Power;
    result = vec4(Fogged(Shown(Shaded(lens, place, n, n, view) + glow), place), 1.);
}
