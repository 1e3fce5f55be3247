// The ground is soft all over: the engine lets it work out in small, and this lays it where it is seen.
queue 2900
blend alpha
depth read
shadow none
texture _Ground none

--- fragment
void main() {
    result = textureLod(_Ground, (gl_FragCoord.xy - _Lens.zw) / _Screen.xy, 0.);
    float noise = Scatter(gl_FragCoord.xy) - .5;   // hides steps in the dark
    result.rgb += noise * .005 * result.a;
}
