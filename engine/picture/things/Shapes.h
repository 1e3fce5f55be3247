#pragma once

namespace engine {

/// Makes plain meshes known, each one unit wide: `shapes/ball`, `shapes/box` and `shapes/square`, which lies flat and is seen from
/// above. `shapes/floor` is such a square, 30 units wide.
void AddPackagedShapes();

} // namespace engine
