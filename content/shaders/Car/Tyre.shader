// Rubber with what is written on its flank.
keywords LIT
colour _Color #1b1b1d
texture _DecalTex none               // once around for each tile; its upper edge lies at the tread
number _TileCount 1
colour _DecalColor #ffffff
number _UseColorDecal 1              // 0: the picture takes the colour
number _IsInvert 1                   // -1 on the right side of the car

--- fragment
void main() {
    vec3 n = normalize(normal + 1e-5), view = normalize(_Eye.xyz - place);
    if (!gl_FrontFacing) n = -n;
    float radius = length(local.xy), flank = step(uv.y, .4) * step(radius, .0735) * step(.0595, radius);
    float around = atan(-local.x, local.y) / 6.2831853;
    if (_TileCount > 8.) around *= -_IsInvert;                // arrows point the way the wheel rolls, words stay words
    vec2 at = vec2(around * _TileCount, (radius - .0595) / (.0735 - .0595)), dx = dFdx(at), dy = dFdy(at);
    if (abs(dx.x) > .5) dx.x = 0.;                            // where the circle closes
    if (abs(dy.x) > .5) dy.x = 0.;
    vec4 letters = textureGrad(_DecalTex, vec2(fract(at.x), at.y), dx, dy) * flank;
    if (_UseColorDecal < .5) letters.rgb = _DecalColor.rgb * letters.a;
    Surface s = Surface(Light(_Color.rgb * (1. - letters.a) + letters.rgb), 0., .85, 0., light.a);
    result = vec4(Fogged(Shown(Shaded(s, place, n, n, view)), place), 1.);
}
