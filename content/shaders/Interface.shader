// Canvases, unless they name a material of their own.
queue 3000
blend alpha
depth none
cull none
shadow none
texture _MainTex white

--- fragment
void main() {
    if (any(lessThan(local.xy, _Object.xy)) || any(greaterThan(local.xy, _Object.zw))) discard;
    float alpha = colour.a * _Canvas.x;
    result = texture(_MainTex, uv) * vec4(colour.rgb * alpha, alpha);
    if (_Canvas.y > 0. && result.a < .5) discard;
}
