#pragma once

// Shaders of the Studio. Directions and places are those of the models: x to the left, y up, z forward.
namespace models::shaders {

/// Reflections of a sky file; `_Turn` holds cosine and sine of the surroundings' turn. Put before other fragment shaders.
inline constexpr const char* sky = R"(#version 330 core
uniform sampler2D _Sky;
uniform vec4 _Turn;
vec3 sky(vec3 d, float roughness) {
    d = vec3(-d.x * _Turn.x + d.z * _Turn.y, d.y, d.x * _Turn.y + d.z * _Turn.x);
    vec2 at = vec2(atan(d.x, d.z) / 6.2831853 + 0.5, acos(clamp(d.y, -1.0, 1.0)) / 3.1415927);
    return textureLod(_Sky, at, roughness * 5.0).rgb;
}
)";

inline constexpr const char* screenVertex = R"(#version 330 core
out vec2 at;
void main() {
    at = vec2(gl_VertexID & 1, gl_VertexID >> 1) * 2.0;
    gl_Position = vec4(at * 2.0 - 1.0, 0.9999, 1.0);
}
)";

inline constexpr const char* surfaceVertex = R"(#version 330 core
layout(location = 0) in vec3 _Position;
layout(location = 1) in vec3 _Normal;
layout(location = 2) in vec2 _Coordinate;
layout(location = 3) in float _Line;
uniform mat4 _View;
uniform vec4 _Mirror;
out vec3 place, normal;
out vec2 coordinate;
out float line;
void main() {
    line = _Line;
    place = _Position * _Mirror.xyz;
    normal = _Normal * _Mirror.xyz;
    coordinate = _Coordinate;
    gl_Position = _View * vec4(place, 1.0);
}
)";

/// Clear-coated paint, metal, rubber and glass. _Look: metal, roughness, clear coat, opacity.
inline constexpr const char* surfaceFragment = R"(
in vec3 place, normal;
in vec2 coordinate;
in float line;
out vec4 result;
uniform sampler2D _Open, _Vinyl;
uniform vec4 _Eye, _Colour, _Look, _Glow, _Size, _Mirror;
vec3 light(vec3 d, float roughness) {
    float floor = smoothstep(-0.06 - roughness * 0.5, 0.02 + roughness * 0.5, d.y);   // ours is darker than the sky's
    return sky(d, roughness) * mix(0.18, 1.0, floor);
}
/// How much of a pixel the joint between two panels covers. `line`: 0 in its middle, 1 two centimetres away.
float joint() {
    float half_ = 0.2, pixel = max(length(vec2(dFdx(line), dFdy(line))), 1e-4);
    return line < 1.0 ? clamp((min(half_, line + pixel / 2.0) - max(-half_, line - pixel / 2.0)) / pixel, 0.0, 1.0) : 0.0;
}
void main() {
    vec3 v = normalize(_Eye.xyz - place);
    vec3 n = normalize(normal + 1e-5);
    bool behind = !gl_FrontFacing != (_Mirror.y < 0.0);
    if (behind) n = -n;
    vec3 r = reflect(-v, n);
    float edge = pow(1.0 - clamp(dot(n, v), 0.02, 1.0), 5.0);
    vec2 seen = texture(_Open, gl_FragCoord.xy / _Size.xy).rg;
    float open = _Mirror.y < 0.0 ? 0.8 : seen.y > 0.01 ? clamp(seen.x / seen.y, 0.0, 1.0) : 0.25;
    if (n.y < 0.0) open = mix(open, open * 0.5, -n.y);
    float gleam = clamp(open * 1.6 + 0.05, 0.0, 1.0);

    vec4 vinyl = texture(_Vinyl, coordinate);
    vec3 base = mix(_Colour.rgb, vinyl.rgb, vinyl.a * _Colour.a);
    vec3 straight = mix(vec3(0.04), base, _Look.x);
    vec3 grazing = max(vec3(1.0 - _Look.y), straight);
    vec3 mirrored = straight + (grazing - straight) * edge * (1.0 - _Look.z);   // under clear coat the edge stays coloured
    vec3 colour = base * (1.0 - _Look.x * 0.7) * light(n, 1.0) * open + light(r, _Look.y) * mirrored * gleam;
    float coat = (0.04 + 0.96 * edge) * _Look.z;
    colour = colour * (1.0 - coat) + light(r, 0.02) * coat * gleam;
    colour = mix(colour, vec3(0.002), joint());
    if (behind && _Look.w > 0.99) colour = vec3(0.004);
    result = vec4(colour + _Glow.rgb, _Look.w < 0.99 ? clamp(_Look.w + coat, 0.0, 1.0) : 1.0);
}
)";

inline constexpr const char* depthFragment = R"(#version 330 core
void main() {}
)";

/// How much of the light of one direction arrives, and how much would without shadows. _Direction.w: weight.
inline constexpr const char* openFragment = R"(#version 330 core
in vec3 place, normal;
out vec4 result;
uniform sampler2DShadow _Shadow;
uniform mat4 _Light;
uniform vec4 _Direction;
void main() {
    vec3 n = normalize(normal + 1e-5);
    if (!gl_FrontFacing) n = -n;
    float all = max(dot(n, _Direction.xyz), 0.0) * _Direction.w;
    vec3 at = (_Light * vec4(place + n * 0.012, 1.0)).xyz * 0.5 + 0.5;
    result = vec4(all * texture(_Shadow, vec3(at.xy, at.z - 0.0008)), all, 0.0, 1.0);
}
)";

inline constexpr const char* backgroundFragment = R"(
in vec2 at;
out vec4 result;
uniform mat4 _Back;
uniform vec4 _Eye;
void main() {
    vec4 far = _Back * vec4(at * 2.0 - 1.0, 1.0, 1.0);
    result = vec4(sky(normalize(far.xyz / far.w - _Eye.xyz), 0.4) * 0.07, 1.0);
}
)";

/// A dark polished floor, or with _Size.z = 1 only the shadow on it.
inline constexpr const char* floorFragment = R"(
in vec3 place, normal;
out vec4 result;
uniform sampler2D _Open, _Mirrored;
uniform vec4 _Eye, _Size;
void main() {
    vec2 at = gl_FragCoord.xy / _Size.xy;
    vec2 seen = texture(_Open, at).rg;
    float open = pow(seen.y > 0.01 ? seen.x / seen.y : 1.0, 1.3);
    float far = length(place.xz);
    if (_Size.z > 0.5) {
        result = vec4(vec3(0.0), (1.0 - open) * 0.8 * (1.0 - smoothstep(2.0, 3.5, far)));
        return;
    }
    vec3 v = normalize(_Eye.xyz - place);
    vec4 car = vec4(0.0);
    for (int i = 0; i < 40; ++i) {
        float turn = float(i) * 2.39996;
        car += textureLod(_Mirrored, at + 0.0016 * sqrt(float(i) + 0.5) * vec2(cos(turn), 2.0 * sin(turn)), 2.0) / 40.0;
    }
    float gloss = 0.03 + 0.35 * pow(1.0 - max(v.y, 0.0), 5.0);
    vec3 above = sky(reflect(-v, vec3(0, 1, 0)), 0.5);
    vec3 colour = vec3(0.05, 0.052, 0.056) * sky(vec3(0, 1, 0), 1.0) * open;
    colour += (above * (1.0 - car.a) * 0.35 + car.rgb) * gloss * open;
    result = vec4(colour, 1.0 - smoothstep(4.0, 11.0, far));
}
)";

/// Tone curve, halo, darker corners; averages four pixels. _Size.z: exposure.
inline constexpr const char* finishFragment = R"(#version 330 core
in vec2 at;
out vec4 result;
uniform sampler2D _Picture;
uniform vec4 _Size;
vec3 tone(vec3 x) {
    x *= _Size.z;
    return clamp((x * (2.51 * x + 0.03)) / (x * (2.43 * x + 0.59) + 0.14), 0.0, 1.0);
}
void main() {
    vec4 sum = vec4(0.0);
    for (int i = 0; i < 4; ++i) {
        vec4 pixel = textureLod(_Picture, at + 0.5 / _Size.xy * (vec2(i & 1, i >> 1) - 0.5), 0.0);
        sum += vec4(tone(pixel.rgb / max(pixel.a, 0.001)) * pixel.a, pixel.a) / 4.0;
    }
    vec3 halo = max(textureLod(_Picture, at, 5.0).rgb - 1.0, 0.0) * 0.03;
    vec2 off = at - 0.5;
    vec3 colour = (sum.rgb / max(sum.a, 0.001) + halo) * (1.0 - 0.5 * dot(off, off));
    result = vec4(pow(colour, vec3(1.0 / 2.2)), sum.a);
}
)";

} // namespace models::shaders
