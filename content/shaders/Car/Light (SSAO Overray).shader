// What a lit lamp sends out, once more over the shade that the picture puts into gaps.
queue 3000
blend add
depth read
shadow none
colour _Color #f0f4ff
number _Shininess 0

--- vertex
void main() {
    PlaceVertex();
    gl_Position.z -= .0004 * gl_Position.w;                   // before the lamp itself
}
--- fragment
void main() { result = vec4(_Color.rgb * _Shininess * .35, 1.); }
