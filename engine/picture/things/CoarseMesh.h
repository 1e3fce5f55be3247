#pragma once
#include "engine/picture/things/Mesh.h"

namespace engine {

/// The same shape with far fewer triangles, for pictures in which it is small and soft. Sections stay.
Ref<Mesh> CoarseMesh(const Mesh& mesh);

} // namespace engine
