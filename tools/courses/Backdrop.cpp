#include "tools/courses/Backdrop.h"
#include <glm/gtc/noise.hpp>

namespace courses {

/// Degrees to the right of the start direction and above the horizon.
static glm::vec3 Direction(float azimuth, float height) {
    float a = glm::radians(azimuth), h = glm::radians(height);
    return {std::sin(a) * std::cos(h), std::sin(h), std::cos(a) * std::cos(h)};
}

static void Quad(std::vector<Backdrop::Vertex>& to, const Backdrop::Vertex& a, const Backdrop::Vertex& b,
    const Backdrop::Vertex& c, const Backdrop::Vertex& d) {
    to.insert(to.end(), {a, b, c, a, c, d});
}

Backdrop::Backdrop(const Mood& mood) : mood(mood) {
    Dome();
    for (int i = 0; i < mood.stars; ++i) {
        float bright = dice();
        points.push_back({Direction(dice(0, 360), 8 + 75 * dice()),
            glm::vec3(0.8f, 0.87f, 1) * (0.05f + 0.5f * bright * bright * bright), 0, bright > 0.93f ? 2.f : 1.f});
    }
    if (mood.moonSize > 0) Moon();
    if (mood.mountains > 0) Mountains(mood.mountains, 0.82f, 1), Mountains(mood.mountains * 0.66f, 0.62f, 2);
    if (mood.mountains > 0 && !mood.sea) Mountains(mood.mountains * 0.36f, 0.38f, 3);
    if (mood.towers) Towers();
    if (mood.townLights) Town();
}

void Backdrop::Dome() {
    const float heights[] = {-90, -30, -12, -5, -2, 0, 2, 4, 7, 11, 16, 24, 36, 55, 90};
    for (size_t i = 0; i + 1 < std::size(heights); ++i)
        for (int a = 0; a < 360; a += 10) {
            auto at = [&](int azimuth, float h) { return Vertex{Direction(float(azimuth), h), glm::vec3(0), 1}; };
            Quad(solid, at(a, heights[i]), at(a + 10, heights[i]), at(a + 10, heights[i + 1]), at(a, heights[i + 1]));
        }
}

void Backdrop::Mountains(float height, float haze, int seed) {
    constexpr float step = 1.5f;
    auto ridge = [&](float azimuth) {
        glm::vec3 d = Direction(azimuth, 0) + glm::vec3(float(seed) * 9);
        return height * (0.62f + 0.3f * glm::simplex(d * 2.1f) + 0.14f * glm::simplex(d * 6.f) + 0.05f * glm::simplex(d * 19.f));
    };
    const glm::vec3 dark = mood.middle * 0.3f;
    for (float a = 0; a < 360; a += step) {
        auto at = [&](float azimuth, float h, float mist) { return Vertex{Direction(azimuth, h), dark, mist}; };
        float l = ridge(a), r = ridge(a + step);
        // mist fills the valleys
        Quad(solid, at(a, l * 0.35f, haze + (1 - haze) * 0.45f), at(a + step, r * 0.35f, haze + (1 - haze) * 0.45f),
            at(a + step, r, haze), at(a, l, haze));
        Quad(solid, at(a, -0.5f, 1), at(a + step, -0.5f, 1), at(a + step, r * 0.35f, haze + (1 - haze) * 0.45f),
            at(a, l * 0.35f, haze + (1 - haze) * 0.45f));
    }
}

void Backdrop::Streak(float azimuth, float top, float length, float width, glm::vec3 colour) {
    Vertex a{Direction(azimuth - width, top), colour}, b{Direction(azimuth + width, top), colour};
    Vertex c{Direction(azimuth + width, top - length), glm::vec3(0)}, d{Direction(azimuth - width, top - length), glm::vec3(0)};
    Quad(shine, a, b, c, d);
}

void Backdrop::Moon() {
    glm::vec3 middle = Direction(mood.moonAt, mood.moonHeight), right = glm::normalize(glm::cross(glm::vec3(0, 1, 0), middle)),
              up = glm::cross(middle, right), light(0.95f, 0.93f, 0.82f);
    auto ring = [&](float inner, float outer, glm::vec3 a, glm::vec3 b) {
        constexpr int corners = 24;
        for (int i = 0; i < corners; ++i) {
            auto at = [&](int k, float degrees) {
                float t = 6.2831853f * float(k) / corners;
                return middle + (right * std::cos(t) + up * std::sin(t)) * std::tan(glm::radians(degrees));
            };
            Quad(shine, {at(i, inner), a}, {at(i + 1, inner), a}, {at(i + 1, outer), b}, {at(i, outer), b});
        }
    };
    auto rim = [&](int k, float bulge) {   // a waxing crescent, tilted
        float t = 3.1415927f * (float(k) / 16 - 0.5f), x = std::cos(t) * bulge, y = std::sin(t);
        return middle + (right * (x * 0.82f + y * 0.57f) + up * (y * 0.82f - x * 0.57f)) * std::tan(glm::radians(mood.moonSize));
    };
    for (int i = 0; i < 16; ++i)
        Quad(shine, {rim(i, 0.45f), light}, {rim(i + 1, 0.45f), light}, {rim(i + 1, 1), light}, {rim(i, 1), light});
    for (int i = 0; i < 6; ++i) {   // a halo that fades softly
        auto part = [&](int k) { return light * 0.035f * std::pow(1 - float(k) / 6, 4.f); };
        ring(mood.moonSize * float(i), mood.moonSize * float(1 + i), part(i), part(i + 1));
    }
    if (mood.sea)
        for (int i = 0; i < 40; ++i) {   // broken on the waves
            float low = -0.6f - 13 * dice() * dice();
            Streak(mood.moonAt + dice(-1, 1) * (0.6f - low * 0.14f), low, 0.1f - low * 0.02f, 0.5f - low * 0.06f, light * 0.16f);
        }
}

void Backdrop::Towers() {
    for (int i = 0; i < mood.towers; ++i) {
        float spread = dice(-1, 1), at = mood.townAt + spread * std::abs(spread) * mood.townWidth * 0.45f;
        float height = dice(0.8f, 2.2f) + 6 * std::pow(dice(), 2.5f) * (1 - std::abs(spread)), half = dice(0.3f, 0.7f),
              haze = dice(0.25f, 0.65f);
        auto wall = [&](float a, float h) { return Vertex{Direction(a, h), mood.middle * 0.25f, haze}; };
        Quad(solid, wall(at - half, -0.4f), wall(at + half, -0.4f), wall(at + half, height), wall(at - half, height));
        glm::vec3 light = dice() < 0.6f ? glm::vec3(1, 0.72f, 0.4f) : glm::vec3(0.65f, 0.82f, 1);
        for (float h = 0.1f; h < height - 0.1f; h += 0.2f)
            for (float a = -half + 0.07f; a < half; a += 0.16f)
                if (dice() < 0.34f) points.push_back({Direction(at + a, h), light * dice(0.08f, 0.45f), 0, 1});
        if (height > 3.4f) points.push_back({Direction(at, height + 0.08f), {1, 0.05f, 0.03f}, 0, 2});
        if (!mood.sea) continue;
        for (int k = 0; k < 2; ++k)
            Streak(at + dice(-half, half), -0.45f, dice(1, 5), dice(0.05f, 0.16f), light * dice(0.004f, 0.04f));
    }
}

void Backdrop::Town() {
    const glm::vec3 colours[] = {{1, 0.5f, 0.16f}, {1, 0.62f, 0.3f}, {1, 0.85f, 0.65f}, {0.7f, 0.85f, 1}, {1, 0.1f, 0.25f}};
    for (int i = 0; i < mood.townLights; ++i) {
        float bright = std::pow(dice(), 3.f);
        glm::vec3 colour = colours[int(dice(0, 4.2f))] * (0.1f + 0.8f * bright);
        float size = bright > 0.55f ? 2.f : 1.f;
        if (mood.sea) {   // along the far shore
            float at = mood.townAt + (dice() + dice() - 1) * mood.townWidth * 0.6f;
            points.push_back({Direction(at, dice(-0.3f, 0.4f)), colour, 0, size});
            if (bright > 0.7f) Streak(at, -0.5f, dice(1.5f, 9), dice(0.04f, 0.1f), colour * 0.13f);
            continue;
        }
        // seen from above: streets on the valley's floor, `depth` below the eye
        constexpr float depth = 1, block = 0.9f;
        float a = glm::radians((dice() + dice() - 1) * mood.townWidth / 2), far = 7 + 40 * dice() * dice();
        glm::vec2 p(std::sin(a) * far, std::cos(a) * far);
        int street = int(dice(0, 3));
        if (street < 2) p[street] = std::round(p[street] / block) * block, colour = colours[0] * (0.35f + 0.6f * bright);
        if (glm::simplex(p * 0.12f) < -0.25f) continue;   // fields and the river
        points.push_back(
            {Direction(mood.townAt + glm::degrees(std::atan2(p.x, p.y)), -glm::degrees(std::atan(depth / glm::length(p)))),
                colour * (0.5f + 0.5f * std::min(1.f, 14 / far)), 0, size});
    }
}

}
