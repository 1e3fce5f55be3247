#pragma once
#include <array>
#include <string_view>

namespace game {

/// Which way a bend turns in which cars drift.
enum class CinematicTurnMode { None, Right, Left };
constexpr std::array<std::string_view, 3> EnumWords(CinematicTurnMode) { return {"none", "right", "left"}; }

namespace CinematicTurnModeExtension {
constexpr bool IsDrifting(CinematicTurnMode mode) { return mode != CinematicTurnMode::None; }
constexpr int GetDriftDirection(CinematicTurnMode mode) {
    return mode == CinematicTurnMode::Right ? 1 : mode == CinematicTurnMode::Left ? -1 : 0;
}
}

} // namespace game
