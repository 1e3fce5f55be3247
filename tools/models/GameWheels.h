#pragma once
#include "tools/models/GamePieces.h"

namespace models {

// What turns on a car, in the sizes on which the game's wheels are built. The axle is z, which points away from the car.
inline constexpr float gameTyreRadius = 0.075f, gameTyreWidth = 0.054f;

/// A rim of radius 0.0459 with the nodes `Rim`, `Spoke` and `Floater`. Both qualities are nodes whose own axle is x: a part from the
/// shop, or the `Rim` of a car's left wheel.
GamePiece CutWheel(const Node& show, const Node& race);

/// Its other forms are: a larger rim, stretched over a wide rim, a smaller rim.
GamePiece MakeTyre();

/// Nodes `Disc` and `Caliper` (in front of the hub), and an empty plate of 0.33 x 0.165 m that looks along z.
GamePiece MakeBrake();
GamePiece MakePlate();

} // namespace models
