#pragma once
#include "engine/values/Colour.h"
#include <optional>
#include <string_view>
#include <vector>

namespace engine {

/// Cubic Hermite between keys, constant beyond the ends, 0 without keys.
class Curve {
public:
    struct Key {
        float time = 0, value = 0;
        float inTangent = 0, outTangent = 0;                  // value per unit of time
        bool operator==(const Key&) const = default;
    };
    Curve() = default;
    explicit Curve(std::vector<Key> keys) : keys(std::move(keys)) {}
    static Curve Linear(float time0, float value0, float time1, float value1);
    /// Level at both ends.
    static Curve EaseInOut(float time0, float value0, float time1, float value1);
    /// `time value [in out], …`; where no tangents are given, the curve runs smoothly through its keys.
    static std::optional<Curve> Parse(std::string_view text);

    float At(float time) const;
    float length() const { return keys.empty() ? 0 : keys.back().time; }
    bool operator==(const Curve&) const = default;

    std::vector<Key> keys;                                    // in order of time
};

/// Colours over 0..1, straight between keys.
class Gradient {
public:
    struct Key {
        float time = 0;
        Colour colour;
        bool operator==(const Key&) const = default;
    };
    Gradient() = default;
    explicit Gradient(std::vector<Key> keys) : keys(std::move(keys)) {}
    /// `time #rrggbbaa, …`
    static std::optional<Gradient> Parse(std::string_view text);

    Colour At(float time) const;                              // white without keys
    bool operator==(const Gradient&) const = default;

    std::vector<Key> keys;
};

} // namespace engine
