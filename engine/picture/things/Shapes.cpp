#include "engine/picture/things/Shapes.h"
#include "engine/assets/Resources.h"
#include "engine/picture/things/Mesh.h"

namespace engine {

void AddPackagedShapes() {
    PackagedResources().AddMade("shapes/floor", []() -> Ref<Object> {
        const auto floor = NewAsset<Mesh>();
        floor->vertices({{-15, 0, -15}, {-15, 0, 15}, {15, 0, 15}, {15, 0, -15}});
        floor->normals(std::vector<Vector3>(4, Up));
        floor->uvs({{0, 0}, {0, 1}, {1, 1}, {1, 0}});
        floor->triangles({0, 1, 2, 0, 2, 3});
        floor->RecalculateBounds();
        return floor;
    });
}

} // namespace engine
