// Crowns seen from near: each triangle is a spray of leaves or blossom. `_Uv` is the place from its middle, in leaves.
queue 2210
cull none
shadow none
uses Course/Air
--- vertex
out vec3 shade;
out float whole;                      // 1: too far to tell the leaves apart
out float size;                       // from the spray's middle to a corner
void main() {
    vec3 d = _Position - _Eye.xyz;
    float far = length(d);
    vec3 own = _Colour.rgb * _Colour.rgb, c = _Light.rgb * _Light.rgb + own * HeadLight(_Position) * vec3(1., .95, .85);
    shade = mix(c, Mist(d / far, _Light.a), FogAt(far));
    whole = smoothstep(18., 44., far);
    uv = _Uv;
    size = length(_Uv);
    gl_Position = _ToClip * vec4(_Position, 1.);
}
--- fragment
in vec3 shade;
in float whole;
in float size;
void main() {
    vec2 at = uv + 1.2 * abs(fract(uv.yx * .27 + size * .4) - .5), cell = floor(at);
    vec3 h = fract(vec3(cell.xyx + size) * vec3(.1031, .1030, .0973));
    h += dot(h, h.yzx + 33.33);
    vec2 dice = fract((h.xx + h.yz) * h.zy), away = at - cell - .3 - dice * .4;
    float edge = max(abs(uv.y) * .866 + uv.x * .5, -uv.x), r = .36 + .2 * dice.y + whole * .6;
    if (edge > size * (.5 - .28 * dice.x * (1. - whole)) || dot(away, away) > r * r) discard;
    result = Seen(shade * (.7 + .6 * dice.x));
}
