// Nine places along a way, the middle ones count most.
depth none
cull none
texture _MainTex
vector _Way

--- vertex
void main() { PlaceScreen(0.); }
--- fragment
void main() {
    vec4 sum = texture(_MainTex, uv) * .227;
    float weights[4] = float[](.1946, .1216, .0541, .0162);
    for (int i = 0; i < 4; ++i) {
        vec2 off = _Way.xy * (float(i) * 1.5 + 1.);
        sum += (texture(_MainTex, uv + off) + texture(_MainTex, uv - off)) * weights[i];
    }
    result = vec4(sum.rgb, 1.);
}
