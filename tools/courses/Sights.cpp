#include "tools/courses/Landmarks.h"

namespace courses {

/// Light in the air: two flat fans that cross, so that it has a body from every side. It turns with the lamp.
static void AddBeam(const Spot& s, vec3 lamp, float way, float length, float wide, vec3 colour, float turn) {
    const vec3 from = s.At(lamp.x, lamp.y, lamp.z), along(std::sin(way), -0.015f, std::cos(way)), side(along.z, 0, -along.x);
    for (const vec3& across : {side, up})
        for (const float edge : {-1.f, 1.f}) {
            const vec3 tip = from + along * length;
            for (const auto& [place, light] : {std::pair(from, colour), {tip, vec3(0)}, {tip + across * wide * edge, vec3(0)}})
                s.section().rays.push_back({place, light, {from.x, from.z}, turn});
            for (const auto& [place, light] :
                 {std::pair(from, colour), {tip + across * wide * edge, vec3(0)}, {from + across * 0.25f * edge, vec3(0)}})
                s.section().rays.push_back({place, light, {from.x, from.z}, turn});
        }
}

static void Lighthouse(const Spot& s, Dice&) {
    const float x = 7, y = s.Ground(x);
    constexpr float high = 10.5f;
    s.section().Tube(s.At(x, y - 1), s.At(x, y + high), 1.15f, 0.75f, 12, vec3(0.55f));
    s.section().Tube(s.At(x, y + high), s.At(x, y + high + 0.2f), 1.1f, 1.1f, 12, vec3(0.3f));
    s.section().Tube(s.At(x, y + high + 0.2f), s.At(x, y + high + 1.2f), 0.55f, 0.55f, 8, vec3(0.2f), vec3(1, 0.95f, 0.8f));
    s.section().Tube(s.At(x, y + high + 1.2f), s.At(x, y + high + 1.8f), 0.75f, 0.03f, 8, vec3(0.35f, 0.05f, 0.04f));
    s.Box({x, y + 0.8f, 3}, {1.3f, 0.8f, 1.7f}, vec3(0.45f)),
        s.Front({x - 1.32f, y + 0.8f, 3}, 1.1f, 0.22f, vec3(0), vec3(0.9f, 0.6f, 0.3f));
    const vec3 lamp{x, y + high + 0.7f, 0};
    s.Shine(lamp, vec3(1, 0.95f, 0.82f), 5.5f);
    for (const float way : {0.f, 3.1416f}) AddBeam(s, lamp, way, 75, 5, vec3(0.36f, 0.34f, 0.28f), 0.11f);
    s.Light({x - 2, y + 2, -1}, vec3(1, 0.9f, 0.75f), 4);
}

/// A ferris wheel whose lights run around it.
static void Wheel(const Spot& s, Dice&) {
    const float x = 22, radius = 14, y = s.Ground(x) + radius + 2;
    constexpr int arms = 20;
    const vec3 hub = s.At(x, y);
    const vec3 colours[] = {{1, 0.1f, 0.42f}, {1, 0.5f, 0.12f}, {0.15f, 0.85f, 1}, {0.6f, 0.25f, 1}};
    const auto rim = [&](float turn, float part) {
        return vec3(x + std::cos(turn) * radius * part, y + std::sin(turn) * radius * part, 0);
    };
    for (int i = 0; i < arms; ++i) {
        const float a = 6.2831853f * float(i) / arms, b = 6.2831853f * float(i + 1) / arms;
        const vec3 colour = colours[i % 4], tip = rim(a, 1), next = rim(b, 1);
        s.section().Tube(hub, s.At(tip.x, tip.y), 0.09f, 0.05f, 3, vec3(0.3f), colour * 0.16f);
        s.section().Tube(s.At(tip.x, tip.y), s.At(next.x, next.y), 0.12f, 0.12f, 3, vec3(0.3f), colour * 0.5f);
        s.Box({tip.x, tip.y - 0.75f, 0}, {0.42f, 0.5f, 0.42f}, vec3(0.25f), colour * 0.22f);
        for (int k = 1; k <= 5; ++k)
            s.Blink(rim(a, float(k) / 5), colour * (0.35f + 0.11f * float(k)), 0.9f + 0.16f * float(k), 0.5f,
                    float(i) / arms * 3 + float(k) * 0.12f, 0.75f);
    }
    for (const float side : {-1.f, 1.f})
        s.Beam({x, y, 0}, {x + 8 * side, s.Ground(x) - 1, 0}, 0.35f, vec3(0.5f), vec3(0.03f, 0.02f, 0.05f));
    s.Shine({x, y, -0.5f}, vec3(1, 0.75f, 0.85f), 4.5f);
    s.Light({8, 3, 0}, vec3(1, 0.3f, 0.6f) * 1.8f, 7);
}

static void Turbine(const Spot& s, Dice& dice) {
    const float x = dice(9, 20), y = s.Ground(x) - 0.5f, high = dice(13, 17), turn = dice(0, 2);
    s.section().Tube(s.At(x, y), s.At(x, y + high), 0.38f, 0.2f, 8, vec3(0.55f));
    s.Box({x, y + high + 0.15f, 0.2f}, {0.25f, 0.25f, 0.7f}, vec3(0.5f));
    const vec3 hub = s.At(x, y + high + 0.15f, -0.6f);
    for (int i = 0; i < 3; ++i) {
        const float a = turn + 2.0944f * float(i);
        const vec3 way = s.frame().right * std::cos(a) + up * std::sin(a), across = s.frame().right * -std::sin(a) + up * std::cos(a);
        for (const vec3& towards : {s.back(), s.ahead()})
            s.section().Face(hub - across * 0.1f, hub + way * 2.f - across * 0.36f, hub + way * 7.5f, hub + across * 0.1f, towards,
                             vec3(0.6f));
    }
    s.Blink({x, y + high + 0.6f, 0}, redLight, 1.4f, 0.35f, dice(), 0.9f);
}

static void Observatory(const Spot& s, Dice&) {
    const float x = 8, y = s.Ground(x);
    constexpr float radius = 2.9f;
    s.section().Tube(s.At(x, y - 1.5f), s.At(x, y + 2.2f), radius, radius, 14, vec3(0.45f));
    float low = 2.2f, wide = radius;
    for (int i = 1; i <= 5; ++i) {
        const float a = 1.5707963f * float(i) / 5, high = 2.2f + radius * std::sin(a), narrow = std::max(radius * std::cos(a), 0.02f);
        s.section().Tube(s.At(x, y + low), s.At(x, y + high), wide, narrow, 14, vec3(0.55f, 0.57f, 0.6f));
        low = high, wide = narrow;
    }
    const vec3 slit = s.At(x - radius * 0.75f, y + 3.6f, -radius * 0.75f);
    const vec3 side = glm::normalize(s.ahead() - s.out()) * 0.35f;
    s.section().Face(slit - side - up * 1.1f, slit + side - up * 1.1f, slit + side + up * 0.9f, slit - side + up * 0.9f, s.back() - s.out(),
                     vec3(0), vec3(0.9f, 0.45f, 0.2f));
    s.Shine({x - radius * 0.8f, y + 3.6f, -radius * 0.8f}, vec3(0.9f, 0.4f, 0.15f), 2.6f);
    for (int i = 0; i < 5; ++i) s.Front({x - radius - 0.01f, y + 1, -1 + 0.5f * float(i)}, 0.12f, 0.3f, vec3(0), vec3(0.9f, 0.6f, 0.3f));
    s.Light({x - 4, y + 1.5f, -1}, vec3(1, 0.62f, 0.3f), 4);
}

/// Water that froze as it fell.
static void Icefall(const Spot& s, Dice& dice) {
    for (int i = 0; i < 16; ++i) {
        const float z = -3.6f + 0.48f * float(i), long_ = dice(1.4f, 4), top = 4.3f + dice(-0.3f, 0.4f), x = 0.75f + dice(0, 0.35f);
        s.section().Tube(s.At(x + 0.15f, top, z), s.At(x, top - long_, z + dice(-0.1f, 0.1f)), dice(0.16f, 0.34f), 0.02f, 5,
                         vec3(0.4f, 0.58f, 0.68f), vec3(0.008f, 0.03f, 0.045f));
    }
    s.ShineWet({0.5f, 1.2f, 0}, vec3(0.1f, 0.35f, 0.5f), 2.2f), s.Light({0.1f, 1.6f, 0}, vec3(0.35f, 0.8f, 1) * 1.6f, 4);
}

static void Boats(const Spot& s, Dice& dice) {
    for (int i = 0; i < 4; ++i) {
        const float x = dice(26, 46), z = dice(-14, 14), y = -s.frame().position.y - 5.5f;
        for (int k = 0; k < 5; ++k) s.Shine({x + 0.5f * float(k), y + 1.5f, z}, vec3(0.75f, 1, 0.85f), 0.9f);
        s.Box({x + 1, y + 0.3f, z}, {1.5f, 0.35f, 0.5f}, vec3(0.3f));
    }
}

const Makers& Landmarks::Sights() {
    static const Makers makers{{"lighthouse", Lighthouse},   {"wheel", Wheel},     {"turbine", Turbine},
                               {"observatory", Observatory}, {"icefall", Icefall}, {"boats", Boats}};
    return makers;
}

} // namespace courses
