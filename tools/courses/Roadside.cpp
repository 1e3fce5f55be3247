/*
 * Furnishes both edges of the road and places the landmarks. Build first walks the route in steps
 * of 2 units, and the running count decides which steps get posts, arrows, light kerbs and far
 * faces. Lamps, rows, drops and the landmarks of the course follow in passes of their own. Edge
 * pieces go to the section where they start, detailed ones into border, simple ones into
 * farBorder. Tunnels get no edge, lamps, rows or drops, while cat's-eyes and named landmarks are
 * placed there too.
 */
#include "tools/courses/Roadside.h"
#include "tools/courses/Landmarks.h"
#include "tools/courses/StreetLamps.h"

namespace courses {

static constexpr float edge = Terrain::roadEdge, step = 2;    // units

void Roadside::AddRail(Solid& solid, const Frame& a, const Frame& b, int side) const {
    const float x = (edge + 0.2f) * float(side), in = -0.05f * float(side);
    // Every other height stands 0.05 nearer the road, so three strips zigzag upwards from 0.2 to
    // 0.365.
    const float heights[] = {0.2f, 0.255f, 0.31f, 0.365f}, bulge[] = {0, 1, 0, 1};   // the wave of the sheet
    for (int i = 0; i < 3; ++i)
        solid.Face(a.At(x + in * bulge[i], heights[i]), b.At(x + in * bulge[i], heights[i]), b.At(x + in * bulge[i + 1], heights[i + 1]),
                   a.At(x + in * bulge[i + 1], heights[i + 1]), a.right * float(-side) + up * (i == 1 ? -0.5f : 0.5f),
                   steel * (i == 1 ? 0.6f : 1.f));
    // A post 0.05 behind the sheet, at the start of the piece only, since the next piece brings
    // the one at its end.
    solid.Box(a.At(x - in, 0.17f), a.right * 0.03f, up * 0.17f, a.forward * 0.03f, darkSteel);
}

void Roadside::AddKerb(Solid& solid, const Frame& a, const Frame& b, int side, bool isLight) const {
    const float in = (edge + 0.02f) * float(side), out = (edge + 0.14f) * float(side);
    const vec3 colour = isLight ? vec3(0.42f, 0.41f, 0.38f) : vec3(0.16f, 0.155f, 0.15f);
    solid.Face(a.At(in, 0), b.At(in, 0), b.At(in, 0.07f), a.At(in, 0.07f), a.right * float(-side), colour);
    solid.Face(a.At(in, 0.07f), b.At(in, 0.07f), b.At(out, 0.07f), a.At(out, 0.07f), up, colour);
}

static void AddFace(Solid& solid, const Frame& a, const Frame& b, float x, float low, float high, int side, vec3 colour,
                    vec3 glow = vec3(0)) {
    x = (edge + x) * float(side);
    solid.Face(a.At(x, low), b.At(x, low), b.At(x, high), a.At(x, high), a.right * float(-side), colour, glow);
}

/// What is seen of a barrier from afar.
static void AddPanels(Solid& solid, const Frame& a, const Frame& b, int side, vec3 wall, vec3 light) {
    AddFace(solid, a, b, 0.12f, 0, 0.42f, side, wall);
    AddFace(solid, a, b, 0.13f, 0.46f, 0.5f, side, vec3(0), light * 0.55f);
    AddFace(solid, a, b, 0.2f, 0.42f, 1.12f, side, vec3(0.16f, 0.19f, 0.21f));
}

/// The wall of a city motorway, with panels against the noise and a line of light along its foot.
void Roadside::AddBarrier(Solid& solid, const Frame& a, const Frame& b, int side, vec3 light, int count) const {
    // The same faces as in the far view; the ledge and the post below are only added close by.
    // Alternating brightness shows the joints between pieces.
    AddPanels(solid, a, b, side, concrete * (count % 2 ? 1.f : 0.9f), light);
    solid.Face(a.At((edge + 0.12f) * float(side), 0.42f), b.At((edge + 0.12f) * float(side), 0.42f),
               b.At((edge + 0.2f) * float(side), 0.42f), a.At((edge + 0.2f) * float(side), 0.42f), up, concrete * 1.3f);
    solid.Box(a.At((edge + 0.17f) * float(side), 0.79f), a.right * 0.03f, up * 0.37f, a.forward * 0.04f, steel);
}

void Roadside::AddFarEdge(Solid& solid, const Side& kind, const Frame& a, const Frame& b, int side, vec3 light) const {
    if (kind.rail) AddFace(solid, a, b, 0.2f, 0.2f, 0.365f, side, steel * 0.9f);
    // The colour is about the mean of the two kerb colours, 0.42 and 0.16 in red giving 0.29,
    // because one far face covers light and dark pieces.
    if (kind.kerb) AddFace(solid, a, b, 0.02f, 0, 0.07f, side, vec3(0.29f, 0.28f, 0.265f));
    if (kind.barrier) AddPanels(solid, a, b, side, concrete, light);
}

void Roadside::AddPost(const Spot& s, int side) const {
    s.section().border.Box(s.At(0.17f, 0.25f), s.frame().right * 0.022f, up * 0.24f, s.ahead() * 0.022f, white);
    s.section().sparks.push_back({s.At(0.17f, 0.47f), side < 0 ? vec3(1, 0.95f, 0.85f) : vec3(1, 0.36f, 0.06f), 0.07f, 0.47f, 1});
}

/// On the outside of bends, above barriers and before walls: behind them nobody would see it.
void Roadside::AddArrow(const Spot& s, const Side& kind) const {
    // Above a barrier the sign's middle is at 0.78 + 0.66 = 1.44 and its lower edge at 1.19, just
    // over the panels, which end at 1.12.
    const float lift = kind.barrier ? 0.66f : kind.wall > 0.5f || kind.rock > 0 ? 0.25f : 0.f;    // no wing touches it
    const float x = lift > 0 ? 0.2f : 0.5f, y = 0.78f + lift;
    const vec3 amber(1, 0.36f, 0.03f), turn = -s.out();       // where the road goes
    s.Box({x, y, 0}, {0.31f, 0.25f, 0.015f}, vec3(0.02f)), s.Box({x, y / 2 - 0.11f, 0}, {0.025f, y / 2 - 0.11f, 0.02f}, darkSteel);
    for (const float shift : {-0.13f, 0.07f})
        for (const float high : {-1.f, 1.f}) {
            const vec3 tip = s.At(x, y, -0.03f) + turn * (shift + 0.14f), back = s.At(x, y, -0.03f) + turn * shift + up * (0.19f * high);
            s.section().Face(tip, back, back - turn * 0.11f, tip - turn * 0.11f, s.back(), amber * 0.3f, amber * 0.75f);
        }
    s.section().sparks.push_back({s.At(x, y, -0.03f), amber * 0.2f, 0.85f, y});
}

void Roadside::AddEdge(Scenery& scenery, float d, int side, int count) const {
    const Stretch& stretch = m_Route.StretchAt(d);
    if (stretch.cover == Cover::Tunnel) return;
    const Side& kind = side < 0 ? stretch.left : stretch.right;
    Section& section = scenery.At(d);
    const Frame a = m_Route.At(d), b = m_Route.At(d + step);
    if (kind.rail) AddRail(section.border, a, b, side);
    if (kind.kerb) AddKerb(section.border, a, b, side, count % 2);
    if (kind.barrier) AddBarrier(section.border, a, b, side, stretch.lampColour, count);
    if (count % Scenery::farStep == 0)
        AddFarEdge(section.farBorder, kind, a, m_Route.At(d + step * Scenery::farStep), side, stretch.lampColour);
    const Spot spot(scenery, m_Route, m_Terrain, d, side);
    if (kind.posts && count % 2 == 0) AddPost(spot, side);
    // Bend is positive to the right, so a right turn of 1 degree per unit gives -1 on the left,
    // its outside, and 1 on the right. Odd counts keep arrows off the steps with posts.
    if (a.bend * float(side) < -0.55f && count % 4 == 1) AddArrow(spot, kind);
}

void Roadside::AddLamps(Scenery& scenery) const {
    // Where the next lamp may stand, left and right. It carries over from stretch to stretch, so
    // spacing does not start anew at their borders. As d moves by 2, a distance of 25 puts lamps
    // 26 apart.
    float next[2] = {-40, -40};
    for (float d = -Scenery::before; d + step <= m_Route.Length(); d += step) {
        const Stretch& stretch = m_Route.StretchAt(d);
        if (stretch.cover == Cover::Tunnel) continue;
        for (const int side : {-1, 1}) {
            const float distance = (side < 0 ? stretch.left : stretch.right).lamps;
            if (distance <= 0 || d < next[side > 0]) continue;
            BuildStreetLamp(Spot(scenery, m_Route, m_Terrain, d, side), stretch.lamp, stretch.lampColour);
            next[side > 0] = d + distance;
        }
    }
}

void Roadside::AddRows(Scenery& scenery, int side) const {
    // Kept by kind, so rows of different kinds run side by side at their own distances, and a kind
    // met for the first time is built at once.
    std::map<std::string, float> next;                        // of each kind
    uint32_t number = side > 0 ? 500 : 0;
    for (float d = -Scenery::before + 16; d + step <= m_Route.Length(); d += step) {
        const Stretch& stretch = m_Route.StretchAt(d);
        if (stretch.cover == Cover::Tunnel) continue;
        for (const Row& row : (side < 0 ? stretch.left : stretch.right).rows) {
            const auto known = next.find(row.kind);
            if (known != next.end() && d < known->second) continue;
            // Throws for a kind that no theme has, so names are to be checked with Knows before.
            Landmarks::Build(row.kind, Spot(scenery, m_Route, m_Terrain, d, side), Dice(++number));
            next[row.kind] = d + row.distance;
        }
    }
}

/// What still falls becomes streaks by speed.
void Roadside::AddDrops(Scenery& scenery, float amount) const {
    Dice dice(5);
    // The amount shortens the step: 2 gives a drop every 0.4 units. The lower limit avoids a
    // division by zero.
    for (float d = -Scenery::before; d < m_Route.Length(); d += 0.8f / std::max(amount, 0.01f)) {
        const Stretch& stretch = m_Route.StretchAt(d);
        if (stretch.cover == Cover::Tunnel) continue;
        // The middle of the road stays free of drops for 0.75 units to each side.
        const float x = dice(0.75f, 2.4f) * (dice() < 0.5f ? -1.f : 1.f);
        scenery.At(d).sparks.push_back({m_Route.At(d).At(x, dice(0.05f, 1.7f)), vec3(0.42f, 0.4f, 0.46f), 0.007f});
    }
}

void Roadside::Build(Scenery& scenery, const CourseDescription& course) const {
    int count = 0;
    for (float d = -Scenery::before; d + step <= m_Route.Length(); d += step, ++count) {
        for (const int side : {-1, 1}) AddEdge(scenery, d, side, count);
        if (count % 2 == 0)                                   // cat's-eyes
            scenery.At(d).sparks.push_back({m_Route.At(d).At(0, 0.03f), vec3(1, 0.5f, 0.1f), 0.07f, 0, 1});
    }
    AddLamps(scenery);
    for (const int side : {-1, 1}) AddRows(scenery, side);
    AddDrops(scenery, course.mood.drops);
    // Numbers follow the order of the course, so a landmark put in front changes the dice of those
    // after it.
    uint32_t number = 9000;
    for (const Landmark& mark : course.landmarks)
        Landmarks::Build(mark.kind, Spot(scenery, m_Route, m_Terrain, mark.at, mark.side), Dice(++number));
}

} // namespace courses
