// Frames of icons. They are drawn in pure red, green and blue, and each of these is replaced by a picture.
queue 3000
blend alpha
depth none
cull none
shadow none
texture _MainTex white
texture _RTex white
texture _GTex white
texture _BTex white
vector _RMap 0 0 1 1                  // the part of the picture that is used: lower left and upper right corner
vector _GMap 0 0 1 1
vector _BMap 0 0 1 1

--- fragment
// A little inside, so that nothing beside the part shows.
vec4 Taken(sampler2D picture, vec4 map) { return textureLod(picture, mix(map.xy, map.zw, clamp(uv2, .1, .9)), 0.); }

void main() {
    vec4 frame = texture(_MainTex, uv);
    vec3 swapped = Taken(_RTex, _RMap).rgb * frame.r + Taken(_GTex, _GMap).rgb * frame.g + Taken(_BTex, _BMap).rgb * frame.b;
    result = vec4(swapped * colour.rgb, frame.a) * colour.a * _Canvas.x;
    if (_Canvas.y > 0. && result.a < .5 * _Canvas.x) discard;
}
