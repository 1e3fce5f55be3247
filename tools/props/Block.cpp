/*
 * Turns an outline and a width into a closed, smoothed mesh. The outline's corners are rounded
 * first, then six copies of it, inset by different parts of the bevel, are laid across x as rings;
 * quads join neighbouring rings and a fan closes each end. Inset and the final turning of faces
 * both judge directions from a middle point, so the outline must be convex.
 */
#include "tools/props/Block.h"
#include <algorithm>
#include <cmath>

namespace props {

using glm::vec2;
using glm::vec3;
using Line = std::vector<vec2>;

static Line Rounded(const Line& corners, float reach) {
    if (reach <= 0) return corners;
    constexpr int steps = 4;
    Line line;
    for (size_t i = 0; i < corners.size(); ++i) {
        const vec2 corner = corners[i], before = corners[(i + corners.size() - 1) % corners.size()],
                   after = corners[(i + 1) % corners.size()];
        // At most 0.45 of an edge goes to either of its corners, so two roundings never meet: on
        // an edge of 1 m a reach of 0.6 m becomes 0.45 m.
        const auto from = [&](vec2 other) { return corner + (other - corner) * std::min(reach / glm::distance(other, corner), 0.45f); };
        const vec2 a = from(before), b = from(after);
        for (int k = 0; k <= steps; ++k) {
            const float t = float(k) / steps;
            line.push_back(a * (1 - t) * (1 - t) + corner * 2.f * t * (1 - t) + b * t * t);
        }
    }
    return line;
}

/// Every side moved inwards.
static Line Inset(const Line& line, float by) {
    vec2 middle(0);
    for (const vec2& point : line) middle += point / float(line.size());
    Line inset;
    for (size_t i = 0; i < line.size(); ++i) {
        const auto inwards = [&](vec2 a, vec2 b) {
            const vec2 side = glm::normalize(b - a), normal(-side.y, side.x);
            return glm::dot(normal, middle - a) > 0 ? normal : -normal;
        };
        const vec2 before = inwards(line[(i + line.size() - 1) % line.size()], line[i]),
                   after = inwards(line[i], line[(i + 1) % line.size()]);
        const vec2 way = glm::normalize(before + after);
        // Dividing by the cosine moves both sides by exactly `by`: at a right angle it is 0.707
        // and the point moves 1.41 times `by`. The floor of 0.3 keeps sharp corners from moving
        // further than 3.3 times `by`.
        inset.push_back(line[i] + way * by / std::max(glm::dot(way, after), 0.3f));
    }
    return inset;
}

models::Mesh MakeBlock(const Block& block) {
    const Line line = Rounded(block.outline, block.round);
    const float half = block.width / 2, bevel = std::min(block.bevel, half * 0.9f);
    // Each ring holds its x and the share of the bevel by which it is inset. At width 1 and bevel
    // 0.02 the first is at -0.5, inset by 0.02, and the third at -0.48, not inset.
    const vec2 rings[] = {{-half, 1},        {-half + bevel * 0.3f, 0.3f}, {-half + bevel, 0},
                          {half - bevel, 0}, {half - bevel * 0.3f, 0.3f},  {half, 1}};
    float low = 1e9f, high = -1e9f;
    for (const vec2& point : line) low = std::min(low, point.y), high = std::max(high, point.y);

    models::Mesh mesh;
    const auto count = uint32_t(line.size());
    for (const vec2& ring : rings)
        for (const vec2& point : Inset(line, bevel * ring.y)) {
            const float share = 1 - block.narrow / block.width * (point.y - low) / (high - low);
            mesh.positions.emplace_back(ring.x * share, point.y, point.x);
        }
    mesh.normals.resize(mesh.positions.size());
    const auto add = [&](uint32_t a, uint32_t b, uint32_t c) { mesh.faces.push_back({{a, b, c}}); };
    for (uint32_t ring = 0; ring + 1 < std::size(rings); ++ring)
        for (uint32_t i = 0; i < count; ++i) {
            const uint32_t a = ring * count + i, b = ring * count + (i + 1) % count;
            add(a, b, a + count);
            add(b, b + count, a + count);
        }
    const uint32_t last = (uint32_t(std::size(rings)) - 1) * count;
    for (uint32_t i = 1; i + 1 < count; ++i) {
        add(0, i, i + 1);
        add(last, last + i, last + i + 1);
    }
    vec3 middle(0);
    for (const vec3& position : mesh.positions) middle += position / float(mesh.positions.size());
    for (models::Face& face : mesh.faces)                     // it bulges: outwards is away from its middle
        if (glm::dot(mesh.FlatNormal(face), mesh.Centre(face) - middle) < 0) std::swap(face.corners[1], face.corners[2]);
    // Without a bevel the three rings at either end coincide, and the faces between them have no
    // area.
    mesh.Remove([&](const models::Face& face) { return glm::length(mesh.FlatNormal(face)) < 1e-9f; });
    mesh.Smooth(32);
    return mesh;
}

} // namespace props
