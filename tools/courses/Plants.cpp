/*
 * Grows trees, undergrowth and tea hedges along both sides of the route. Each of the three walks
 * the route by distance, reads the stretch there, finds the ground through the terrain and adds
 * triangles to the section of that distance. Trees are tested against scenery.lamps, so the lamps
 * have to be in the scenery before Build runs. The dice have fixed seeds, so that the same course
 * gives the same plants again.
 */
#include "tools/courses/Plants.h"
#include "tools/courses/Trees.h"

namespace courses {

bool Plants::Knows(const std::string& tree) { return FindTree(tree) || tree == "tea"; }

// Tests corners against the road nearest to each, which may be another part of the route than the
// tree's own. Twigs higher than 1.9 units above the road may hang over it.
bool Plants::IsInTheWay(const Solid& tree) const {
    constexpr float half = Terrain::roadEdge + 0.2f, free = 1.9f;   // units: the room above the road
    return std::any_of(tree.corners.begin(), tree.corners.end(), [&](const Vertex& corner) {
        const Route::Neighbour road = m_Route.Nearest(corner.position);
        return road.away < half && corner.position.y > road.height - 0.3f && corner.position.y < road.height + free;
    });
}

bool Plants::HidesLamp(const Solid& tree, vec3 foot, const std::vector<Lamp>& lamps) {
    constexpr float reach = 4, free = 0.8f;                   // units
    return std::any_of(lamps.begin(), lamps.end(), [&](const Lamp& lamp) {
        return glm::distance(vec2(lamp.position.x, lamp.position.z), vec2(foot.x, foot.z)) < reach &&
               std::any_of(tree.corners.begin(), tree.corners.end(),
                           [&](const Vertex& corner) { return glm::distance(corner.position, lamp.position) < free; });
    });
}

void Plants::AddTrees(Scenery& scenery, int side) const {
    constexpr float step = 1.3f, simpleFrom = 10;             // units: between tries, from the slope's foot
    Dice dice(uint32_t(8 + side));
    // Each tree gets dice seeded by its number; the far start keeps the right side from repeating
    // the trees of the left.
    uint32_t number = side > 0 ? 1000000 : 0;
    float nextInRow = -Scenery::before;
    for (float d = -Scenery::before; d < m_Route.Length(); d += step) {
        const Stretch& stretch = m_Route.StretchAt(d);
        const Side& beside = side < 0 ? stretch.left : stretch.right;
        const TreeKind* kind = FindTree(beside.tree);
        if (!kind || stretch.cover == Cover::Bridge || stretch.cover == Cover::Viaduct || m_Terrain.Hidden(d)) continue;
        const bool isRow = kind->spacing > 0;
        if (isRow ? d < nextInRow : dice() > beside.density * kind->share) continue;
        // Two draws multiplied crowd the trees near the road: with a reach of 10, draws of 0.5 and
        // 0.4 give 0.9 + 2 = 2.9 units.
        const float reach = m_Terrain.Reach(d, side),
                    away = isRow ? 0.7f + kind->crown * 1.8f : 0.9f + std::min(34.f, reach) * dice() * dice();
        if (away > reach) continue;
        const vec3 foot = m_Terrain.Slope(d, side, away);
        Dice own(++number);
        const float height = own(kind->low, kind->high) + (isRow ? 0 : std::min(away, 12.f) * 0.15f);
        Solid tree;
        // Copied before the first grow uses the dice, so the simple tree below starts from the
        // same draws as the near one.
        Dice again = own;
        kind->grow(tree, foot - up * 0.15f, height, away < simpleFrom, own);
        // Only a tree whose crown could reach a road pays for the test of its corners, which
        // searches the route for each one it looks at.
        if (m_Route.Nearest(foot).away < height * kind->crown + 3 && IsInTheWay(tree)) continue;
        if (HidesLamp(tree, foot, scenery.lamps)) continue;
        // Set only once a tree stands, so a row tries again 1.3 units on after a rejected place.
        nextInRow = d + kind->spacing;
        Section& section = scenery.At(d);
        section.near.corners.insert(section.near.corners.end(), tree.corners.begin(), tree.corners.end());
        // Odd numbers and rows go to far, even ones to filler, so a scattered tree is in one of
        // the two only.
        kind->grow(number % 2 || isRow ? section.far : section.filler, foot - up * 0.15f, height, false, again);
    }
}

static void AddBlade(Solid& solid, vec3 foot, vec3 tip, float width, vec3 dark, vec3 light) {
    // The 0.001 keeps normalize from a zero vector when a blade points straight up.
    const vec3 way = tip - foot, across = glm::normalize(vec3(-way.z, 0.001f, way.x)) * width;
    const Vertex p{foot - across, up, dark}, q{foot + across, up, dark}, r{tip, up, light};
    solid.Soft(p, q, r), solid.Soft(q, p, r);
}

static void AddTuft(Solid& solid, vec3 foot, Dice& dice) {
    const float size = dice(0.16f, 0.38f);
    for (int i = 0; i < 5; ++i) {
        const float a = dice(0, 6.28f);
        AddBlade(solid, foot, foot + vec3(std::cos(a) * 0.55f, dice(0.6f, 1.1f), std::sin(a) * 0.55f) * size, size * 0.12f,
                 {0.04f, 0.075f, 0.03f}, {0.09f, 0.14f, 0.05f});
    }
}

/// Silver grass: thin stems with plumes that all bend with the wind.
static void AddPampas(Solid& solid, vec3 foot, Dice& dice) {
    const float size = dice(0.55f, 0.95f);
    for (int i = 0; i < 3; ++i) {
        // The tip moves 0.16 to 0.34 of the size towards positive x every time, which makes all
        // plumes lean the same way.
        const vec3 knee = foot + vec3(dice(-0.22f, 0.3f), 0.72f, dice(-0.22f, 0.22f)) * size,
                   tip = knee + vec3(dice(0.16f, 0.34f), dice(0.12f, 0.26f), dice(-0.08f, 0.08f)) * size;
        AddBlade(solid, foot, knee, 0.014f, {0.12f, 0.11f, 0.06f}, {0.3f, 0.26f, 0.17f});
        AddBlade(solid, knee - up * 0.06f * size, tip, 0.05f * size, {0.5f, 0.45f, 0.36f}, {0.62f, 0.58f, 0.5f});
        AddBlade(solid, foot, foot + vec3(dice(-0.4f, 0.4f), 0.4f, dice(-0.4f, 0.4f)) * size, 0.02f, {0.10f, 0.10f, 0.05f},
                 {0.2f, 0.18f, 0.1f});
    }
}

void Plants::AddUndergrowth(Scenery& scenery, int side) const {
    Dice dice(uint32_t(31 + side));
    for (float d = -Scenery::before; d < m_Route.Length(); d += 0.7f) {
        const Stretch& stretch = m_Route.StretchAt(d);
        const Side& beside = side < 0 ? stretch.left : stretch.right;
        const bool isWild = stretch.ground == Ground::Grass || stretch.ground == Ground::Forest || stretch.ground == Ground::Pampas;
        const bool isPampas = stretch.ground == Ground::Pampas;
        if (!isWild || stretch.cover != Cover::Open || beside.wall + beside.rock > 1.2f) continue;
        const float away = isPampas ? dice(0.1f, 3.5f) : dice(0, 1.6f);
        const vec3 foot = m_Terrain.Slope(d, side, away);
        if (m_Route.Nearest(foot).away < 1.6f) continue;
        Solid& near = scenery.At(d).near;
        if (isPampas) AddPampas(near, foot, dice);
        else AddTuft(near, foot, dice);
    }
}

static constexpr float halfHedge = 0.5f;                     // units

void Plants::AddHedge(Solid& solid, float from, float to, int side, float away, size_t stride) const {
    constexpr float half = halfHedge, high = 0.62f;           // units
    // Five points across the hedge, from the foot at the road over the top to the outer foot, with
    // both feet sunk 0.1 into the slope. A stride of 2 leaves only the feet and the top, which
    // makes two faces instead of four.
    const auto rib = [&](float at) {
        const vec3 middle = m_Terrain.Slope(at, side, away), out = m_Route.At(at).right * float(side);
        return std::array{middle - out * half - up * 0.1f, middle - out * half * 0.75f + up * high * 0.75f, middle + up * high,
                          middle + out * half * 0.75f + up * high * 0.75f, middle + out * half - up * 0.1f};
    };
    const auto a = rib(from), b = rib(to);
    // The tint depends on the row's distance from the road alone, so pieces of one row match along
    // the road and between near and far.
    const vec3 out = m_Route.At(from).right * float(side), green = vec3(0.05f, 0.105f, 0.035f) * (0.85f + 0.3f * std::sin(away * 12.9898f));
    const vec3 normals[] = {-out, glm::normalize(up - out), up, glm::normalize(up + out), out};
    const float shades[] = {0.3f, 0.9f, 1.4f, 0.9f, 0.3f};
    for (size_t i = 0, k = stride; k < a.size(); i = k, k += stride) {
        const Vertex p{a[i], normals[i], green * shades[i]}, q{b[i], normals[i], green * shades[i]}, r{b[k], normals[k], green * shades[k]},
            s{a[k], normals[k], green * shades[k]};
        // The other side mirrors the ribs, so the order of corners turns round to keep the faces
        // outwards.
        if (side > 0) solid.Soft(p, q, r), solid.Soft(p, r, s);
        else solid.Soft(p, r, q), solid.Soft(p, s, r);
    }
}

void Plants::AddTea(Scenery& scenery, int side) const {
    constexpr float step = 4, gap = 1.5f, first = 1.3f, last = 26;   // units; two steps are one in the distance
    const auto grows = [&](float d) {
        const Stretch& stretch = m_Route.StretchAt(d + step / 2);
        return (side < 0 ? stretch.left : stretch.right).tree == "tea" && stretch.cover == Cover::Open;
    };
    for (float d = -Scenery::before; d + step * 2 <= m_Route.Length(); d += step * 2) {
        const float middle = d + step, end = middle + step;
        const bool isWhole = grows(d) && grows(middle);
        // The narrowest of the three places counts. With a reach of 5 there are rows at 1.3, 2.8
        // and 4.3, as the next would end at 6.3.
        const float reach = std::min({last, m_Terrain.Reach(d, side), m_Terrain.Reach(middle, side), m_Terrain.Reach(end, side)});
        Section& section = scenery.At(d);
        for (float away = first; away + halfHedge < reach; away += gap) {
            if (grows(d)) AddHedge(section.near, d, middle, side, away, 1);
            if (grows(middle)) AddHedge(section.near, middle, end, side, away, 1);
            if (isWhole) AddHedge(section.far, d, end, side, away, 2);
        }
    }
}

void Plants::Build(Scenery& scenery) const {
    for (const int side : {-1, 1}) AddTrees(scenery, side), AddUndergrowth(scenery, side), AddTea(scenery, side);
}

} // namespace courses
