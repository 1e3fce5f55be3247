#pragma once
#include "tools/models/CarDescription.h"
#include "tools/models/Mesh.h"
#include "tools/models/Model.h"

namespace models {

/// The places on a car where the game attaches things; see Model. `mesh` is the finished car, whose lamps are looked for.
std::vector<Node> AnchorsOf(const CarDescription& car, const Mesh& mesh);

} // namespace models
