#include "tools/courses/Backdrop.h"
#include <glm/gtc/noise.hpp>

namespace courses {

using Corner = Backdrop::Corner;

/// Degrees to the right of the start direction and above the horizon.
static vec3 Direction(float azimuth, float height) {
    const float a = glm::radians(azimuth), h = glm::radians(height);
    return {std::sin(a) * std::cos(h), std::sin(h), std::cos(a) * std::cos(h)};
}

static void AddQuad(std::vector<Corner>& to, const Corner& a, const Corner& b, const Corner& c, const Corner& d) {
    to.insert(to.end(), {a, b, c, a, c, d});
}

Backdrop::Backdrop(const Mood& mood) : m_Mood(mood) {
    AddDome();
    for (int i = 0; i < mood.stars; ++i) {
        const float bright = m_Dice();
        points.push_back({Direction(m_Dice(0, 360), 8 + 75 * m_Dice()), vec3(0.8f, 0.87f, 1) * (0.07f + 0.6f * bright * bright * bright), 0,
                          bright > 0.88f ? 2.f : 1.f});
    }
    if (mood.stars >= 1000) AddMilkyWay();
    if (mood.moonSize > 0) AddMoon();
    AddClouds();
    if (mood.peakHeight > 0) AddPeak();
    if (mood.mountains > 0) AddMountains(mood.mountains, 0.82f, 1), AddMountains(mood.mountains * 0.66f, 0.62f, 2);
    if (mood.mountains > 0 && mood.below != Mood::Below::Sea) AddMountains(mood.mountains * 0.36f, 0.38f, 3);
    if (mood.towers) AddTowers();
    if (mood.townLights) AddTown();
}

void Backdrop::AddDome() {
    constexpr float heights[] = {-90, -30, -12, -5, -2, 0, 2, 4, 7, 11, 16, 24, 36, 55, 90};
    for (size_t i = 0; i + 1 < std::size(heights); ++i)
        for (int a = 0; a < 360; a += 10) {
            const auto at = [&](int azimuth, float h) { return Corner{Direction(float(azimuth), h), vec3(0), 1}; };
            AddQuad(solid, at(a, heights[i]), at(a + 10, heights[i]), at(a + 10, heights[i + 1]), at(a, heights[i + 1]));
        }
}

/// A band of light from one horizon to the other, dense with stars.
void Backdrop::AddMilkyWay() {
    const vec3 axis = Direction(62, 38), from = glm::normalize(glm::cross(axis, up)), over = glm::cross(axis, from);
    constexpr int steps = 60;
    const auto place = [&](float turn, float aside) { return from * std::cos(turn) + over * std::sin(turn) + axis * aside; };
    const auto light = [&](int k, float aside) {
        const float turn = 6.2831853f * float(k % steps) / steps,
                    cloud = 0.62f + 0.5f * glm::simplex(vec2(std::cos(turn), std::sin(turn)) * 3.5f + aside * 9);
        return vec3(0.55f, 0.6f, 0.95f) * (0.03f * std::max(cloud, 0.1f));
    };
    for (int i = 0; i < steps; ++i)
        for (int row = -3; row < 3; ++row) {
            const auto corner = [&](int k, int r) {
                const float aside = float(r) * 0.075f;
                return Corner{place(6.2831853f * float(k) / steps, aside),
                              r == -3 || r == 3 ? vec3(0) : light(k, aside) * (1 - std::abs(float(r)) / 3.4f)};
            };
            if (corner(i, row).direction.y > 0)
                AddQuad(shine, corner(i, row), corner(i + 1, row), corner(i + 1, row + 1), corner(i, row + 1));
        }
    for (int i = 0; i < 900; ++i) {
        const vec3 way = glm::normalize(place(m_Dice(0, 6.2831853f), (m_Dice() + m_Dice() - 1) * 0.2f));
        if (way.y > 0.1f) points.push_back({way, vec3(0.85f, 0.88f, 1) * m_Dice(0.05f, 0.4f), 0, 1});
    }
}

/// A long soft bank of several layers of vapour.
void Backdrop::AddCloud(float at, float height, float wide, float high, vec3 light) {
    for (int part = 0; part < 7; ++part) {
        const float x = at + wide * m_Dice(-0.7f, 0.7f), y = height + high * m_Dice(-0.6f, 0.6f), w = wide * m_Dice(0.35f, 0.8f),
                    h = high * m_Dice(0.5f, 1.1f);
        constexpr int points = 12;
        for (int k = 0; k < points; ++k) {
            const auto rim = [&](int j, float reach) {
                return Direction(x + std::cos(6.2831853f * float(j) / points) * w * reach,
                                 y + std::sin(6.2831853f * float(j) / points) * h * reach);
            };
            const Corner middle{Direction(x, y), light}, a{rim(k, 0.5f), light * 0.55f}, b{rim(k + 1, 0.5f), light * 0.55f};
            shine.insert(shine.end(), {middle, a, b}), AddQuad(shine, a, b, {rim(k + 1, 1), vec3(0)}, {rim(k, 1), vec3(0)});
        }
    }
}

void Backdrop::AddClouds() {
    for (int i = 0; i < m_Mood.clouds; ++i) {                 // lit by what glows below them
        const float height = m_Dice(4, 26), at = m_Dice(0, 360), wide = m_Dice(12, 30), high = wide * m_Dice(0.07f, 0.13f);
        const float towards = std::cos(glm::radians(at - m_Mood.glowAt)) * 0.5f + 0.5f;
        const vec3 glow = m_Mood.glow * (0.5f * towards * towards * towards * std::max(0.f, 1 - height / 40));
        AddCloud(at, height, wide, high, ((m_Mood.middle + m_Mood.horizon) * 0.35f + glow) * 0.08f);
    }
    if (m_Mood.below != Mood::Below::Clouds) return;
    for (int i = 0; i < 70; ++i) {
        const float low = m_Dice(0.6f, 13), wide = 3 + low * 1.6f;
        AddCloud(m_Dice(0, 360), -low, wide, 0.25f + low * 0.14f, (m_Mood.horizon + m_Mood.middle * 0.5f) * m_Dice(0.02f, 0.07f));
    }
}

void Backdrop::AddMountains(float height, float haze, int seed) {
    constexpr float step = 1.5f;
    const auto ridge = [&](float azimuth) {
        const vec3 d = Direction(azimuth, 0) + vec3(float(seed) * 9);
        return height * (0.62f + 0.3f * glm::simplex(d * 2.1f) + 0.14f * glm::simplex(d * 6.f) + 0.05f * glm::simplex(d * 19.f));
    };
    const vec3 dark = m_Mood.middle * 0.3f;
    for (float a = 0; a < 360; a += step) {
        const auto at = [&](float azimuth, float h, float mist) { return Corner{Direction(azimuth, h), dark, mist}; };
        const float l = ridge(a), r = ridge(a + step), misty = haze + (1 - haze) * 0.45f;
        AddQuad(solid, at(a, l * 0.35f, misty), at(a + step, r * 0.35f, misty), at(a + step, r, haze), at(a, l, haze));
        AddQuad(solid, at(a, -0.5f, 1), at(a + step, -0.5f, 1), at(a + step, r * 0.35f, misty),
                at(a, l * 0.35f, misty));                     // mist fills the valleys
    }
}

/// A volcano with snow on its shoulders.
void Backdrop::AddPeak() {
    constexpr int steps = 24;
    const float high = m_Mood.peakHeight, wide = high * 2.3f;
    const vec3 rock = m_Mood.middle * 0.5f, snow = m_Mood.horizon * 1.1f + vec3(0.11f, 0.13f, 0.19f);
    const auto outline = [&](float t) { return high * std::min(std::pow(1 - std::abs(t), 1.7f) * 1.08f, 1 + 0.015f * std::sin(t * 60)); };
    for (int i = 0; i < steps; ++i) {
        const float l = 2 * float(i) / steps - 1, r = 2 * float(i + 1) / steps - 1;
        const auto at = [&](float t, float part, vec3 colour, float haze) {
            return Corner{Direction(m_Mood.peakAt + t * wide, outline(t) * part), colour, haze};
        };
        const auto snowline = [&](float t, int k) {           // it reaches down in the gullies
            return std::min(1.f, high * (0.6f + 0.13f * glm::simplex(vec2(float(k) * 0.83f, 4.f))) / std::max(outline(t), 0.01f));
        };
        const float a = snowline(l, i), b = snowline(r, i + 1);
        AddQuad(solid, at(l, 0, rock, 1), at(r, 0, rock, 1), at(r, b, rock, 0.55f), at(l, a, rock, 0.55f));
        AddQuad(solid, at(l, a, snow, 0.35f), at(r, b, snow, 0.35f), at(r, 1, snow, 0.2f), at(l, 1, snow, 0.2f));
    }
}

void Backdrop::AddStreak(float azimuth, float top, float length, float width, vec3 colour) {
    const Corner a{Direction(azimuth - width, top), colour}, b{Direction(azimuth + width, top), colour};
    AddQuad(shine, a, b, {Direction(azimuth + width, top - length), vec3(0)}, {Direction(azimuth - width, top - length), vec3(0)});
}

void Backdrop::AddMoon() {
    const vec3 middle = Direction(m_Mood.moonAt, m_Mood.moonHeight), right = glm::normalize(glm::cross(up, middle)),
               above = glm::cross(middle, right);
    const float isLow = glm::smoothstep(26.f, 6.f, m_Mood.moonHeight);      // seen through more air
    const vec3 light = glm::mix(vec3(0.95f, 0.93f, 0.82f), vec3(0.82f, 0.50f, 0.27f), isLow * 0.8f);
    const auto place = [&](float x, float y, float degrees) { return middle + (right * x + above * y) * std::tan(glm::radians(degrees)); };
    constexpr int corners = 28;                               // of the disc and its halo: they meet without a gap
    const auto addRing = [&](float inner, float outer, vec3 a, vec3 b) {
        for (int i = 0; i < corners; ++i) {
            const auto at = [&](int k, float degrees) {
                return place(std::cos(6.2831853f * float(k) / corners), std::sin(6.2831853f * float(k) / corners), degrees);
            };
            AddQuad(shine, {at(i, inner), a}, {at(i + 1, inner), a}, {at(i + 1, outer), b}, {at(i, outer), b});
        }
    };
    constexpr float large = 2.5f;                             // degrees; from here on it is full
    if (m_Mood.moonSize < large) {
        const auto rim = [&](int k, float bulge) {            // a waxing crescent, tilted
            const float t = 3.1415927f * (float(k) / 16 - 0.5f), x = std::cos(t) * bulge, y = std::sin(t);
            return place(x * 0.82f + y * 0.57f, y * 0.82f - x * 0.57f, m_Mood.moonSize);
        };
        for (int i = 0; i < 16; ++i)
            AddQuad(shine, {rim(i, 0.45f), light}, {rim(i + 1, 0.45f), light}, {rim(i + 1, 1), light}, {rim(i, 1), light});
    } else {
        constexpr int rings = 7;                              // with its dark plains
        const auto at = [&](int k, int ring) {
            const float a = 6.2831853f * float(k % corners) / corners, part = float(ring) / rings, x = std::cos(a) * part,
                        y = std::sin(a) * part;
            const float plains = glm::smoothstep(-0.1f, 0.55f, glm::simplex(vec2(x * 1.5f + 3, y * 1.5f)));
            // As bright as its halo, else a rim stands out.
            return Corner{place(x, y, m_Mood.moonSize), light * (0.98f - 0.2f * plains)};
        };
        for (int ring = 0; ring < rings; ++ring)
            for (int k = 0; k < corners; ++k) AddQuad(solid, at(k, ring), at(k + 1, ring), at(k + 1, ring + 1), at(k, ring + 1));
        addRing(m_Mood.moonSize, m_Mood.moonSize * 1.04f, light * 0.3f, vec3(0));
    }
    const float halo = std::min(m_Mood.moonSize, 3.f);
    for (int i = 0; i < 6; ++i) {                             // it fades softly
        const auto part = [&](int k) { return light * 0.035f * std::pow(1 - float(k) / 6, 4.f); };
        addRing((m_Mood.moonSize < large ? 0 : m_Mood.moonSize) + halo * float(i),
                (m_Mood.moonSize < large ? 0 : m_Mood.moonSize) + halo * float(1 + i), part(i), part(i + 1));
    }
    if (isSea())
        for (int i = 0; i < 40; ++i) {                        // broken on the waves
            const float low = -0.6f - 13 * m_Dice() * m_Dice();
            AddStreak(m_Mood.moonAt + m_Dice(-1, 1) * (0.6f - low * 0.14f), low, 0.1f - low * 0.02f, 0.5f - low * 0.06f, light * 0.16f);
        }
}

void Backdrop::AddTowers() {
    for (int i = 0; i < m_Mood.towers; ++i) {
        const float spread = m_Dice(-1, 1), at = m_Mood.townAt + spread * std::abs(spread) * m_Mood.townWidth * 0.45f;
        const float height = m_Dice(0.8f, 2.2f) + 6 * std::pow(m_Dice(), 2.5f) * (1 - std::abs(spread)), half = m_Dice(0.3f, 0.7f),
                    haze = m_Dice(0.25f, 0.65f);
        const auto wall = [&](float a, float h) { return Corner{Direction(a, h), m_Mood.middle * 0.25f, haze}; };
        AddQuad(solid, wall(at - half, -0.4f), wall(at + half, -0.4f), wall(at + half, height), wall(at - half, height));
        const vec3 light = m_Dice() < 0.6f ? vec3(1, 0.72f, 0.4f) : vec3(0.65f, 0.82f, 1);
        for (float h = 0.1f; h < height - 0.1f; h += 0.24f)
            for (float a = -half + 0.07f; a < half; a += 0.19f)
                if (m_Dice() < 0.34f) points.push_back({Direction(at + a, h), light * m_Dice(0.08f, 0.45f), 0, 1});
        if (height > 3.4f) points.push_back({Direction(at, height + 0.08f), {1, 0.05f, 0.03f}, 0, 2});
        if (!isSea()) continue;
        for (int k = 0; k < 2; ++k)
            AddStreak(at + m_Dice(-half, half), -0.45f, m_Dice(1, 5), m_Dice(0.05f, 0.16f), light * m_Dice(0.004f, 0.04f));
    }
}

void Backdrop::AddTown() {
    const vec3 colours[] = {{1, 0.5f, 0.16f}, {1, 0.62f, 0.3f}, {1, 0.85f, 0.65f}, {0.7f, 0.85f, 1}, {1, 0.1f, 0.25f}};
    for (int i = 0; i < m_Mood.townLights; ++i) {
        const float bright = std::pow(m_Dice(), 3.f), size = bright > 0.55f ? 2.f : 1.f;
        vec3 colour = colours[int(m_Dice(0, 4.2f))] * (0.1f + 0.8f * bright);
        if (isSea()) {                                        // along the far shore
            const float at = m_Mood.townAt + (m_Dice() + m_Dice() - 1) * m_Mood.townWidth * 0.6f;
            points.push_back({Direction(at, m_Dice(-0.3f, 0.4f)), colour, 0, size});
            if (bright > 0.7f) AddStreak(at, -0.5f, m_Dice(1.5f, 9), m_Dice(0.04f, 0.1f), colour * 0.13f);
            continue;
        }
        // Seen from above: streets on the valley's floor, `depth` below the eye.
        constexpr float depth = 1, block = 0.9f;
        const float a = glm::radians((m_Dice() + m_Dice() - 1) * m_Mood.townWidth / 2), far = 7 + 40 * m_Dice() * m_Dice();
        vec2 p(std::sin(a) * far, std::cos(a) * far);
        const int street = int(m_Dice(0, 3));
        if (street < 2) p[street] = std::round(p[street] / block) * block, colour = colours[0] * (0.35f + 0.6f * bright);
        if (glm::simplex(p * 0.12f) < -0.25f) continue;       // fields and the river
        points.push_back({Direction(m_Mood.townAt + glm::degrees(std::atan2(p.x, p.y)), -glm::degrees(std::atan(depth / glm::length(p)))),
                          colour * (0.5f + 0.5f * std::min(1.f, 14 / far)), 0, size});
    }
}

} // namespace courses
