#pragma once
#include "tools/models/Mesh.h"

namespace models {

/// Moves the faces named by `floor` by `offset` and closes the sides of the hollow: first a lip of the floor's material,
/// then matt black. No wall is made in the plane x = 0, where the other half follows.
void Sink(Mesh& mesh, const std::vector<uint32_t>& floor, glm::vec3 offset, Piece piece);

} // namespace models
