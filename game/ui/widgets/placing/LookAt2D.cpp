/*
 * Turns its object towards a target in each late update until it switches itself off.
 */
#include "game/ui/widgets/placing/LookAt2D.h"
#include "engine/values/Numbers.h"
#include <cmath>

namespace game {

void LookAt2D::LookAt(SceneObject& object, Vector3 target) {
    const Vector3 way = target - object.worldPosition();
    // atan2 counts from the right, the upper side stands at 90: a target straight above gives 90 -
    // 90 = 0.
    object.worldRotation(AngleAxis(std::atan2(way.y, way.x) * ToDegrees - 90, Forward));
}

void LookAt2D::OnLateUpdate() {
    if (m_LookTarget) LookAt(object(), m_LookTarget->worldPosition());
    if (m_AutoDisable) enabled(false);
}

void LookAt2D::fields(Fields& f) {
    Component::fields(f);
    f("m_LookTarget", m_LookTarget)("m_AutoDisable", m_AutoDisable);
}

} // namespace game
