// The ground is soft all over: the engine lets it work out in small, and this lays it where it is seen.
queue 2900
blend alpha
depth read
shadow none
texture _Ground none

--- fragment
void main() {
    result = textureLod(_Ground, (gl_FragCoord.xy - _Lens.zw) / _Screen.xy, 0.);
    float noise = fract(52.9829 * fract(dot(gl_FragCoord.xy, vec2(.06711, .005837)))) - .5;   // hides steps in the dark
    result.rgb += noise * .005 * result.a;
}
