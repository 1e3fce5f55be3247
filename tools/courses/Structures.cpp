#include "tools/courses/Structures.h"
#include <array>

namespace courses {

static const glm::vec3 up(0, 1, 0);
static constexpr int ribs = 9;   // corners of the tunnel's outline

static std::array<glm::vec2, ribs> Outline() {
    std::array<glm::vec2, ribs> outline{glm::vec2(-1.75f, 0), glm::vec2(-1.85f, 1)};
    for (int i = 2; i < ribs - 2; ++i) {
        float a = 3.1415927f * (0.86f - 0.72f * float(i - 2) / float(ribs - 5));
        outline[i] = {1.95f * std::cos(a), 1.05f + 1.6f * std::sin(a)};
    }
    outline[ribs - 2] = {1.85f, 1}, outline[ribs - 1] = {1.75f, 0};
    return outline;
}

void Structures::Tube(Scenery& scene, float d, int count) const {
    Frame a = route.At(d), b = route.At(d + step);
    Section& section = scene.At(d);
    const glm::vec3 sodium(1, 0.47f, 0.12f);
    size_t first = section.corners.size();
    auto outline = Outline();
    for (float s : {-1.f, 1.f}) {   // pavements
        constexpr float edge = Terrain::roadEdge;
        section.Face(a.At(edge * s, 0), b.At(edge * s, 0), b.At(edge * s, 0.12f), a.At(edge * s, 0.12f), a.right * -s,
            glm::vec3(count % 2 ? 0.5f : 0.3f));
        section.Face(
            a.At(edge * s, 0.12f), b.At(edge * s, 0.12f), b.At(1.77f * s, 0.12f), a.At(1.77f * s, 0.12f), up, glm::vec3(0.16f));
    }
    for (int i = 0; i + 1 < ribs; ++i) {
        glm::vec2 p = outline[i], q = outline[i + 1];
        bool tiles = i == 0 || i == ribs - 2;
        glm::vec3 colour = tiles ? glm::vec3(0.5f, 0.48f, 0.43f) : glm::vec3(0.17f, 0.165f, 0.16f) * (count % 2 ? 1.f : 0.8f);
        glm::vec3 towards = a.At(0, 1) - a.At((p.x + q.x) / 2, (p.y + q.y) / 2);
        if (tiles) {   // a dark foot and a line of colour along the tiles show the bend
            glm::vec2 low = glm::mix(p, q, i ? 0.66f : 0.34f), high = glm::mix(p, q, i ? 0.58f : 0.42f);
            if (i) std::swap(p, q);
            section.Face(a.At(p.x, p.y), b.At(p.x, p.y), b.At(low.x, low.y), a.At(low.x, low.y), towards, colour * 0.45f);
            section.Face(
                a.At(low.x, low.y), b.At(low.x, low.y), b.At(high.x, high.y), a.At(high.x, high.y), towards, {0.5f, 0.1f, 0.03f});
            p = high;
        }
        section.Face(
            a.At(p.x, p.y), b.At(p.x, p.y), b.At(q.x, q.y), a.At(q.x, q.y), towards, colour, sodium * (tiles ? 0.01f : 0.018f));
    }
    for (float s : {-1.f, 1.f}) {
        glm::vec3 lamp = a.At(1.3f * s, 2.13f, step / 2);
        section.Box(lamp, a.right * 0.07f, up * 0.04f, a.forward * 0.7f, glm::vec3(0.2f), sodium * 1.2f);
        scene.lamps.push_back({lamp - up * 0.12f - a.right * 0.1f * s, sodium * 1.5f, 1.7f});
        section.sparks.push_back({lamp - up * 0.08f, sodium * 0.55f, 0.85f, 2.1f});
    }
    if (count % 12 == 6) {   // an emergency telephone
        glm::vec3 box = a.At(-1.74f, 0.75f, 1), green(0.05f, 1, 0.45f);
        section.Box(box, a.right * 0.05f, up * 0.22f, a.forward * 0.16f, green * 0.2f, green * 0.7f);
        section.sparks.push_back({box, green * 0.35f, 0.8f, 0.75f});
    }
    for (size_t i = first; i < section.corners.size(); ++i) section.corners[i].open = 0;
}

void Structures::Portal(Section& section, float d, float towards) const {
    Frame f = route.At(d);
    auto outline = Outline();
    glm::vec3 front = f.forward * towards;
    const glm::vec3 concrete(0.3f, 0.29f, 0.27f);
    constexpr float wide = 3.4f, high = 3.7f;
    const glm::vec2 square[ribs] = {
        {-wide, 0}, {-wide, 1}, {-wide, high}, {-1.3f, high}, {0, high}, {1.3f, high}, {wide, high}, {wide, 1}, {wide, 0}};
    for (int i = 0; i + 1 < ribs; ++i) {
        glm::vec2 p = outline[i], q = outline[i + 1], a = square[i], b = square[i + 1], m = p * 1.09f, n = q * 1.09f;
        section.Face(f.At(p.x, p.y) + front * 0.45f, f.At(q.x, q.y) + front * 0.45f, f.At(n.x, n.y) + front * 0.45f,
            f.At(m.x, m.y) + front * 0.45f, front, concrete * 1.5f);
        section.Face(f.At(p.x, p.y), f.At(q.x, q.y), f.At(q.x, q.y) + front * 0.45f, f.At(p.x, p.y) + front * 0.45f,
            f.At(0, 1) - f.At((p.x + q.x) / 2, (p.y + q.y) / 2), concrete * 0.6f);
        section.Face(f.At(m.x, m.y) + front * 0.3f, f.At(n.x, n.y) + front * 0.3f, f.At(b.x, b.y) + front * 0.3f,
            f.At(a.x, a.y) + front * 0.3f, front, concrete * 0.8f);
    }
    section.Box(f.At(0, 3.75f) + front * 0.3f, f.right * 3.6f, up * 0.12f, f.forward * 0.2f, concrete * 1.3f);
}

void Structures::Deck(Scenery& scene, float d, int count) const {
    Frame a = route.At(d), b = route.At(d + step);
    Section& section = scene.At(d);
    const glm::vec3 concrete(0.34f, 0.33f, 0.32f);
    for (float s : {-1.f, 1.f}) {
        const glm::vec2 outline[] = {{1.3f, 0}, {1.42f, 0.3f}, {1.56f, 0.3f}, {1.56f, -0.4f}, {0.9f, -0.9f}};
        const glm::vec2 faces[] = {{-1, 0}, {0, 1}, {1, 0}, {0.5f, -1}};
        for (int i = 0; i < 4; ++i) {
            glm::vec2 p = outline[i], q = outline[i + 1];
            section.Face(a.At(p.x * s, p.y), b.At(p.x * s, p.y), b.At(q.x * s, q.y), a.At(q.x * s, q.y),
                a.right * faces[i].x * s + up * faces[i].y, concrete * (count % 2 ? 1.f : 0.88f));
        }
        for (float y : {0.42f, 0.52f}) {   // two pipes on the parapet
            glm::vec3 p = a.At(1.49f * s, y), q = b.At(1.49f * s, y);
            section.Box((p + q) / 2.f, a.right * 0.018f, up * 0.018f, (q - p) / 2.f, glm::vec3(0.4f));
        }
        section.Box(a.At(1.49f * s, 0.42f), a.right * 0.02f, up * 0.12f, a.forward * 0.02f, glm::vec3(0.2f));
        section.sparks.push_back(
            {a.At(1.4f * s, 0.27f), s < 0 ? glm::vec3(1, 0.95f, 0.85f) : glm::vec3(1, 0.36f, 0.06f), 0.06f, 0.27f, 1});
    }
}

void Structures::Pylon(Scenery& scene, float d) const {
    Frame f = route.At(d);
    Section& section = scene.At(d);
    const glm::vec3 concrete(0.36f, 0.35f, 0.36f), red(1, 0.06f, 0.04f);
    constexpr float height = 15, top = 0.75f, foot = 1.95f;
    for (float s : {-1.f, 1.f}) {
        glm::vec3 low = f.At(foot * s, -8), high = f.At(top * s, height);
        section.Box((low + high) / 2.f, f.right * 0.17f, (high - low) / 2.f, f.forward * 0.3f, concrete);
        for (int k = 1; k <= 7; ++k)
            for (float way : {-1.f, 1.f}) {   // cables
                float reach = 4.2f * float(k), y = height * (0.52f + 0.065f * float(k));
                glm::vec3 p = f.At(glm::mix(foot, top, (y + 8) / (height + 8)) * s, y),
                          q = route.At(d + reach * way).At(1.52f * s, 0.3f);
                glm::vec3 thick = up * 0.03f;
                section.Face(p - thick, q - thick, q + thick, p + thick, f.right * -s, glm::vec3(0.45f));
            }
        section.sparks.push_back({high + up * 0.25f, red, 1.4f});
        section.sparks.push_back({f.At(glm::mix(foot, top, 0.66f) * s, 7.2f, -0.35f), red * 0.7f, 0.8f});
        scene.lamps.push_back({f.At(1.5f * s, 0.8f, -2.5f), glm::vec3(0.75f, 0.8f, 1) * 1.4f, 6});
    }
    for (float y : {4.6f, height - 1})
        section.Box(f.At(0, y), f.right * glm::mix(foot, top, (y + 8) / (height + 8)), up * 0.3f, f.forward * 0.24f, concrete);
}

void Structures::Build(Scenery& scene) const {
    Cover before = Cover::Open;
    int count = 0;
    for (float d = 0; d + step <= route.Length(); d += step, ++count) {
        Cover cover = route.StretchAt(d).cover;
        if (cover != before) {
            if (cover == Cover::Tunnel) Portal(scene.At(d), d, -1);
            if (before == Cover::Tunnel) Portal(scene.At(d), d, 1);
            count = 0;
        }
        if (cover == Cover::Tunnel) Tube(scene, d, count);
        if (cover == Cover::Bridge) Deck(scene, d, count);
        if (cover == Cover::Bridge && count % 20 == 10) Pylon(scene, d);
        before = cover;
    }
}

}
