// Painted letters on a wall: they take its light.
queue 2450
blend alpha
depth read
cull none
shadow none
keywords LIT
texture _MainTex none               // white letters on black
colour _Color #eee9de

--- vertex
out vec3 lit;                        // it changes slowly along the wall

void main() {
    PlaceVertex();
    vec3 n = normalize(normal + 1e-5), view = normalize(_Eye.xyz - place);
    Surface paint = Surface(Light(_Color.rgb), 0., .6, 0., 1.);
    lit = LitByLamps(paint, place, n, view) * 1.3 + paint.base * (ambient + .1);
}
--- fragment
in vec3 lit;

void main() {
    float cover = texture(_MainTex, uv).r;
    if (cover < .02) discard;
    result = vec4(Fogged(Shown(lit), place) * cover, cover);
}
