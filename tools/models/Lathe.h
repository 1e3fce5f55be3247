#pragma once
#include "tools/models/Mesh.h"

namespace models {

/// Turns a line of (x, radius) round the x axis. The outside lies to the left of the line's direction.
Mesh Lathe(const std::vector<glm::vec2>& line, int segments, Piece piece, Material material);

} // namespace models
