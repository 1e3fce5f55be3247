#include "tools/courses/CourseBuilder.h"
#include "tools/courses/Plants.h"
#include "tools/courses/Roadside.h"
#include "tools/courses/Structures.h"

namespace courses {

static void BuildRoad(Scenery& scene, const Route& route) {
    constexpr float step = 2, half = Terrain::roadEdge + 0.02f;
    constexpr int lanes = 6;
    auto corner = [&](const Frame& f, float d, int lane) {
        float x = half * (2 * float(lane) / lanes - 1), open = 0;
        for (float near : {-6.f, -2.f, 2.f, 6.f}) open += route.StretchAt(d + near).cover == Cover::Tunnel ? 0 : 0.25f;
        return RoadVertex{f.At(x, 0), {x, d}, glm::vec3(0), open};
    };
    for (float d = -Scenery::before; d + step <= route.Length(); d += step) {
        Frame a = route.At(d), b = route.At(d + step);
        auto& road = scene.At(d).road;
        for (int i = 0; i < lanes; ++i)
            for (auto& v : {corner(a, d, i), corner(b, d + step, i), corner(b, d + step, i + 1), corner(a, d, i),
                     corner(b, d + step, i + 1), corner(a, d, i + 1)})
                road.push_back(v);
    }
}

Scenery BuildScene(const CourseDescription& description, const Route& route) {
    Scenery scene;
    scene.sections.resize(size_t((route.Length() + Scenery::before) / Scenery::sectionLength) + 1);
    Terrain terrain(route);
    BuildRoad(scene, route);
    terrain.Build(scene);
    Plants(route, terrain).Build(scene);
    Roadside(route).Build(scene, description.landmarks);
    Structures(route).Build(scene);
    return scene;
}

}
