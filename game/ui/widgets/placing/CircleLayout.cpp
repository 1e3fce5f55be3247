/*
 * Spreads children over an arc by turning an upward vector about the z axis, and lets a second
 * component copy the layout's angle to another object. The setters only store values;
 * UpdatePositions() makes them visible.
 */
#include "game/ui/widgets/placing/CircleLayout.h"
#include "engine/values/Numbers.h"
#include <cmath>

namespace game {

// Keeps the sign: 370 becomes 10, and -370 becomes -10.
void CircleLayout::degree(float degree) { _degree = std::fmod(degree, 360.f); }

void CircleLayout::normalizedDegree(float part) { _degree = Clamp01(part) * 360; }

void CircleLayout::UpdatePositions() {
    if (!isActive()) return;
    auto placed = object().children();
    if (_ignoreDeactive) std::erase_if(placed, [](const auto& child) { return !child->activeSelf(); });
    // Divides by the count, so the arc's end stays free and a full circle doesn't put two children
    // on one spot: 4 children on 360 stand at 0, 90, 180 and 270.
    const float interval = placed.empty() ? 0 : m_Range / float(placed.size());
    for (size_t i = 0; i < placed.size(); ++i) {
        const float angle = interval * float(i) + _degree;
        placed[i]->position(AngleAxis(angle, Forward) * Vector3(0, _distance, 0) + Vector3(0, 0, placed[i]->position().z));
    }
}

void CircleLayout::fields(Fields& f) {
    Component::fields(f);
    f("_distance", _distance)("_degree", _degree)("m_Range", m_Range)("_ignoreDeactive", _ignoreDeactive);
}

void CircleLayoutToRotation::OnLateUpdate() {
    const auto layout = Get<CircleLayout>();
    if (!target || !layout) return;
    const Vector3 angles = target->angles();
    if (angles.z != layout->degree()) target->angles({angles.x, angles.y, layout->degree()});
}

void CircleLayoutToRotation::fields(Fields& f) {
    Component::fields(f);
    f("target", target);
}

} // namespace game
