#pragma once
#include "engine/values/Colour.h"
#include <array>
#include <functional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

/// A picture in memory, its lowest row first. Colours are not multiplied by their alpha.
struct Pixels {
    int width = 0, height = 0;
    std::vector<Colour8> colours;

    Pixels() = default;
    Pixels(int width, int height, Colour8 colour = {0, 0, 0, 0});
    Colour8& At(int x, int y) { return colours.at(size_t(y) * size_t(width) + size_t(x)); }
    Colour8 At(int x, int y) const { return colours.at(size_t(y) * size_t(width) + size_t(x)); }

    /// Throws `std::runtime_error` for what is no PNG.
    static Pixels FromPng(std::string_view bytes);
    /// Hands over one row after the other, the highest first, and keeps none of them. `y`: from below. Throws like `FromPng`.
    static void RowsOfPng(std::string_view bytes, const std::function<void(int y, std::span<const Colour8> row)>& take);
    /// Width and height, from the first bytes alone. Throws like `FromPng`.
    static std::array<int, 2> SizeOfPng(std::string_view bytes);
    std::string ToPng() const;
};

} // namespace engine
