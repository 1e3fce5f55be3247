#pragma once
#include "tools/models/Mesh.h"
#include "tools/models/Model.h"
#include "tools/models/VinylLayout.h"
#include <functional>

namespace models {

using VinylRule = std::function<VinylPart(const Mesh&, const Face&)>;

/// The faces of one piece, parted by material, with texture coordinates.
std::vector<Surface> SurfacesOf(const Mesh& mesh, Piece piece, const VinylRule& partOf);

/// A number plate of 0.33 x 0.165 m that looks along z; its picture fills it.
Surface PlateSurface();

} // namespace models
