/*
 * Gives the world scale of a mount with its height multiplied by a ratio of its own: a scale of 2,
 * 2, 2 with a ratio of 0.5 reads as 2, 1, 2. Objects without the component keep their plain scale.
 */
#include "game/car/parts/ScalableTransform.h"

namespace game {

Vector3 ScalableTransform::GetLossyScale() const { return object().worldScale() * Vector3(1, m_Scale, 1); }

Vector3 ScalableTransform::GetLossyScale(const SceneObject& object) {
    const auto own = object.Get<ScalableTransform>();
    return own ? own->GetLossyScale() : object.worldScale();
}

float ScalableTransform::GetHeightRatio(const SceneObject& object) {
    const auto own = object.Get<ScalableTransform>();
    return own ? own->heightRatio() : 1;
}

void ScalableTransform::fields(Fields& f) {
    Component::fields(f);
    f("m_Scale", m_Scale);
}

} // namespace game
