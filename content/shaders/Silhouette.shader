// Only the shape of an image, in its colour: the shadow of a badly registered print.
queue 3000
blend alpha
depth none
cull none
shadow none
texture _MainTex white

--- fragment
void main() {
    float alpha = texture(_MainTex, uv).a * colour.a * _Canvas.x;
    result = vec4(colour.rgb * alpha, alpha);
    if (_Canvas.y > 0. && result.a < .5 * _Canvas.x) discard;
}
