// Lays the six sides of a probe out as one picture of all directions, in amounts of light.
depth none
cull none
texture _Right
texture _Left
texture _Top
texture _Bottom
texture _Front
texture _Back
texture _MainTex
number _Roughness

--- vertex
void main() { PlaceScreen(0.); }
--- fragment
vec3 Side(sampler2D side, vec2 at) {
    vec3 shown = texture(side, at * .5 + .5).rgb;
    vec3 c = Light(min(shown, .985));                         // back from what `Shown` makes of it
    return (.59 * c - .03 + sqrt(max((.03 - .59 * c) * (.03 - .59 * c) + 4. * (2.51 - 2.43 * c) * .14 * c, 0.))) / (2. * (2.51 - 2.43 * c));
}
void main() {
    float turn = (uv.x - .5) * 6.2831853, tilt = uv.y * 3.1415927;
    vec3 d = vec3(sin(tilt) * sin(turn), cos(tilt), sin(tilt) * cos(turn)), a = abs(d), c;
    if (a.x >= a.y && a.x >= a.z) c = d.x > 0. ? Side(_Right, vec2(-d.z, d.y) / a.x) : Side(_Left, vec2(d.z, d.y) / a.x);
    else if (a.y >= a.z) c = d.y > 0. ? Side(_Top, vec2(d.x, -d.z) / a.y) : Side(_Bottom, vec2(d.x, d.z) / a.y);
    else c = d.z > 0. ? Side(_Front, vec2(d.x, d.y) / a.z) : Side(_Back, vec2(-d.x, d.y) / a.z);
    result = vec4(c, 1.);
}
