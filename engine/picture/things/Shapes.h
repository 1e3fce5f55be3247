#pragma once

namespace engine {

/// Makes plain meshes known: `shapes/floor`, 30 units wide and long, seen from above.
void AddPackagedShapes();

} // namespace engine
