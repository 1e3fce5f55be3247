// An image that a mask reveals: what is darker in the mask than the level is seen.
queue 3000
blend alpha
depth none
cull none
shadow none
keywords ON_BLUR_EDGE
texture _MainTex white
texture _MaskTex white
vector _MaskMap 0 0 1 1               // its part of the texture: lower left and upper right corner
number _MaskLevel 1
number _BlurBorder 0.05

--- fragment
void main() {
    float mask = texture(_MaskTex, mix(_MaskMap.xy, _MaskMap.zw, uv2)).r;
#ifdef ON_BLUR_EDGE
    float seen = _MaskLevel < 0. ? 0. : 1. - smoothstep(_MaskLevel - _BlurBorder, _MaskLevel, mask * (1. - _BlurBorder));
#else
    float seen = step(mask, _MaskLevel);
#endif
    float alpha = colour.a * _Canvas.x * seen;
    result = texture(_MainTex, uv) * vec4(colour.rgb * alpha, alpha);
    if (_Canvas.y > 0. && result.a < .5 * _Canvas.x) discard;
}
