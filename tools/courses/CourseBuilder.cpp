/*
 * Fills one `Scenery` for a course in fixed order: sections are sized from the route's length,
 * then the road, land, roadside, plants and structures are written into them. The terrain is made
 * once from the route and handed on to the roadside and the plants.
 */
#include "tools/courses/CourseBuilder.h"
#include "tools/courses/Plants.h"
#include "tools/courses/Roadside.h"
#include "tools/courses/Structures.h"

namespace courses {

static void BuildRoad(Scenery& scenery, const Route& route) {
    constexpr float half = Terrain::roadEdge + 0.02f;
    constexpr int lanes = 4;
    const auto openness = [&](float d) {
        switch (route.StretchAt(d).cover) {
        case Cover::Tunnel: return 0.f;
        case Cover::Shed: return 0.35f;
        case Cover::Viaduct: return 0.4f;
        default: return 1.f;
        }
    };
    // `open` is the mean of four samples up to 6 units away, so it fades instead of jumping: at a
    // tunnel's mouth two give 0 and two give 1, hence 0.5.
    const auto corner = [&](const Frame& f, float d, int lane) {
        const float x = half * (2 * float(lane) / lanes - 1);
        float open = 0;
        for (const float near : {-6.f, -2.f, 2.f, 6.f}) open += openness(d + near) / 4;
        return RoadVertex{f.At(x, 0), {x, d}, open};
    };
    // The step chosen in the body also moves `d` on, so each piece begins where the last one
    // ended.
    for (float d = -Scenery::before, step = 2; d + step <= route.Length(); d += step) {
        step = std::abs(route.At(d + 1).bend) > 0.9f ? 1.f : 2.f;   // its lines show every corner
        const Frame a = route.At(d), b = route.At(d + step);
        auto& road = scenery.At(d).road;
        for (int i = 0; i < lanes; ++i)
            for (const RoadVertex& v : {corner(a, d, i), corner(b, d + step, i), corner(b, d + step, i + 1), corner(a, d, i),
                                        corner(b, d + step, i + 1), corner(a, d, i + 1)})
                road.push_back(v);
    }
}

Scenery BuildScenery(const CourseDescription& course, const Route& route) {
    Scenery scenery;
    // The cast rounds down; the extra section holds the remainder.
    scenery.sections.resize(size_t((route.Length() + Scenery::before) / Scenery::sectionLength) + 1);
    const Terrain terrain(route);
    BuildRoad(scenery, route);
    terrain.Build(scenery);
    Roadside(route, terrain).Build(scenery, course);
    Plants(route, terrain).Build(scenery);                    // they leave the lamps free
    Structures(route).Build(scenery);
    return scenery;
}

} // namespace courses
