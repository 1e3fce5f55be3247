// Car paint: a pigment, metal flakes in it, clear lacquer on top, vinyls between the two. The switches make other materials
// of it, which can carry vinyls too.
keywords LIT WEAVE CHIPS RUST
colour _Color #b01018
colour _Color2 #00000000             // seen at a slant; alpha: how much
number _Metallic 0.8
number _Roughness 0.42
number _Coat 1
number _Flakes 0.06
number _Tow 0.0035                   // of carbon: the width of its bands
number _Over 2                       // how many each passes over: a twill; 1 is a plain weave
texture _MainTex white
texture _BaseTex white               // shadows painted beforehand
texture _DecalTex none               // one picture for the whole car
texture _DecalATex white
texture _DecalTileTex none           // repeated all over it
texture _DecalTileATex white
number _UseColorDecal 0              // 1: red, green and blue stand for the three colours
number _UserColorTiledDecal 0
colour _DecalColor1 #ffffff
colour _DecalColor2 #ffffff
colour _DecalColor3 #ffffff

--- fragment
float Hash(vec3 p) {
    p = fract(p * vec3(.1031, .1030, .0973));
    p += dot(p, p.yxz + 33.33);
    return fract((p.x + p.y) * p.z);
}

float Clouds(vec3 p) {
    vec3 cell = floor(p), t = fract(p);
    t = t * t * (3. - 2. * t);
    vec4 low = vec4(Hash(cell), Hash(cell + vec3(1., 0., 0.)), Hash(cell + vec3(0., 1., 0.)), Hash(cell + vec3(1., 1., 0.)));
    cell.z += 1.;
    vec4 high = vec4(Hash(cell), Hash(cell + vec3(1., 0., 0.)), Hash(cell + vec3(0., 1., 0.)), Hash(cell + vec3(1., 1., 0.)));
    vec4 sum = mix(low, high, t.z);
    return mix(mix(sum.x, sum.y, t.x), mix(sum.z, sum.w, t.x), t.y);
}

// Each flake lies a little askew. They are about as large as a pixel, so that they shimmer but never swim.
vec3 FlakeTilt(vec3 p, float far) {
    float size = exp2(ceil(log2(max(far * _Screen.z * 1.2, .0003))));
    vec3 cell = floor(p / size);
    return vec3(Hash(cell), Hash(cell + 17.), Hash(cell + 41.)) - .5;
}

// A picture that covers the paint; the alpha says how much.
vec4 Layer(vec4 picture, float mask, float coloured) {
    picture *= mask;
    if (coloured < .5) return picture;
    float covered = min(picture.r + picture.g + picture.b, 1.);
    vec3 tint = _DecalColor1.rgb * picture.r + _DecalColor2.rgb * picture.g + _DecalColor3.rgb * picture.b;
    return vec4(tint * covered / max(picture.r + picture.g + picture.b, .001), covered);
}

// Bands of carbon fibres, over and under each other; from afar only their shade is left.
float Weave(vec2 p, float far) {
    vec2 tow = p / _Tow, cell = floor(tow), t = fract(tow) - .5;
    bool over = mod(cell.x + cell.y, 2. * _Over) < _Over;
    float round_ = over ? t.x : t.y;
    return mix((over ? .75 : .35) + .5 * (.25 - round_ * round_), .6, smoothstep(.6, 1.6, far * _Screen.z / (.37 * _Tow)));
}

// Short cut fibres pressed together: each chip lies its own way and shines on its own.
float Chips(vec2 p, float far) {
    vec2 place = p / .011, cell = floor(place);
    float nearest = 9., shade = 0.;
    for (int i = 0; i < 9; ++i) {
        vec2 at = cell + vec2(i % 3 - 1, i / 3 - 1);
        float chance = Hash(vec3(at, 3.)), turn = Hash(vec3(at, 7.)) * 3.14;
        vec2 way = place - at - vec2(chance, Hash(vec3(at, 5.)));
        float distance = abs(dot(way, vec2(cos(turn), sin(turn)))) * 1.8 + abs(dot(way, vec2(-sin(turn), cos(turn))));
        if (distance < nearest) nearest = distance, shade = chance;
    }
    return mix(.4 + .75 * shade * shade, .65, smoothstep(.5, 1.5, far * _Screen.z / .006));
}

// How much of a pixel the joint between two panels covers. The corners' colour is the way to it: 0 in its middle, 1 two
// centimetres away, or further where there are few corners.
float Joint(float way) {
    vec3 right = dFdx(place), up = dFdy(place);
    vec2 change = vec2(dFdx(way), dFdy(way));
    float steep = length(change.x * up - change.y * right) / max(length(cross(right, up)), 1e-9);      // along the metal, for a metre
    float edge = min(.004 * steep, .2), pixel = max(length(change), 1e-4);
    return way < 1. ? clamp((min(edge, way + pixel / 2.) - max(-edge, way - pixel / 2.)) / pixel, 0., 1.) : 0.;
}

void main() {
    vec3 n = normalize(normal + 1e-5), toEye = _Eye.xyz - place;
    float far = length(toEye);
    vec3 view = toEye / far;
    if (dot(n, view) < 0. && !gl_FrontFacing) {               // the inside of the shell
        result = vec4(Shown(vec3(.004)), 1.);
        return;
    }
    float slant = 1. - max(dot(n, view), 0.), metallic = _Metallic, roughness = _Roughness, coat = _Coat;
    vec3 paint = mix(_Color.rgb, _Color2.rgb, _Color2.a * smoothstep(.15, .85, slant));
    paint *= texture(_MainTex, uv * _MainTex_Place.xy + _MainTex_Place.zw).rgb;
#ifdef WEAVE
    paint *= Weave(uv * 2.25, far);                           // the picture of vinyls is 2.25 units wide
#endif
#ifdef CHIPS
    paint *= Chips(uv * 2.25, far);
#endif
#ifdef RUST
    float rust = smoothstep(.42, .62, Clouds(local * 14.) * .55 + Clouds(local * 45.) * .3 + Clouds(local * 160.) * .15);
    paint = mix(paint, mix(vec3(.30, .13, .06), vec3(.52, .27, .13), Clouds(local * 90.)), rust);
    metallic *= 1. - rust, coat *= 1. - rust, roughness = mix(roughness, .85, rust);
#endif

    vec4 vinyl = Layer(texture(_DecalTex, uv), texture(_DecalATex, uv).r, _UseColorDecal);
    vec2 tile = uv * _DecalTileTex_Place.xy + _DecalTileTex_Place.zw, dx = dFdx(tile), dy = dFdy(tile);
    tile = fract(tile);
    vec4 tiled = Layer(textureGrad(_DecalTileTex, tile, dx, dy), textureGrad(_DecalTileATex, tile, dx, dy).r, _UserColorTiledDecal);
    paint = paint * (1. - tiled.a) + tiled.rgb;
    paint = paint * (1. - vinyl.a) + vinyl.rgb;
    float covered = max(vinyl.a, tiled.a);
    vec3 base = Light(paint) * texture(_BaseTex, uv).rgb;
    // Where the form turns within a pixel, the paint mirrors all that lies around there, not a single lamp.
    vec3 across = dFdx(n), along = dFdy(n);
    roughness = sqrt(roughness * roughness + min(.5 * (dot(across, across) + dot(along, along)), .3));
    Surface s = Surface(base, metallic * (1. - covered * .8), roughness, coat, light.a);

    vec3 grain = normalize(n + FlakeTilt(local, far) * .25 * _Flakes * (1. - covered));
    // The joint covers what is seen, not the light: half of a glaring reflection is still white, and the line would come out dotted.
    vec3 seen = Shown(Shaded(s, place, n, grain, view)) * (1. - Joint(colour.r));
    result = vec4(Fogged(seen, place), 1.);
}
