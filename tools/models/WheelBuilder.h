#pragma once
#include "tools/models/CarDescription.h"
#include "tools/models/Mesh.h"
#include "tools/models/Quality.h"

namespace models {

/// The rim of a left wheel round the origin, without tyre.
Mesh BuildRim(const AxleDescription& axle, const RimDescription& rim, Quality quality);

/// A left wheel round the origin: tyre, rim, brake disc and caliper. Its axle is x, its face looks to +x.
Mesh BuildWheel(const AxleDescription& axle, const RimDescription& rim, Quality quality);

} // namespace models
