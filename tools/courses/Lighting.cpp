/*
 * Computes the fixed light on a surface point from sky, moon and lamps. The constructor turns the
 * mood into ambient light and a moon; Near picks the lamps for a box, and At adds up those it is
 * given. The lamp list is only referenced and Near returns pointers into it, so it must outlive
 * both and not change meanwhile.
 */
#include "tools/courses/Lighting.h"

namespace courses {

static constexpr float farthest = 3.2f;                       // a lamp's light ends at so many times its reach

Lighting::Lighting(const Mood& mood, const std::vector<Lamp>& lamps) : lamps(lamps) {
    ambient = mood.zenith * 0.6f + mood.middle * 0.9f + mood.horizon * 0.3f + mood.glow * 0.06f + vec3(0.012f, 0.015f, 0.022f);
    float a = glm::radians(mood.moonAt), h = glm::radians(std::max(mood.moonHeight, 25.f));
    moon = {std::sin(a) * std::cos(h), std::sin(h), std::cos(a) * std::cos(h)};
    moonlight = vec3(0.16f, 0.23f, 0.38f) * (mood.moonSize > 0 ? 1.f : 0.45f);   // else the stars
}

std::vector<const Lamp*> Lighting::Near(vec3 low, vec3 high) const {
    std::vector<const Lamp*> near;
    for (const Lamp& lamp : lamps)
        if (glm::distance(lamp.position, glm::clamp(lamp.position, low, high)) < lamp.reach * farthest) near.push_back(&lamp);
    return near;
}

vec3 Lighting::At(vec3 position, vec3 normal, float open, const std::vector<const Lamp*>& near) const {
    vec3 light = (ambient * (0.6f + 0.4f * normal.y) + moonlight * std::max(glm::dot(normal, moon), 0.f)) * open;
    for (const Lamp* lamp : near) {
        vec3 way = lamp->position - position;
        float far = glm::length(way), part = far / lamp->reach;
        if (part > farthest) continue;
        way /= std::max(far, 0.01f);
        float cone = glm::mix(0.2f, 1.f, glm::smoothstep(-0.25f, 0.45f, way.y)),
              facing = std::max(glm::dot(normal, way) * 0.85f + 0.15f, 0.f);
        // Falls smoothly to 0 at 3.2 reaches, so the cut-off leaves no edge. At one reach it is
        // 0.6875, and squared over 1.3 that gives 0.36 of the colour.
        float end = 1 - part / farthest;
        light += lamp->colour * cone * facing * end * end / (0.3f + part * part);
    }
    return light;
}

} // namespace courses
