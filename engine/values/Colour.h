#pragma once
#include "engine/values/Vectors.h"
#include <optional>
#include <string>
#include <string_view>

namespace engine {

struct Colour8;

/// Display values 0..1.
struct Colour {
    float r = 0, g = 0, b = 0, a = 1;

    static const Colour White, Black, Clear;
    static Colour FromHsv(float hue, float saturation, float value, float alpha = 1);
    /// x hue, y saturation, z value, each 0..1.
    Vector3 hsv() const;
    float grey() const { return 0.299f * r + 0.587f * g + 0.114f * b; }
    Colour WithAlpha(float alpha) const { return {r, g, b, alpha}; }
    bool operator==(const Colour&) const = default;
};
Colour operator*(Colour a, Colour b);
Colour operator*(Colour a, float factor);
Colour operator+(Colour a, Colour b);
Colour Lerp(Colour a, Colour b, float t);

/// One byte a channel. Every byte colour survives the way through `Colour` and its hue, saturation and value.
struct Colour8 {
    uint8_t r = 0, g = 0, b = 0, a = 255;

    Colour8() = default;
    constexpr Colour8(uint8_t red, uint8_t green, uint8_t blue, uint8_t alpha = 255) : r(red), g(green), b(blue), a(alpha) {}
    Colour8(Colour colour);
    operator Colour() const;
    bool operator==(const Colour8&) const = default;
};

/// `#rrggbb` or `#rrggbbaa`, `#` may be missing.
std::optional<Colour> ParseColour(std::string_view text);
/// `rrggbbaa` in small letters.
std::string ToHex(Colour8 colour);

} // namespace engine
