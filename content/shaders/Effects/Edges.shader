// Smooths the steps of slanting edges in a picture that has one sample a pixel.
depth none
cull none
keywords EVEN                        // only copies places without edges, and leaves out the others
texture _MainTex

--- vertex
void main() { PlaceScreen(0.); }
--- fragment
#ifdef EVEN
float Brightness(ivec2 at) { return dot(texelFetch(_MainTex, at, 0).rgb, vec3(.3, .59, .11)); }

// Pixels are worked out by fours that know each other. Each looks outwards across its corner: no edge passes between them.
void main() {
    ivec2 at = ivec2(gl_FragCoord.xy);
    result = texelFetch(_MainTex, at, 0);
    float here = dot(result.rgb, vec3(.3, .59, .11)), outside = Brightness(at + (at & 1) * 2 - 1);
    float edges = step(.03, max(abs(outside - here), max(abs(dFdx(here)), abs(dFdy(here)))));
    edges += abs(dFdx(edges));
    edges += abs(dFdy(edges));                                // of all four
    if (edges > 0.) discard;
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
    vec2 along = vec2(sw + se - nw - ne, ne + se - nw - sw);  // at right angles to the steepest change
    along = clamp(along / (min(abs(along.x), abs(along.y)) + (nw + ne + sw + se) * .06 + .004), -4., 4.) * pixel;
    vec4 near = (textureLod(_MainTex, uv - along / 6., 0.) + textureLod(_MainTex, uv + along / 6., 0.)) * .5;
    vec4 far = near * .5 + (textureLod(_MainTex, uv - along * .5, 0.) + textureLod(_MainTex, uv + along * .5, 0.)) * .25;
    float middle = dot(far.rgb, vec3(.3, .59, .11));
    result = middle < low || middle > high ? near : far;
}
#endif
