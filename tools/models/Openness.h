#pragma once
#include "tools/models/Model.h"

namespace models {

/// Finds out how much of the light from above reaches each corner of the car as it stands on the ground: 1 on the roof, 0 in
/// the depth of a wheel arch. Glass lets everything through.
void MeasureOpenness(Model& model);

} // namespace models
