#pragma once
#include "tools/models/CarDescription.h"
#include "tools/models/Quality.h"
#include "tools/models/Solid.h"

namespace models {

/// What cars have of their own and players can exchange.

Mesh BuildWing(const WingDescription& wing, Quality quality);

/// An air intake that grows out of `skin`, whose height at the mouth is `roof`.
Mesh BuildScoop(const ScoopDescription& scoop, const Solid& skin, float roof, Quality quality);

/// An exhaust pipe that ends at the origin and looks along x.
Mesh BuildPipe(float radius, Quality quality);

} // namespace models
