#pragma once
#include "tools/models/Solid.h"

namespace models {

/// A number for every corner of a mesh, usually a distance to an edge: negative inside.
using Field = std::vector<float>;

/// Splits the faces along the line where the field is `level`. The field is extended to the new corners, which lie on `surface`.
void Cut(Mesh& mesh, Field& field, float level, const Solid& surface);

/// Whether a face lies where the field is below `level`; exact after `Cut` at that level.
bool Inside(const Face& face, const Field& field, float level);

} // namespace models
