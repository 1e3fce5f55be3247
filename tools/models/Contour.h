#pragma once
#include "tools/models/Solid.h"

namespace models {

/// The solid's surface inside a box, by cells of `cell` metres. Roundings smaller than a cell come out ragged.
Mesh Contour(const Solid& solid, glm::vec3 low, glm::vec3 high, float cell);

} // namespace models
