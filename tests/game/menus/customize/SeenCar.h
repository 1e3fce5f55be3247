#pragma once
#include "game/foundation/Game.h"

/// A drawn piece of a car: its mesh and materials, then where it is and all their numbers.
struct Seen {
    std::string what;
    std::vector<float> numbers;
};

/// All that a player can see of the car. Neon only counts as on or off, for it flashes.
std::vector<Seen> SeenOf(const game::SceneObject& car);
/// The pieces that differ; empty when none does.
std::string Difference(const std::vector<Seen>& before, const std::vector<Seen>& after);
