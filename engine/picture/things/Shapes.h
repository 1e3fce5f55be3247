#pragma once

namespace engine {

/// Makes plain meshes known, each one unit wide: `shapes/ball`, `shapes/box` and `shapes/square`, which lies flat and is seen from
/// above. `shapes/floor` is such a square, 30 units wide; `shapes/wall` the same in many parts, for light that is worked out at corners.
void AddPackagedShapes();

} // namespace engine
