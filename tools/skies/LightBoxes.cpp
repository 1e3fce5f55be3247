/*
 * Paints a panorama from lamps: each pixel's direction gets a background blended from horizon to
 * top or ground, then the light of each box in proportion to how fully the direction hits it.
 * Boxes add up, and none hides another.
 */
#include "tools/skies/LightBoxes.h"
#include <algorithm>

namespace skies {

static constexpr float softness = 0.09f;                      // metres of an edge, for each metre that the light is away

static float SmoothEdge(float inside, float soft) {
    const float t = std::clamp(inside / soft + 0.5f, 0.f, 1.f);
    return t * t * (3 - 2 * t);
}

/// How much of a box a look from the origin meets, 0..1.
static float Hit(const LightBox& box, glm::vec3 way) {
    int flat = 0;
    for (int axis = 1; axis < 3; ++axis)
        if (box.to[axis] - box.from[axis] < box.to[flat] - box.from[flat]) flat = axis;
    // The box counts as a plane across its thinnest axis, at `from`. A plane at y = 3 and a
    // direction with y = 0.5 give 6; a plane behind the look gives a negative value, and the
    // negated test also rejects NaN from 0 / 0.
    const float far = box.from[flat] / way[flat];
    if (!(far > 0)) return 0;
    const glm::vec3 at = way * far;
    const float soft = softness * std::abs(box.from[flat]);
    float hit = 1;
    for (int axis = 0; axis < 3; ++axis)
        if (axis != flat) hit *= SmoothEdge(at[axis] - box.from[axis], soft) * SmoothEdge(box.to[axis] - at[axis], soft);
    return hit;
}

Panorama Draw(const LightBoxes& lights, int width, int height) {
    Panorama picture(width, height);
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x) {
            const glm::vec3 way = picture.DirectionOf(x, y);
            glm::vec3& sum = picture.At(x, y);
            sum = glm::mix(lights.horizon, way.y > 0 ? lights.top : lights.ground, std::min(std::abs(way.y) * 3, 1.f));
            for (const LightBox& box : lights.boxes) sum += box.light * Hit(box, way);
        }
    return picture;
}

} // namespace skies
