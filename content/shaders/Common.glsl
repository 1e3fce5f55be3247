// Stands before the code of every shader. Colours of materials are display values; `Light` turns them into amounts of light,
// in which shading is done, and `Shown` turns the outcome back. A fragment's colour is multiplied by its alpha.

layout(std140) uniform View {
    mat4 _ToClip, _FromClip, _ToShadow;
    vec4 _Eye;                        // w: game time, from 0 again every 255 s; rates that `_Light` tells have come round then
    vec4 _Screen;                     // width, height in pixels; units of a pixel at distance 1; 1 for a flat picture
    vec4 _Lens;                       // near, far; lower left corner of the camera's part, in pixels
    vec4 _Ambient[3];                 // sky, equator, ground
    vec4 _FogColour;                  // w: density
    vec4 _FogRange;                   // start, end, 1 if there is fog
    vec4 _Sun;                        // the way to it; w: strength of its shadow
    vec4 _SunColour;
    vec4 _Shadow;                     // 1 / pixels, units of a pixel, depth in units
    vec4 _Reflection;                 // cosine and sine of its turn, strength
    vec4 _Diffuse[9];
};
uniform mat4 _Model;
uniform vec2 _Object;                 // 1 if shadows fall on it, 1 if it mirrors its surroundings
uniform vec4 _LampRows[24];           // of each: place and 1 / range²; colour and cosine of half the cone; way and 1 / softness of its edge
uniform int _LampCount;               // at least one
uniform vec2 _Canvas;                 // alpha, 1 for a mask
uniform sampler2D _Reflections, _ShadowMap, _Distances;

vec3 Light(vec3 display) { return display * display * (.7 + .3 * display); }   // close to the power of 2.2 and quicker

// Without photographed surroundings the colours of the ambient light stand in for them.
vec3 AmbientColours(vec3 way) {
    return way.y > 0. ? mix(_Ambient[1].rgb, _Ambient[0].rgb, way.y) : mix(_Ambient[1].rgb, _Ambient[2].rgb, -way.y);
}

// From all around, on a matt surface.
vec3 AmbientLight(vec3 n) {
    vec3 plain = AmbientColours(n);
    n.xz = vec2(n.x * _Reflection.x + n.z * _Reflection.y, n.z * _Reflection.x - n.x * _Reflection.y);
    vec3 sum = _Diffuse[0].rgb + _Diffuse[1].rgb * n.y + _Diffuse[2].rgb * n.z + _Diffuse[3].rgb * n.x + _Diffuse[4].rgb * (n.x * n.y)
        + _Diffuse[5].rgb * (n.y * n.z) + _Diffuse[6].rgb * (3. * n.z * n.z - 1.) + _Diffuse[7].rgb * (n.x * n.z) + _Diffuse[8].rgb * (n.x * n.x - n.y * n.y);
    return plain + max(sum, 0.);
}

struct Surface {
    vec3 base;                        // amounts of light
    float metallic, roughness, coat;
    float open;                       // how much of the surroundings sees it, 0..1
};

float Edge(float facing) {
    float e = 1. - facing, e2 = e * e;
    return e2 * e2 * e;
}

// What lights leave on a surface: on its matt part, on its gloss and on the clear coat, which is nearly a mirror.
struct Gleam { vec3 matt, gloss, coat; };

// Adds a light, whose amount is divided by `thin`. There is one division for all, since it is dear.
void Add(inout Gleam gleam, float roughness, vec3 n, vec3 view, vec3 way, vec3 amount, float thin) {
    float a = roughness * roughness + .002, a2 = a * a, facing = dot(n, way), open = 1.000001 + dot(way, view);
    float middle = max(facing + dot(n, view), 0.), m2 = middle * middle;    // of the two ways, against the normal
    float gloss = m2 * (a2 - 1.) + 2. * open, coat = m2 * (.0009 - 1.) + 2. * open, part = 1. / (gloss * coat * thin);
    vec2 sharp = open * thin * part * vec2(coat, gloss);
    sharp = min(sharp * sharp * vec2(a2, .0009), vec2(40., 60.));
    amount *= max(facing, 0.) * gloss * coat * part;
    gleam.matt += amount;
    gleam.gloss += amount * sharp.x;
    gleam.coat += amount * (sharp.y * (.04 + .96 * Edge(sqrt(open * .5))));
}

vec3 Sum(Gleam gleam, Surface s) {
    return gleam.matt * s.base * (1. - s.metallic * .7) + gleam.gloss * mix(vec3(.04), s.base, s.metallic) + gleam.coat * s.coat;
}

vec3 LitByLamps(Surface s, vec3 p, vec3 n, vec3 view) {
    Gleam gleam = Gleam(vec3(0.), vec3(0.), vec3(0.));
#ifdef LAMPS
    int i = 0;
    do {
        vec4 place = _LampRows[i], colour = _LampRows[i + 1], way = _LampRows[i + 2];
        vec3 to = place.xyz - p;
        float far2 = dot(to, to), part = far2 * place.w, fade = max(1. - part * part, 0.);
        to *= inversesqrt(far2);
        float cone = clamp((-dot(to, way.xyz) - colour.w) * way.w, 0., 1.);
        Add(gleam, s.roughness, n, view, to, colour.rgb * (fade * fade * cone), 1. + part * 8.);
        i += 3;
    } while (i < _LampCount * 3);
#endif
    return Sum(gleam, s);
}

#ifdef VERTEX
layout(location = 0) in vec3 _Position;
layout(location = 1) in vec3 _Normal;
layout(location = 2) in vec4 _Colour;
layout(location = 3) in vec4 _Light;  // worked out beforehand; alpha: how open to the sky
layout(location = 4) in vec2 _Uv;
layout(location = 5) in vec2 _Uv2;
layout(location = 6) in vec2 _Uv3;
layout(location = 7) in vec2 _Uv4;
out vec3 place, normal, local;        // in the world; `local` as in the mesh
out vec3 ambient;                     // light from all around; it changes slowly, so once a corner is enough
out vec4 colour, light;
out vec2 uv, uv2;

void PlaceVertex() {
    place = (_Model * vec4(_Position, 1.)).xyz;
    normal = mat3(_Model) * _Normal;
    local = _Position;
    ambient = AmbientLight(normalize(normal + 1e-5));
    colour = _Colour;
    light = _Light;
    uv = _Uv;
    uv2 = _Uv2;
    gl_Position = _ToClip * vec4(place, 1.);
}

// A triangle that covers the picture; `uv` runs over it from 0 to 1.
void PlaceScreen(float depth) {
    uv = vec2(gl_VertexID & 1, gl_VertexID >> 1) * 2.;
    gl_Position = vec4(uv * 2. - 1., depth, 1.);
}
#endif

#ifdef FRAGMENT
in vec3 place, normal, local, ambient;
in vec4 colour, light;
in vec2 uv, uv2;
out vec4 result;

// 0..1, different for pixels beside each other, so that steps are hidden and few samples do.
float Scatter(vec2 pixel) { return fract(52.9829 * fract(dot(pixel, vec2(.06711, .005837)))); }

// The way back from `Light`; far quicker than a power.
vec3 Display(vec3 amount) {
    vec3 root = sqrt(amount);
    return .978 * root + .085 * sqrt(root) - .063 * amount;
}

// From amounts of light to the display: bright places keep their form instead of running into white.
vec3 Shown(vec3 amount) {
    vec3 c = clamp((amount * (2.51 * amount + .03)) / (amount * (2.43 * amount + .59) + .14), 0., 1.);
    return Display(c) + (Scatter(gl_FragCoord.xy) - .5) * .005;
}

// Display values above 1 keep their tint and run into white, as a lamp does that one looks into.
vec3 Dazzling(vec3 shown) {
    float part = 1. / max(max(max(shown.r, shown.g), shown.b), 1.), white = 1. - part;
    return mix(shown * part, vec3(1.), white * white);
}

vec2 SkyPlace(vec3 way) {
    way.xz = vec2(way.x * _Reflection.x + way.z * _Reflection.y, way.z * _Reflection.x - way.x * _Reflection.y);
    // The angles, a thousandth of a turn exact: far quicker than the functions for them.
    vec2 side = abs(way.xz);
    float slope = min(side.x, side.y) / max(max(side.x, side.y), 1e-6), s = slope * slope;
    float turn = slope * (.1586 + s * (-.0464 + s * .0128)), up = min(abs(way.y), 1.);
    if (side.x > side.y) turn = .25 - turn;
    if (way.z < 0.) turn = .5 - turn;
    float tilt = sqrt(1. - up) * (.5 + up * (-.0675 + up * (.0236 - up * .006)));
    return vec2(way.x < 0. ? .5 - turn : .5 + turn, way.y < 0. ? 1. - tilt : tilt);
}

vec3 Mirrored(vec3 way, float roughness) {
#ifndef MIRRORS
    return vec3(0.);
#endif
    vec3 plain = AmbientColours(way);
    return _Reflection.z > 0. ? plain + textureLod(_Reflections, SkyPlace(way), roughness * 5.).rgb * _Reflection.z : plain;
}

vec3 Fogged(vec3 shown, vec3 p) {
#ifndef FOG
    return shown;
#endif
    if (_FogRange.z <= 0.) return shown;
    float far = distance(p, _Eye.xyz);
    float thick = _FogRange.y > 0. ? clamp((far - _FogRange.x) / (_FogRange.y - _FogRange.x), 0., 1.) : 1. - exp2(-far * _FogColour.a * 1.4427);
    return mix(shown, _FogColour.rgb, thick);
}

// Points that go on by the golden angle, ever farther from the middle, fill a disc evenly.
const mat2 GoldenTurn = mat2(-.737369, .675490, -.675490, -.737369);

// How much of the sun reaches a place, 0..1. `spread` is the width of the shadow's edge in units.
float SunSeen(vec3 p, vec3 n, float spread, int taps) {
#ifndef SHADOW
    return 1.;
#endif
    if (_Sun.w * _Object.x <= 0.) return 1.;
    vec3 s = (_ToShadow * vec4(p + n * _Shadow.y * 1.5, 1.)).xyz;
    if (any(lessThan(s.xy, vec2(0.))) || any(greaterThan(s.xy, vec2(1.)))) return 1.;
    s.z = min(s.z, 1.) - 1.5 * _Shadow.y / _Shadow.z;
    float turn = Scatter(gl_FragCoord.xy) * 6.28, dark = 0.;
    vec2 way = max(spread / _Shadow.y, 1.) * _Shadow.x * vec2(cos(turn), sin(turn));
    for (int i = 0; i < taps; ++i) {
        dark += 1. - step(s.z, textureLod(_ShadowMap, s.xy + way * sqrt((float(i) + .5) / float(taps)), 0.).r);
        way = GoldenTurn * way;
    }
    return 1. - dark / float(taps) * _Sun.w;
}

vec3 LitBySun(Surface s, vec3 p, vec3 n, vec3 view) {
    Gleam gleam = Gleam(vec3(0.), vec3(0.), vec3(0.));
#ifdef SUN
    Add(gleam, s.roughness, n, view, _Sun.xyz, _SunColour.rgb, 1.);
#endif
    return Sum(gleam, s) * SunSeen(p, n, .02, 4);
}

// All light that a surface sends to the eye. `grain` is the normal below a clear coat.
vec3 Shaded(Surface s, vec3 p, vec3 n, vec3 grain, vec3 view) {
    float nv = clamp(dot(n, view), .02, 1.), gleam = clamp(s.open * 1.6 + .05, 0., 1.);
    vec3 way = reflect(-view, grain), f0 = mix(vec3(.04), s.base, s.metallic);
    float ground = mix(.18, 1., smoothstep(-.06 - s.roughness * .5, .02 + s.roughness * .5, way.y));   // below lies our own dark ground
    vec3 f = f0 + (max(vec3(1. - s.roughness), f0) - f0) * Edge(nv) * (1. - s.coat);                    // under a clear coat the edge stays coloured
    vec3 sum = s.base * (1. - s.metallic * .7) * ambient * mix(.18, 1., smoothstep(-.56, .52, n.y)) * s.open;
    float mirrors = _Object.y * gleam;
    sum += Mirrored(way, s.roughness) * ground * f * mirrors;
    if (s.coat > 0.) {
        float coat = (.04 + .96 * Edge(nv)) * s.coat;
        way = reflect(-view, n);
        sum = sum * (1. - coat) + Mirrored(way, min(sqrt(length(fwidth(n))) * .5, .8)) * mix(.18, 1., smoothstep(-.07, .03, way.y)) * coat * mirrors;
    }
    return sum + LitBySun(s, p, n, view) + LitByLamps(s, p, n, view) * gleam;   // lamps cast no shadows: gaps stay dark all the same
}
#endif
