#pragma once
#include "engine/values/Vectors.h"
#include <array>
#include <string_view>

namespace engine {

/// A place within a rectangle.
enum class Alignment { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight };
constexpr std::array<std::string_view, 9> EnumWords(Alignment) {
    return {"top-left", "top", "top-right", "left", "center", "right", "bottom-left", "bottom", "bottom-right"};
}
/// 0, 0.5 or 1 of the width from the left and of the height from below.
inline Vector2 FractionOf(Alignment place) { return {float(int(place) % 3) / 2, 1 - float(int(place) / 3) / 2}; }

} // namespace engine
