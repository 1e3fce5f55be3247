#pragma once
#include <array>
#include <string_view>

namespace game {

// Course texts hold these as numbers: a value keeps its number for ever.

/// What the player is asked to do on the screen.
enum class RequiredActionType : int { Tap, LongTouchStart, LongTouchEnd, SwipeLeft, SwipeRight, SwipeUp, SwipeDown, Empty };
constexpr std::array<std::string_view, 8> EnumWords(RequiredActionType) {
    return {"tap", "longTouchStart", "longTouchEnd", "swipeLeft", "swipeRight", "swipeUp", "swipeDown", "empty"};
}
/// How well it was done; `None`: nothing was asked for.
enum class ActionPerformance : int { Miss, Good, Great, Perfect, None };
/// What the engine speed at GO was worth; `Good`: neither gain nor loss.
enum class RocketStartType : int { Good, Perfect, SuperPerfect, Over };

} // namespace game
