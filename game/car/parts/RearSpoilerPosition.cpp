/*
 * Puts a wing's place back to its default pose, then lays the wanted position and scale over it,
 * so a former override leaves no trace.
 */
#include "game/car/parts/RearSpoilerPosition.h"

namespace game {

void RearSpoilerPosition::Position::SetPosition(SceneObject& target, const TargetPosition& defaultPosition) const {
    const Ref<SceneObject> parent = target.parent();
    const Vector3 space = parent ? parent->worldScale() : Vector3(1);
    target.position(defaultPosition.position);
    target.scale(defaultPosition.scale);
    if (!m_OverrideTarget) return;
    if (m_OverridePosition) target.worldPosition(m_OverrideTarget->worldPosition());
    // World scale becomes local by division: 2 under a parent of 4 gives 0.5. A parent flat on one
    // axis keeps the default.
    if (m_OverrideScale && space.x * space.y * space.z != 0) target.scale(m_OverrideTarget->worldScale() / space);
}

void RearSpoilerPosition::Position::fields(Fields& f) {
    f("m_OverridePosition", m_OverridePosition)("m_OverrideScale", m_OverrideScale)("m_OverrideTarget", m_OverrideTarget);
}

} // namespace game
