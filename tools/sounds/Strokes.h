#pragma once
#include "tools/sounds/Effect.h"

namespace sounds {

/// Single strokes of an engine, of which the game puts its sound together at any speed: one begins with each turn.
struct Strokes {
    std::vector<Wave> low, high;                              // at slow and at fast revs, equally many
};

/// `engine` is a loop at half the highest revs. There are as many strokes as in the pattern of its first layer.
Strokes StrokesOf(const Effect& engine);

} // namespace sounds
