#include "tools/courses/Roadside.h"
#include <stdexcept>

namespace courses {

static constexpr float edge = Terrain::roadEdge;
static const glm::vec3 steel(0.34f, 0.35f, 0.38f), darkSteel(0.10f, 0.10f, 0.11f), up(0, 1, 0);

/// A box of half sizes `x`, `y`, `z` that stands along the road.
static void Stand(Section& section, const Frame& f, glm::vec3 centre, float x, float y, float z, glm::vec3 colour,
    glm::vec3 glow = glm::vec3(0)) {
    glm::vec3 forward = glm::normalize(glm::vec3(f.forward.x, 0, f.forward.z));
    section.Box(centre, f.right * x, up * y, forward * z, colour, glow);
}

void Roadside::Rail(Section& section, const Frame& a, const Frame& b, int side) const {
    float x = (edge + 0.2f) * float(side), in = -0.05f * float(side);
    const float heights[] = {0.2f, 0.255f, 0.31f, 0.365f}, bulge[] = {0, 1, 0, 1};   // the wave of the sheet
    for (int i = 0; i < 3; ++i)
        section.Face(a.At(x + in * bulge[i], heights[i]), b.At(x + in * bulge[i], heights[i]),
            b.At(x + in * bulge[i + 1], heights[i + 1]), a.At(x + in * bulge[i + 1], heights[i + 1]),
            a.right * float(-side) + up * (i == 1 ? -0.5f : 0.5f), steel * (i == 1 ? 0.6f : 1.f));
    Stand(section, a, a.At(x - in, 0.17f), 0.03f, 0.17f, 0.03f, darkSteel);
}

void Roadside::Kerb(Section& section, const Frame& a, const Frame& b, int side, bool light) const {
    float in = (edge + 0.02f) * float(side), out = (edge + 0.14f) * float(side);
    glm::vec3 colour = light ? glm::vec3(0.42f, 0.41f, 0.38f) : glm::vec3(0.16f, 0.155f, 0.15f);
    section.Face(a.At(in, 0), b.At(in, 0), b.At(in, 0.07f), a.At(in, 0.07f), a.right * float(-side), colour);
    section.Face(a.At(in, 0.07f), b.At(in, 0.07f), b.At(out, 0.07f), a.At(out, 0.07f), up, colour);
}

void Roadside::Post(Section& section, const Frame& f, int side) const {
    glm::vec3 head = f.At((edge + 0.17f) * float(side), 0.47f);
    Stand(section, f, head - up * 0.22f, 0.022f, 0.24f, 0.022f, glm::vec3(0.6f));
    section.sparks.push_back({head, side < 0 ? glm::vec3(1, 0.95f, 0.85f) : glm::vec3(1, 0.36f, 0.06f), 0.07f, 0.47f, 1});
}

void Roadside::Arrow(Section& section, const Frame& f, int side) const {
    glm::vec3 middle = f.At((edge + 0.5f) * float(side), 0.78f), ahead = -f.forward;
    glm::vec3 turn = f.right * float(-side);   // where the road goes
    Stand(section, f, middle, 0.31f, 0.25f, 0.015f, glm::vec3(0.02f));
    Stand(section, f, middle - up * 0.5f, 0.025f, 0.28f, 0.02f, darkSteel);
    glm::vec3 amber(1, 0.36f, 0.03f), at = middle + ahead * 0.03f;
    for (float shift : {-0.13f, 0.07f})
        for (float high : {-1.f, 1.f}) {
            glm::vec3 tip = at + turn * (shift + 0.14f), back = at + turn * shift + up * (0.19f * high);
            section.Face(tip, back, back - turn * 0.11f, tip - turn * 0.11f, ahead, amber * 0.3f, amber * 0.75f);
        }
    section.sparks.push_back({at, amber * 0.20f, 0.85f, 0.78f});
}

void Roadside::StreetLamp(Scenery& scene, float distance, int side, glm::vec3 colour) const {
    Section& section = scene.At(distance);
    Frame f = route.At(distance);
    constexpr float height = 3.5f, arm = 1.15f;   // units
    float x = (edge + 0.35f) * float(side);
    Stand(section, f, f.At(x, height / 2), 0.035f, height / 2, 0.035f, darkSteel);
    glm::vec3 elbow = f.At(x, height), head = f.At(x - arm * float(side), height + 0.16f);
    section.Box((elbow + head) / 2.f, (head - elbow) / 2.f, up * 0.025f, f.forward * 0.025f, darkSteel);
    Stand(section, f, head, 0.2f, 0.035f, 0.07f, darkSteel, colour * 0.6f);
    scene.lamps.push_back({head - up * 0.1f, colour * 1.5f, 4.2f});
    section.sparks.push_back({head - up * 0.06f, colour, 2.6f, height});
}

void Roadside::Machines(Scenery& scene, const Landmark& at) const {
    const glm::vec3 fronts[] = {{0.9f, 0.95f, 1.f}, {1.f, 0.12f, 0.1f}, {0.15f, 0.4f, 1.f}};
    for (int i = 0; i < 3; ++i) {
        float d = at.at + float(i) * 0.52f, s = float(at.side);
        Frame f = route.At(d);
        Section& section = scene.At(d);
        glm::vec3 foot = f.At((edge + 0.55f) * s, 0), in = f.right * -s;
        Stand(section, f, foot + up * 0.42f, 0.17f, 0.42f, 0.24f, fronts[i] * 0.3f, fronts[i] * 0.05f);
        auto panel = [&](float low, float high, float half, glm::vec3 glow) {
            glm::vec3 p = foot + in * 0.175f;
            for (glm::vec3 towards : {in, -f.forward}) {   // the front, and the side that drivers see first
                glm::vec3 q = towards == in ? p : foot - f.forward * 0.245f, along = towards == in ? f.forward : f.right * 0.7f;
                section.Face(q - along * half + up * low, q + along * half + up * low, q + along * half + up * high,
                    q - along * half + up * high, towards, glm::vec3(0), glow);
            }
        };
        panel(0.42f, 0.78f, 0.2f, glm::vec3(0.9f, 0.95f, 1)), panel(0.3f, 0.38f, 0.2f, fronts[i]);
        if (i != 1) continue;
        scene.lamps.push_back({foot + in * 0.6f + up * 0.8f, glm::vec3(0.6f, 0.75f, 1.f), 1.8f});
        section.sparks.push_back({foot + in * 0.25f + up * 0.55f, glm::vec3(0.35f, 0.45f, 0.6f), 1.5f, 0.6f});
    }
}

void Roadside::Shop(Scenery& scene, const Landmark& at) const {
    float s = float(at.side);
    Frame f = route.At(at.at);
    Section& section = scene.At(at.at);
    glm::vec3 foot = f.At((edge + 2.6f) * s, 0), in = f.right * -s, neon(1, 0.1f, 0.25f);
    Stand(section, f, foot + up * 0.8f, 1.6f, 0.8f, 3, glm::vec3(0.12f));
    Stand(section, f, foot + up * 1.75f, 1.75f, 0.14f, 3.15f, glm::vec3(0.1f), neon * 0.55f);
    for (int i = -3; i < 3; ++i) {
        glm::vec3 p = foot + in * 1.62f + f.forward * (float(i) + 0.06f), e = f.forward * 0.88f;
        section.Face(p + up * 0.1f, p + e + up * 0.1f, p + e + up * 1.25f, p + up * 1.25f, in, glm::vec3(0), {0.9f, 0.75f, 0.5f});
    }
    glm::vec3 front = foot - f.forward * 3.02f;
    section.Face(front - f.right + up * 0.5f, front + f.right + up * 0.5f, front + f.right + up * 1.2f,
        front - f.right + up * 1.2f, -f.forward, glm::vec3(0), {0.9f, 0.75f, 0.5f});
    scene.lamps.push_back({foot + in * 2.2f + up * 1.2f, glm::vec3(1, 0.8f, 0.55f) * 1.2f, 3.5f});
    section.sparks.push_back({foot + in * 1.7f + up * 1.3f, glm::vec3(0.6f, 0.25f, 0.25f), 4, 1.3f});
}

void Roadside::Sign(Scenery& scene, const Landmark& at) const {
    float s = float(at.side);
    Frame f = route.At(at.at);
    Section& section = scene.At(at.at);
    glm::vec3 middle = f.At((edge + 0.75f) * s, 1.7f), blue(0.01f, 0.05f, 0.26f), white(0.5f, 0.52f, 0.55f);
    Stand(section, f, middle - up * 0.85f, 0.035f, 0.9f, 0.035f, darkSteel);
    Stand(section, f, middle, 0.62f, 0.36f, 0.02f, white * 0.6f, white * 0.25f);
    auto bar = [&](float x, float y, float w, float h, glm::vec3 colour, float front) {
        glm::vec3 p = middle + f.right * x + up * y - f.forward * front;
        section.Face(p - f.right * w - up * h, p + f.right * w - up * h, p + f.right * w + up * h, p - f.right * w + up * h,
            -f.forward, colour * 0.4f, colour * 0.6f, 1);
    };
    bar(0, 0, 0.58f, 0.32f, blue, 0.025f);
    bar(-0.3f, 0, 0.035f, 0.22f, white, 0.03f), bar(-0.2f, 0.06f, 0.1f, 0.03f, white, 0.03f);
    for (int i = 0; i < 2; ++i) bar(0.22f, 0.12f - 0.24f * float(i), i ? 0.2f : 0.26f, 0.055f, white, 0.03f);
}

void Roadside::Torii(Scenery& scene, const Landmark& at) const {
    Frame f = route.At(at.at);
    Section& section = scene.At(at.at);
    const glm::vec3 red(0.62f, 0.06f, 0.03f), black(0.03f);
    constexpr float height = 3.9f, half = 1.95f;
    for (float s : {-1.f, 1.f}) {
        Stand(section, f, f.At(half * s, height / 2), 0.14f, height / 2, 0.14f, red);
        Stand(section, f, f.At(half * s, 0.2f), 0.2f, 0.2f, 0.2f, black);
        for (int i = 0; i < 3; ++i) {   // the upper beam rises towards its ends
            float x = half * s * (0.21f + 0.42f * float(i)), lift = 0.06f * float(i * i);
            glm::vec3 slope = f.right * (half * 0.22f) + up * (s * 0.05f * float(i));
            section.Box(f.At(x, height + 0.1f + lift), slope, up * 0.14f, f.forward * 0.2f, red);
            section.Box(f.At(x, height + 0.29f + lift), slope * 1.02f, up * 0.06f, f.forward * 0.27f, black);
        }
        // lanterns light the pillars from within
        glm::vec3 lantern = f.At((half - 0.45f) * s, height - 1.05f);
        Stand(section, f, lantern, 0.11f, 0.19f, 0.11f, glm::vec3(0.2f), glm::vec3(1, 0.62f, 0.28f));
        section.sparks.push_back({lantern, glm::vec3(0.8f, 0.35f, 0.12f), 1.6f, height - 1});
        scene.lamps.push_back({f.At((half - 0.7f) * s, 1.8f, -1.3f), glm::vec3(1, 0.55f, 0.25f) * 1.4f, 3});
    }
    Stand(section, f, f.At(0, height - 0.6f), half + 0.3f, 0.1f, 0.1f, red);
    Stand(section, f, f.At(0, height - 0.25f), 0.2f, 0.28f, 0.08f, black, {0.25f, 0.17f, 0.05f});
}

void Roadside::Gantry(Scenery& scene, const Landmark& at) const {
    Frame f = route.At(at.at);
    Section& section = scene.At(at.at);
    const glm::vec3 green(0.0f, 0.13f, 0.07f), white(0.55f, 0.6f, 0.58f);
    for (float s : {-1.f, 1.f}) Stand(section, f, f.At((edge + 0.5f) * s, 1.9f), 0.06f, 1.9f, 0.06f, steel);
    for (float y : {3.3f, 3.8f}) Stand(section, f, f.At(0, y), edge + 0.55f, 0.04f, 0.04f, steel);
    auto plate = [&](float x, float y, float w, float h, glm::vec3 colour, float front) {
        section.Face(f.At(x - w, y - h, -front), f.At(x + w, y - h, -front), f.At(x + w, y + h, -front),
            f.At(x - w, y + h, -front), -f.forward, colour * 0.4f, colour * 0.7f, 1);
    };
    for (float x : {-0.72f, 0.72f}) {
        plate(x, 3.5f, 0.66f, 0.5f, white, 0.08f), plate(x, 3.5f, 0.63f, 0.47f, green, 0.09f);
        plate(x - 0.15f, 3.68f, 0.3f, 0.1f, white, 0.1f), plate(x - 0.2f, 3.4f, 0.22f, 0.06f, white, 0.1f);
        plate(x + 0.4f, 3.45f, 0.035f, 0.25f, white, 0.1f);
    }
    scene.lamps.push_back({f.At(0, 3, -1), glm::vec3(0.7f, 0.85f, 0.9f), 2});
}

void Roadside::Build(Scenery& scene, const std::vector<Landmark>& landmarks) const {
    constexpr float step = 2;
    float nextLamp[2] = {-40, -40};
    int count = 0;
    Dice dice(5);
    for (float d = -Scenery::before; d + step <= route.Length(); d += step, ++count) {
        const Stretch& stretch = route.StretchAt(d);
        Section& section = scene.At(d);
        Frame a = route.At(d), b = route.At(d + step);
        if (count % 4 == 0) section.sparks.push_back({a.At(0, 0.03f), glm::vec3(1, 0.5f, 0.1f), 0.07f, 0, 1});   // cat's-eyes
        if (stretch.cover == Cover::Tunnel) continue;
        for (int i = 0; i < 2; ++i)   // drops still fall from the trees
            section.sparks.push_back({a.At(dice(1.1f, 3) * (i ? 1.f : -1.f), dice(0.1f, 1.5f), dice(0, step)),
                glm::vec3(0.16f, 0.18f, 0.22f), 0.009f});
        for (int side : {-1, 1}) {
            const Side& kind = side < 0 ? stretch.left : stretch.right;
            if (kind.rail) Rail(section, a, b, side);
            if (kind.kerb) Kerb(section, a, b, side, count % 2);
            if (kind.posts && count % 3 == 0) Post(section, a, side);
            if (a.bend * float(side) < -0.55f && count % 4 == 1) Arrow(section, a, side);
            if (kind.lamps > 0 && d >= nextLamp[side > 0])
                StreetLamp(scene, d, side, stretch.lampColour), nextLamp[side > 0] = d + kind.lamps;
        }
    }
    for (const Landmark& mark : landmarks) {
        if (mark.kind == "machines") Machines(scene, mark);
        else if (mark.kind == "shop") Shop(scene, mark);
        else if (mark.kind == "sign") Sign(scene, mark);
        else if (mark.kind == "torii") Torii(scene, mark);
        else if (mark.kind == "gantry") Gantry(scene, mark);
        else throw std::runtime_error("unknown landmark: " + mark.kind);
    }
}

}
