// Canvases, unless they name a material of their own.
queue 3000
blend alpha
depth none
cull none
shadow none
keywords PLAIN MASK                  // without a picture; only its solid part
texture _MainTex white

--- fragment
void main() {
    float alpha = colour.a * _Canvas.x;
    result = vec4(colour.rgb * alpha, alpha);
#ifndef PLAIN
    result *= texture(_MainTex, uv);
#endif
#ifdef MASK
    if (result.a < .5 * _Canvas.x) discard;                   // however far the page has faded
#endif
}
