// Only distances, for the shadow map.
--- vertex
void main() {
    gl_Position = _ToClip * (_Model * vec4(_Position, 1.));
}
--- fragment
void main() {}
