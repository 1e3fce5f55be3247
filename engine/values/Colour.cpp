/*
 * Converts colours between float channels, bytes, hue with saturation and value, and hexadecimal
 * text. Arithmetic stays in floats and is not clamped; the way into Colour8 cuts each channel to
 * 0..1. Parsing and writing text both pass through Colour8, so text carries byte precision.
 */
#include "engine/values/Colour.h"
#include "engine/values/Numbers.h"
#include "engine/values/Text.h"
#include <algorithm>
#include <charconv>

namespace engine {

constinit const Colour Colour::White{1, 1, 1, 1};
constinit const Colour Colour::Black{0, 0, 0, 1};
constinit const Colour Colour::Clear{0, 0, 0, 0};

/// The small share keeps a byte that came out a hair too low on its way through floats.
static uint8_t ToByte(float value) { return uint8_t(Clamp01(value) * 255 + 0.001f); }

// The hue circle has six sectors; in each, one channel holds value, one holds low and the third
// rises or falls. Hue 1/3 with full saturation and value gives sector 2, within 0, rising 0: pure
// green.
Colour Colour::FromHsv(float hue, float saturation, float value, float alpha) {
    float sixths = Repeat(hue, 1) * 6;
    // Should sixths round up to 6, sector 5 with within 1 yields the same colour as hue 0.
    int sector = std::min(int(sixths), 5);
    float within = sixths - float(sector);
    float low = value * (1 - saturation);
    float falling = value * (1 - saturation * within);
    float rising = value * (1 - saturation * (1 - within));
    switch (sector) {
    case 0: return {value, rising, low, alpha};
    case 1: return {falling, value, low, alpha};
    case 2: return {low, value, rising, alpha};
    case 3: return {low, falling, value, alpha};
    case 4: return {rising, low, value, alpha};
    default: return {value, low, falling, alpha};
    }
}

Vector3 Colour::hsv() const {
    float value = std::max({r, g, b});
    float range = value - std::min({r, g, b});
    // Grey has no hue, and the divisions below need a range above 0.
    if (range <= 0) return {0, 0, value};
    float sixths;
    if (value == r) sixths = (g - b) / range;
    else if (value == g) sixths = 2 + (b - r) / range;
    else sixths = 4 + (r - g) / range;
    // Hues between magenta and red come out negative: (1, 0, 0.5) gives -0.5, which becomes 5.5 /
    // 6.
    return {(sixths < 0 ? sixths + 6 : sixths) / 6, range / value, value};
}

Colour operator*(Colour a, Colour b) { return {a.r * b.r, a.g * b.g, a.b * b.b, a.a * b.a}; }

Colour operator*(Colour a, float factor) { return {a.r * factor, a.g * factor, a.b * factor, a.a * factor}; }

Colour operator+(Colour a, Colour b) { return {a.r + b.r, a.g + b.g, a.b + b.b, a.a + b.a}; }

Colour Lerp(Colour a, Colour b, float t) { return {Lerp(a.r, b.r, t), Lerp(a.g, b.g, t), Lerp(a.b, b.b, t), Lerp(a.a, b.a, t)}; }

Colour8::Colour8(Colour colour) : r(ToByte(colour.r)), g(ToByte(colour.g)), b(ToByte(colour.b)), a(ToByte(colour.a)) {}

Colour8::operator Colour() const { return {r / 255.f, g / 255.f, b / 255.f, a / 255.f}; }

std::optional<Colour> ParseColour(std::string_view text) {
    if (text.starts_with('#')) text.remove_prefix(1);
    if (text.size() != 6 && text.size() != 8) return {};
    uint32_t bits = 0;
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), bits, 16);
    // Parsing stops at the first character that is no hex digit, so the end must be reached as
    // well.
    if (error != std::errc() || end != text.data() + text.size()) return {};
    // Six digits get an opaque alpha: ff8000 becomes ff8000ff.
    if (text.size() == 6) bits = bits << 8 | 0xff;
    return Colour8(uint8_t(bits >> 24), uint8_t(bits >> 16), uint8_t(bits >> 8), uint8_t(bits));
}

// Reads the struct as raw bytes, so the order of its members is the order in the text.
std::string ToHex(Colour8 colour) { return ToHex({reinterpret_cast<const char*>(&colour), sizeof(colour)}); }

} // namespace engine
