#include "game/race/course/StreetLights.h"
#include "engine/picture/cameras/Camera.h"
#include "game/race/course/CourseScenery.h"

namespace game {

void StreetLights::Lamp::fields(Fields& f) { f("place", place)("colour", colour)("reach", reach)("isInside", isInside); }

void StreetLights::fields(Fields& f) {
    Component::fields(f);
    f("lamps", m_Lamps)("lights", m_Lights)("rim", m_Rim)("rimWay", m_RimWay)("skyColour", m_SkyColour)("strength", m_Strength);
}

Colour StreetLights::LightUp(Vector3 car) {
    constexpr size_t most = 2;
    static std::vector<std::pair<float, const Lamp*>> nearest;
    nearest.clear();
    for (const Lamp& lamp : m_Lamps) nearest.emplace_back(glm::distance(lamp.place, car) / lamp.reach, &lamp);
    const size_t count = std::min(most + 1, nearest.size());
    std::partial_sort(nearest.begin(), nearest.begin() + ptrdiff_t(count), nearest.end());
    Colour around = m_SkyColour;
    float all = 0;
    for (size_t i = 0; i + 1 < count; ++i) {
        const auto& [far, lamp] = nearest[i];
        const float share = far / nearest[count - 1].first;
        const float bright = 1 - share * share * share * share;                                // dark before the next lamp takes over
        if (all += bright; bright > 0) around = Lerp(around, lamp->isInside ? lamp->colour : m_SkyColour, bright / all);
        const auto known = std::ranges::find(m_Burning, lamp, &Burning::lamp);
        if (known == m_Burning.end()) m_Burning.push_back({lamp, bright});
        else known->bright = std::max(known->bright, bright);
    }
    return around;
}

void StreetLights::OnLateUpdate() {
    const auto scenery = CourseScenery::instance();
    const Ref<SceneObject> car = scenery ? scenery->followed(0) : nullptr, rival = scenery ? scenery->followed(1) : nullptr;
    const Ref<Camera> camera = car ? nullptr : MainCamera();
    if (!car && !camera) return;
    const SceneObject& watched = car ? *car : camera->object();
    m_Burning.clear();
    const Colour around = LightUp(watched.worldPosition());
    if (m_Rim) {
        m_Rim->object().forward(watched.worldRotation() * m_RimWay);
        m_Rim->colour = around;
    }
    if (rival && rival->isActive()) LightUp(rival->worldPosition());
    for (size_t i = 0; i < m_Lights.size(); ++i) {
        const Ref<Light>& light = m_Lights[i];
        light->intensity = 0;
        if (i >= m_Burning.size()) continue;
        const auto& [lamp, bright] = m_Burning[i];
        light->object().worldPosition(lamp->place);
        light->colour = lamp->colour;
        light->range = lamp->reach * 2.6f;
        light->intensity = m_Strength * bright;
    }
}

} // namespace game
