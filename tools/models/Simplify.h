#pragma once
#include "tools/models/Mesh.h"

namespace models {

/// Takes corners away, least visible first, until `faces` are left. The corners that stay keep their place and normal,
/// and borders between pieces, materials or vinyl regions keep their line.
void Simplify(Mesh& mesh, size_t faces);

} // namespace models
