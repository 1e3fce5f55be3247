#pragma once
#include "engine/values/Vectors.h"
#include "game/race/driver/Actions.h"
#include <optional>

namespace game::Swipes {

/// Templates give what belongs to the four swipes in this order: left, right, down, up. None for any other action.
constexpr std::optional<size_t> IndexOf(RequiredActionType type) {
    switch (type) {
    case RequiredActionType::SwipeLeft: return 0;
    case RequiredActionType::SwipeRight: return 1;
    case RequiredActionType::SwipeDown: return 2;
    case RequiredActionType::SwipeUp: return 3;
    default: return std::nullopt;
    }
}

/// On the screen.
inline std::optional<engine::Vector3> DirectionOf(RequiredActionType type) {
    constexpr std::array<engine::Vector2, 4> directions{{{-1, 0}, {1, 0}, {0, -1}, {0, 1}}};
    const auto index = IndexOf(type);
    if (!index) return std::nullopt;
    return engine::Vector3(directions[*index], 0);
}

} // namespace game::Swipes
