// A badge of metal, cast in the shape of its picture, with rounded edges.
queue 3000
blend alpha
depth read
cull none
shadow none
keywords LIT
colour _Color #ffffff
texture _MainTex white
number _Height .0035                 // units

--- fragment
void main() {
    vec2 at = uv * _MainTex_Place.xy + _MainTex_Place.zw;
    vec4 picture = texture(_MainTex, at), tint = colour * _Color;
    float cover = picture.a * tint.a;
    if (cover < .01) discard;
    vec3 view = normalize(_Eye.xyz - place), right = dFdx(place), up = dFdy(place), n = normalize(cross(right, up));
    if (dot(n, view) < 0.) n = -n;
    float height = textureLod(_MainTex, at, 3.).a * _Height;
    vec3 a = cross(up, n), b = cross(n, right);
    float size = dot(right, a);
    n = normalize(abs(size) * n - sign(size) * (dFdx(height) * a + dFdy(height) * b));
    Surface metal = Surface(Light(picture.rgb / max(picture.a, .01) * tint.rgb) * .85, 1., .16, 0., 1.);
    result = vec4(Fogged(Shown(Shaded(metal, place, n, n, view)), place) * cover, cover);
}
