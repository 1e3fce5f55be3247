#pragma once

namespace engine {

/// Makes plain meshes known: `shapes/floor`, 30 units wide and long, seen from above, and `shapes/box`, a cube of one unit.
void AddPackagedShapes();

} // namespace engine
