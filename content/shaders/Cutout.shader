// The rectangle of an image without the shape in it, in the image's colour.
queue 3000
blend alpha
depth none
cull none
shadow none
texture _MainTex white

--- fragment
void main() {
    float alpha = (1. - texture(_MainTex, uv).a) * colour.a * _Canvas.x;
    result = vec4(colour.rgb * alpha, alpha);
}
