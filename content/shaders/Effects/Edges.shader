// Smooths the steps of slanting edges in a picture that has one sample a pixel.
depth none
cull none
keywords EVEN                        // only copies places without edges, and leaves out the others
texture _MainTex

--- vertex
void main() { PlaceScreen(0.); }
--- fragment
#ifdef EVEN
void main() {
    ivec2 at = ivec2(gl_FragCoord.xy);
    result = texelFetch(_MainTex, at, 0);
    vec3 low = result.rgb, high = low;
    for (int i = 0; i < 4; ++i) {                             // across the corners: no edge passes between them
        vec3 near = texelFetch(_MainTex, at + ivec2(i % 2, i / 2) * 2 - 1, 0).rgb;
        low = min(low, near);
        high = max(high, near);
    }
    if (dot(high - low, vec3(.3, .59, .11)) >= .03) discard;
}
#else
float Brightness(vec2 at) { return dot(textureLod(_MainTex, at, 0.).rgb, vec3(.3, .59, .11)); }

void main() {
    vec2 pixel = 1. / vec2(textureSize(_MainTex, 0));
    result = textureLod(_MainTex, uv, 0.);
    float here = dot(result.rgb, vec3(.3, .59, .11));
    float nw = Brightness(uv + pixel * vec2(-.5, .5)), ne = Brightness(uv + pixel * vec2(.5, .5));
    float sw = Brightness(uv + pixel * vec2(-.5, -.5)), se = Brightness(uv + pixel * vec2(.5, -.5));
    float low = min(here, min(min(nw, ne), min(sw, se))), high = max(here, max(max(nw, ne), max(sw, se)));
    if (high - low < max(.03, high * .1)) return;
    vec2 along = vec2(sw + se - nw - ne, nw + sw - ne - se);  // at right angles to the steepest change
    along = clamp(along / (min(abs(along.x), abs(along.y)) + (nw + ne + sw + se) * .03 + .004), -6., 6.) * pixel;
    vec4 near = (textureLod(_MainTex, uv - along / 6., 0.) + textureLod(_MainTex, uv + along / 6., 0.)) * .5;
    vec4 far = near * .5 + (textureLod(_MainTex, uv - along * .5, 0.) + textureLod(_MainTex, uv + along * .5, 0.)) * .25;
    float middle = dot(far.rgb, vec3(.3, .59, .11));
    result = middle < low || middle > high ? near : far;
}
#endif
