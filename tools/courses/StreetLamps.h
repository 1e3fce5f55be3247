#pragma once
#include "tools/courses/Spot.h"

namespace courses {

void BuildStreetLamp(const Spot&, LampKind, vec3 colour);

} // namespace courses
