#pragma once
#include <array>
#include <cstddef>
#include <cstdint>
#include <span>
#include <vector>

namespace engine {

/// Photographed surroundings with everything that reflections and light need, so that a renderer only uploads them.
///
/// All values are linear light, not display values. Directions are the engine's: x right, y up, z forward. A direction d
/// lies in the picture at
///     u = atan(d.x, d.z) / 2 pi + 0.5        wraps round
///     v = acos(d.y) / pi                     0 is straight up and the first row
///
/// The levels halve in size, so they form the mip chain of one texture (GL_RGBA16F, GL_HALF_FLOAT; repeat along u, clamp
/// along v). Level 0 is sharp, level i is what a surface of roughness i / (levelCount - 1) reflects.
struct SkyFile {
    static constexpr int levelCount = 6;

    using Colour = std::array<float, 3>;
    using Direction = std::array<float, 3>;

    int width = 0;
    int height = 0;
    std::array<std::vector<uint16_t>, levelCount> levels;     // half floats, red green blue alpha

    /// Light that falls on a matt surface, as factors of 1, y, z, x, xy, yz, 3z²-1, xz, x²-y² of its normal.
    /// A white surface sends out exactly this much.
    std::array<Colour, 9> diffuse{};

    /// The brightest place, for shadows and highlights. The colour is the share of `diffuse` that comes from there,
    /// on a surface that faces it.
    Direction keyDirection{0, 1, 0};
    Colour keyColour{};

    int Width(int level) const;
    int Height(int level) const;
    Colour Diffuse(Direction normal) const;

    /// Throws std::runtime_error if the bytes are no such file or are cut short.
    static SkyFile Read(std::span<const std::byte> bytes);
    std::vector<std::byte> Write() const;
};

} // namespace engine
