// The glow of a lamp once more, over the shade that the picture puts into gaps.
queue 3100
blend add
depth read
shadow none
colour _Color #f0f4ff
number _Strength 2.8
number _Shininess 0

--- fragment
void main() { result = vec4(Shown(Light(_Color.rgb) * _Strength * _Shininess) * .35, 1.); }
