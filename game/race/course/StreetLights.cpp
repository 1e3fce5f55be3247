#include "game/race/course/StreetLights.h"
#include "engine/picture/cameras/Camera.h"
#include "game/race/course/CourseScenery.h"

namespace game {

void StreetLights::Lamp::fields(Fields& f) { f("place", place)("colour", colour)("reach", reach); }

void StreetLights::fields(Fields& f) {
    Component::fields(f);
    f("lamps", m_Lamps)("lights", m_Lights)("rim", m_Rim)("rimWay", m_RimWay)("strength", m_Strength);
}

void StreetLights::OnLateUpdate() {
    const auto scenery = CourseScenery::instance();
    const Ref<SceneObject> car = scenery ? scenery->followed(0) : nullptr;
    const Ref<Camera> camera = car ? nullptr : MainCamera();
    if (!car && !camera) return;
    const SceneObject& watched = car ? *car : camera->object();
    const Vector3 place = watched.worldPosition();
    if (m_Rim) m_Rim->object().forward(watched.worldRotation() * m_RimWay);

    static std::vector<std::pair<float, const Lamp*>> nearest;
    nearest.clear();
    for (const Lamp& lamp : m_Lamps) nearest.emplace_back(glm::distance(lamp.place, place) / lamp.reach, &lamp);
    const size_t count = std::min(m_Lights.size() + 1, nearest.size());
    std::partial_sort(nearest.begin(), nearest.begin() + ptrdiff_t(count), nearest.end());
    for (size_t i = 0; i < m_Lights.size(); ++i) {
        const Ref<Light>& light = m_Lights[i];
        light->intensity = 0;
        if (i + 1 >= count) continue;
        const auto& [far, lamp] = nearest[i];
        const float share = far / nearest[count - 1].first;   // dark before the next lamp takes the light over
        light->object().worldPosition(lamp->place);
        light->colour = lamp->colour;
        light->range = lamp->reach * 2.6f;
        light->intensity = m_Strength * (1 - share * share * share * share);
    }
}

} // namespace game
