#include "tools/courses/Structures.h"
#include "tools/courses/Landmarks.h"
#include <array>

namespace courses {

static constexpr int ribs = 9;                                // corners of the tunnel's outline
static constexpr float roadEdge = Terrain::roadEdge;

static std::array<vec2, ribs> Outline() {
    std::array<vec2, ribs> outline{vec2(-1.75f, 0), vec2(-1.85f, 1)};
    for (int i = 2; i < ribs - 2; ++i) {
        const float a = 3.1415927f * (0.86f - 0.72f * float(i - 2) / float(ribs - 5));
        outline[size_t(i)] = {1.95f * std::cos(a), 1.05f + 1.6f * std::sin(a)};
    }
    outline[ribs - 2] = {1.85f, 1}, outline[ribs - 1] = {1.75f, 0};
    return outline;
}

// ------------------------------------------------------------------------------------------------------------ tunnels

void Structures::AddTube(Scenery& scenery, float d, int count) const {
    const Frame a = m_Route.At(d), b = m_Route.At(d + step);
    const vec3 light = m_Route.StretchAt(d + step / 2).tunnelColour;
    Section& section = scenery.At(d);
    const size_t first = section.corners.size();
    const auto outline = Outline();
    for (const float s : {-1.f, 1.f}) {                       // pavements
        section.Face(a.At(roadEdge * s, 0), b.At(roadEdge * s, 0), b.At(roadEdge * s, 0.12f), a.At(roadEdge * s, 0.12f), a.right * -s,
                     vec3(count % 2 ? 0.5f : 0.3f));
        section.Face(a.At(roadEdge * s, 0.12f), b.At(roadEdge * s, 0.12f), b.At(1.77f * s, 0.12f), a.At(1.77f * s, 0.12f), up, vec3(0.16f));
    }
    for (size_t i = 0; i + 1 < ribs; ++i) {
        vec2 p = outline[i], q = outline[i + 1];
        const bool isTiled = i == 0 || i == ribs - 2;
        const vec3 colour = isTiled ? vec3(0.5f, 0.48f, 0.43f) : vec3(0.17f, 0.165f, 0.16f) * (count % 2 ? 1.f : 0.8f);
        const vec3 towards = a.At(0, 1) - a.At((p.x + q.x) / 2, (p.y + q.y) / 2);
        if (isTiled) {                                        // a dark foot and a line of colour along the tiles show the bend
            const vec2 low = glm::mix(p, q, i ? 0.66f : 0.34f), high = glm::mix(p, q, i ? 0.58f : 0.42f);
            if (i) std::swap(p, q);
            section.Face(a.At(p.x, p.y), b.At(p.x, p.y), b.At(low.x, low.y), a.At(low.x, low.y), towards, colour * 0.45f);
            section.Face(a.At(low.x, low.y), b.At(low.x, low.y), b.At(high.x, high.y), a.At(high.x, high.y), towards, {0.5f, 0.1f, 0.03f});
            p = high;
        }
        section.Face(a.At(p.x, p.y), b.At(p.x, p.y), b.At(q.x, q.y), a.At(q.x, q.y), towards, colour, light * (isTiled ? 0.01f : 0.018f));
    }
    for (const float s : {-1.f, 1.f}) {
        const vec3 lamp = a.At(1.3f * s, 2.13f, step / 2);
        section.Box(lamp, a.right * 0.07f, up * 0.04f, a.forward * 0.7f, vec3(0.2f), light * 1.2f);
        scenery.lamps.push_back({lamp - up * 0.12f - a.right * 0.1f * s, light * 1.5f, 1.7f, true});
        section.sparks.push_back({lamp - up * 0.08f, light * 0.55f, 0.85f, 2.1f});
    }
    if (count % 12 == 6) {                                    // an emergency telephone
        const vec3 box = a.At(-1.74f, 0.75f, 1), green(0.05f, 1, 0.45f);
        section.Box(box, a.right * 0.05f, up * 0.22f, a.forward * 0.16f, green * 0.2f, green * 0.7f);
        section.sparks.push_back({box, green * 0.35f, 0.8f, 0.75f});
    }
    for (size_t i = first; i < section.corners.size(); ++i) section.corners[i].open = 0;
}

void Structures::AddPortal(Section& section, float d, float towards) const {
    const Frame f = m_Route.At(d);
    const auto outline = Outline();
    const vec3 front = f.forward * towards;
    constexpr float wide = 3.4f, high = 3.7f;
    const vec2 square[ribs] = {{-wide, 0},   {-wide, 1},   {-wide, high}, {-1.3f, high}, {0, high},
                               {1.3f, high}, {wide, high}, {wide, 1},     {wide, 0}};
    for (size_t i = 0; i + 1 < ribs; ++i) {
        const vec2 p = outline[i], q = outline[i + 1], a = square[i], b = square[i + 1], m = p * 1.09f, n = q * 1.09f;
        section.Face(f.At(p.x, p.y) + front * 0.45f, f.At(q.x, q.y) + front * 0.45f, f.At(n.x, n.y) + front * 0.45f,
                     f.At(m.x, m.y) + front * 0.45f, front, concrete * 1.5f);
        section.Face(f.At(p.x, p.y), f.At(q.x, q.y), f.At(q.x, q.y) + front * 0.45f, f.At(p.x, p.y) + front * 0.45f,
                     f.At(0, 1) - f.At((p.x + q.x) / 2, (p.y + q.y) / 2), concrete * 0.6f);
        section.Face(f.At(m.x, m.y) + front * 0.3f, f.At(n.x, n.y) + front * 0.3f, f.At(b.x, b.y) + front * 0.3f,
                     f.At(a.x, a.y) + front * 0.3f, front, concrete * 0.8f);
    }
    for (const float s : {-1.f, 1.f}) {                       // wings hold back the hill
        const vec3 low = f.At(wide * s, -4) + front * 0.2f, across = f.right * (4.2f * s), height = up * (high + 4);
        section.Face(low, low + across, low + across + height, low + height, front, concrete * 0.65f);
    }
    section.Box(f.At(0, 3.75f) + front * 0.3f, f.right * 7.6f, up * 0.12f, f.forward * 0.2f, concrete * 1.3f);
    const vec3 plate = f.At(0, 3.25f) + front * 0.34f, x = f.right * 0.7f, y = up * 0.17f;
    section.Face(plate - x - y, plate + x - y, plate + x + y, plate - x + y, front, black, vec3(0.14f, 0.1f, 0.05f));
}

// ------------------------------------------------------------------------------------------------------------ bridges

void Structures::AddDeck(Scenery& scenery, float d, int count) const {
    const Frame a = m_Route.At(d), b = m_Route.At(d + step);
    Section& section = scenery.At(d);
    for (const float s : {-1.f, 1.f}) {
        const vec2 outline[] = {{1.3f, 0}, {1.42f, 0.3f}, {1.56f, 0.3f}, {1.56f, -0.4f}, {0.9f, -0.9f}};
        const vec2 faces[] = {{-1, 0}, {0, 1}, {1, 0}, {0.5f, -1}};
        for (int i = 0; i < 4; ++i) {
            const vec2 p = outline[i], q = outline[i + 1];
            section.Face(a.At(p.x * s, p.y), b.At(p.x * s, p.y), b.At(q.x * s, q.y), a.At(q.x * s, q.y),
                         a.right * faces[i].x * s + up * faces[i].y, concrete * (count % 2 ? 1.1f : 0.97f));
        }
        for (const float y : {0.42f, 0.52f}) {                // two pipes on the parapet
            const vec3 p = a.At(1.49f * s, y), q = b.At(1.49f * s, y);
            section.Box((p + q) / 2.f, a.right * 0.018f, up * 0.018f, (q - p) / 2.f, vec3(0.4f));
        }
        section.Box(a.At(1.49f * s, 0.42f), a.right * 0.02f, up * 0.12f, a.forward * 0.02f, vec3(0.2f));
        section.sparks.push_back({a.At(1.4f * s, 0.27f), s < 0 ? vec3(1, 0.95f, 0.85f) : vec3(1, 0.36f, 0.06f), 0.06f, 0.27f, 1});
    }
    if (count % 9 == 4 && m_Route.StretchAt(d).bridge == BridgeKind::Plain)
        section.Box(a.At(0, -9), a.right * 0.7f, up * 8.2f, a.forward * 0.5f, concrete * 0.8f);
}

void Structures::AddPylon(Scenery& scenery, float d) const {
    const Frame f = m_Route.At(d);
    Section& section = scenery.At(d);
    const vec3 paint(0.36f, 0.35f, 0.36f);
    constexpr float height = 15, top = 0.75f, foot = 1.95f;
    for (const float s : {-1.f, 1.f}) {
        const vec3 low = f.At(foot * s, -8), high = f.At(top * s, height);
        section.Box((low + high) / 2.f, f.right * 0.17f, (high - low) / 2.f, f.forward * 0.3f, paint);
        for (int k = 1; k <= 7; ++k)
            for (const float way : {-1.f, 1.f}) {             // cables
                const float reach = 4.2f * float(k), y = height * (0.52f + 0.065f * float(k));
                const vec3 p = f.At(glm::mix(foot, top, (y + 8) / (height + 8)) * s, y),
                           q = m_Route.At(d + reach * way).At(1.52f * s, 0.3f), thick = up * 0.03f;
                section.Face(p - thick, q - thick, q + thick, p + thick, f.right * -s, vec3(0.45f));
            }
        section.sparks.push_back({high + up * 0.25f, redLight, 1.4f, 0, 0, 0.5f, s > 0 ? 0.5f : 0.f, 0.8f});
        section.sparks.push_back({f.At(glm::mix(foot, top, 0.66f) * s, 7.2f, -0.35f), redLight * 0.7f, 0.8f});
        scenery.lamps.push_back({f.At(1.5f * s, 0.8f, -2.5f), vec3(0.75f, 0.8f, 1) * 0.55f, 6});
    }
    for (const float y : {4.6f, height - 1})
        section.Box(f.At(0, y), f.right * glm::mix(foot, top, (y + 8) / (height + 8)), up * 0.3f, f.forward * 0.24f, paint);
}

void Structures::AddTower(Scenery& scenery, float d) const {
    const Frame f = m_Route.At(d);
    Section& section = scenery.At(d);
    const vec3 paint(0.5f, 0.07f, 0.035f);
    constexpr float height = 19, half = 1.95f;
    for (const float s : {-1.f, 1.f}) {
        section.Box(f.At(half * s, height / 2 - 6), f.right * 0.26f, up * (height / 2 + 6), f.forward * 0.4f, paint);
        for (const float y : {3.5f, 9.f, 14.5f}) {
            scenery.lamps.push_back({f.At((half - 0.5f) * s, y - 1.4f, -1), vec3(1, 0.8f, 0.65f) * 0.8f, 4.5f});
            section.sparks.push_back({f.At((half - 0.3f) * s, y - 0.4f, -0.45f), vec3(1, 0.75f, 0.5f) * 0.6f, 1.3f, y < 4 ? y - 0.4f : 0});
        }
        section.sparks.push_back({f.At(half * s, height + 0.5f), redLight, 1.7f, 0, 0, 0.5f, 0, 0.8f});
    }
    for (const float y : {3.9f, 9.4f, 14.9f, height - 0.4f}) section.Box(f.At(0, y), f.right * half, up * 0.38f, f.forward * 0.32f, paint);
    for (const float y : {9.4f, 14.9f})                       // crossed braces
        for (const float s : {-1.f, 1.f}) section.Tube(f.At(-half * s, y - 5), f.At(half * s, y - 0.4f), 0.12f, 0.12f, 4, paint);
}

/// From where the bridge begins to where it ends.
void Structures::AddSuspension(Scenery& scenery, float begins) const {
    constexpr float shore = 28, widest = 110;                 // units before the first tower, between two
    float ends = begins;
    while (ends + step <= m_Route.Length() && m_Route.StretchAt(ends).cover == Cover::Bridge) ends += step;
    const int spans = std::max(1, int(std::ceil((ends - begins - 2 * shore) / widest)));
    const float span = (ends - begins - 2 * shore) / float(spans), first = begins + shore;
    for (int i = 0; i <= spans; ++i) AddTower(scenery, first + span * float(i));
    const auto height = [&](float d) {                        // of the main cable
        constexpr float top = 18.5f, low = 2.2f;
        if (d < first) return glm::mix(0.6f, top, (d - begins) / shore);
        if (d > ends - shore) return glm::mix(0.6f, top, (ends - d) / shore);
        const float t = std::fmod(d - first, span) / span * 2 - 1;
        return low + (top - low) * t * t;
    };
    for (float d = begins; d < ends; d += step) AddHangers(scenery, d, height(d), height(d + step));
}

void Structures::AddHangers(Scenery& scenery, float d, float height, float next) const {
    const Frame a = m_Route.At(d), b = m_Route.At(d + step);
    Section& section = scenery.At(d);
    for (const float s : {-1.f, 1.f}) {
        section.Tube(a.At(1.8f * s, height), b.At(1.8f * s, next), 0.09f, 0.09f, 4, vec3(0.42f, 0.08f, 0.05f));
        const vec3 thick = a.forward * 0.045f;
        section.Face(a.At(1.6f * s, 0.3f) - thick, a.At(1.6f * s, 0.3f) + thick, a.At(1.8f * s, height) + thick,
                     a.At(1.8f * s, height) - thick, a.right * -s, vec3(0.4f));
        section.sparks.push_back({a.At(1.8f * s, height + 0.15f), vec3(1, 0.82f, 0.55f) * 0.8f, 0.6f});
    }
}

// ------------------------------------------------------------------------------------------------------------- roofs

void Structures::AddViaduct(Scenery& scenery, float d, int count) const {
    const Frame a = m_Route.At(d), b = m_Route.At(d + step);
    Section& section = scenery.At(d);
    constexpr float under = 5.4f, half = 3.3f;
    const vec3 grey(0.25f, 0.25f, 0.255f);
    const size_t first = section.corners.size();
    for (int i = 0; i < 4; ++i) {                             // girders seen from below
        const float x = -half + half / 2 * float(i), next = x + half / 2, y = under + (i % 2 ? 0.f : 0.5f);
        section.Face(a.At(x, y), b.At(x, y), b.At(next, y), a.At(next, y), -up, grey * (i % 2 ? 1.f : 0.55f));
        section.Face(a.At(x, under), b.At(x, under), b.At(x, under + 0.5f), a.At(x, under + 0.5f), i % 2 ? -a.right : a.right, grey * 0.8f);
    }
    for (const float s : {-1.f, 1.f})
        section.Face(a.At(half * s, under), b.At(half * s, under), b.At(half * s, under + 1.9f), a.At(half * s, under + 1.9f), a.right * s,
                     grey * 1.2f);
    if (count == 0 || m_Route.StretchAt(d + step).cover != Cover::Viaduct)   // its ends
        section.Box((count == 0 ? a : b).At(0, under + 0.55f), a.right * half, up * 0.6f, a.forward * 0.1f, grey * 1.1f);
    if (count % 3 == 0) {                                     // portals of concrete, every 12 units
        for (const float s : {-1.f, 1.f}) {
            section.Box(a.At(2.35f * s, under / 2), a.right * 0.34f, up * under / 2.f, a.forward * 0.42f, grey * 1.1f);
            section.Box(a.At(2.02f * s - 0.01f * s, 0.75f), a.right * 0.02f, up * 0.45f, a.forward * 0.43f, vec3(0.5f, 0.4f, 0.02f),
                        vec3(0.05f, 0.04f, 0));
        }
        section.Box(a.At(0, under - 0.3f), a.right * 2.7f, up * 0.34f, a.forward * 0.42f, grey);
    }
    for (size_t i = first; i < section.corners.size(); ++i) section.corners[i].open = 0.35f;
    if (count % 3 != 1) return;
    const vec3 light(0.72f, 1, 0.86f);                        // tubes between the girders
    const float s = count % 2 ? 1.f : -1.f;
    const vec3 lamp = a.At(0.9f * s, under - 0.12f, 2);
    section.Box(lamp, a.right * 0.07f, up * 0.04f, a.forward * 0.8f, vec3(0.2f), light);
    scenery.lamps.push_back({lamp - up * 0.3f, light * 1.7f, 3.8f});
    section.sparks.push_back({lamp - up * 0.08f, light * 0.62f, 1.7f, under - 0.2f});
}

void Structures::AddShed(Scenery& scenery, float d, int count) const {
    const Frame a = m_Route.At(d), b = m_Route.At(d + step);
    const Stretch& stretch = m_Route.StretchAt(d);
    const float hill = stretch.left.slope >= stretch.right.slope ? -1.f : 1.f;       // it leans on the higher side
    Section& section = scenery.At(d);
    constexpr float high = 3.1f, half = 1.85f;
    const size_t first = section.corners.size();
    section.Face(a.At(-half, high), b.At(-half, high), b.At(half, high), a.At(half, high), -up, concrete * (count % 2 ? 0.8f : 0.65f));
    section.Face(a.At(half * hill, 0), b.At(half * hill, 0), b.At(half * hill, high), a.At(half * hill, high), a.right * -hill,
                 concrete * (count % 2 ? 1.f : 0.85f));
    section.Face(a.At(-half * hill, high), b.At(-half * hill, high), b.At(-half * hill, high + 0.5f), a.At(-half * hill, high + 0.5f),
                 a.right * -hill, concrete);
    section.Face(a.At(-half - 0.2f, high + 0.5f), b.At(-half - 0.2f, high + 0.5f), b.At(half + 0.2f, high + 0.5f),
                 a.At(half + 0.2f, high + 0.5f), up, vec3(0.05f, 0.06f, 0.035f));
    section.Box(a.At(-half * hill, high / 2), a.right * 0.14f, up * high / 2.f, a.forward * 0.2f, concrete * 1.2f);
    section.Box(a.At(0, high - 0.14f), a.right * half, up * 0.14f, a.forward * 0.2f, concrete * 0.9f);
    for (size_t i = first; i < section.corners.size(); ++i) section.corners[i].open = 0.3f;
    if (count % 3 != 1) return;
    const vec3 lamp = a.At(1.2f * hill, high - 0.3f, 2);
    section.Box(lamp, a.right * 0.06f, up * 0.04f, a.forward * 0.4f, vec3(0.2f), stretch.lampColour);
    scenery.lamps.push_back({lamp - up * 0.2f, stretch.lampColour * 1.6f, 2.8f});
    section.sparks.push_back({lamp - up * 0.08f, stretch.lampColour * 0.7f, 1.5f, high - 0.3f});
}

// -------------------------------------------------------------------------------------------------------------- build

void Structures::Build(Scenery& scenery) const {
    Cover before = Cover::Open;
    int count = 0;
    for (float d = 0; d + step <= m_Route.Length(); d += step, ++count) {
        const Stretch& stretch = m_Route.StretchAt(d);
        if (stretch.cover != before) {
            if (stretch.cover == Cover::Tunnel) AddPortal(scenery.At(d), d, -1);
            if (before == Cover::Tunnel) AddPortal(scenery.At(d), d, 1);
            count = 0, before = stretch.cover;
        }
        switch (stretch.cover) {
        case Cover::Open: break;
        case Cover::Tunnel: AddTube(scenery, d, count); break;
        case Cover::Viaduct: AddViaduct(scenery, d, count); break;
        case Cover::Shed: AddShed(scenery, d, count); break;
        case Cover::Bridge:
            AddDeck(scenery, d, count);
            if (stretch.bridge == BridgeKind::Cables && count % 20 == 10) AddPylon(scenery, d);
            if (stretch.bridge == BridgeKind::Towers && count == 0) AddSuspension(scenery, d);
            break;
        }
    }
}

} // namespace courses
