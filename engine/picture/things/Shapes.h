#pragma once

namespace engine {

/// Makes plain meshes known: `shapes/floor`, 30 units wide and long, seen from above; `shapes/box`, a cube of one unit; `shapes/ball`, as
/// wide.
void AddPackagedShapes();

} // namespace engine
