// Car paint: a pigment, metal flakes in it, clear lacquer on top.
keywords LIT
colour _Color #b01018
colour _Color2 #00000000             // seen at a slant; alpha: how much
number _Metallic 0.8
number _Roughness 0.36
number _Coat 1
number _Flakes 0.3
texture _MainTex none               // vinyls over the paint
texture _Decal none                 // over both

--- fragment
float Hash(vec3 p) {
    p = fract(p * vec3(.1031, .1030, .0973));
    p += dot(p, p.yxz + 33.33);
    return fract((p.x + p.y) * p.z);
}

// Each flake lies a little askew. They are about as large as a pixel, so that they shimmer but never swim.
vec3 FlakeTilt(vec3 p, float far) {
    float size = exp2(ceil(log2(max(far * _Screen.z * 1.2, .0008))));
    vec3 cell = floor(p / size);
    return vec3(Hash(cell), Hash(cell + 17.), Hash(cell + 41.)) - .5;
}

void main() {
    vec3 n = normalize(normal + 1e-5), toEye = _Eye.xyz - place;
    float far = length(toEye);
    vec3 view = toEye / far;
    if (dot(n, view) < 0. && !gl_FrontFacing) {               // the inside of the shell
        result = vec4(Shown(vec3(.004)), 1.);
        return;
    }
    float slant = 1. - max(dot(n, view), 0.);
    vec3 paint = mix(_Color.rgb, _Color2.rgb, _Color2.a * smoothstep(.15, .85, slant));
    vec4 vinyl = texture(_MainTex, uv * _MainTex_Place.xy + _MainTex_Place.zw), decal = texture(_Decal, uv * _Decal_Place.xy + _Decal_Place.zw);
    paint = paint * (1. - vinyl.a) + vinyl.rgb;
    paint = paint * (1. - decal.a) + decal.rgb;
    float covered = max(vinyl.a, decal.a);
    Surface s = Surface(Light(paint), _Metallic * (1. - covered * .8), _Roughness, _Coat, light.a);

    vec3 grain = normalize(n + FlakeTilt(local, far) * .25 * _Flakes * (1. - covered));
    vec3 sum = Shaded(s, place, n, grain, view);
    result = vec4(Fogged(Shown(sum), place), 1.);
}
