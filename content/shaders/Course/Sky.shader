// What shining surfaces mirror of the course's sky; cameras see `Far` instead.
queue 1000
depth read
cull none
shadow none
uses Course/Air
--- vertex
void main() { PlaceScreen(.99999); }
--- fragment
void main() {
    vec4 far = _FromClip * vec4(uv * 2. - 1., 1., 1.);
    result = Seen(SkyAt(normalize(far.xyz / far.w - _Eye.xyz)));
}
