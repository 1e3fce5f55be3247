/*
 * Moves a rectangle by the smallest shift that brings it inside a window, comparing world corners
 * after other movement is done.
 */
#include "game/ui/widgets/placing/FitPositionInViewport.h"
#include "engine/interface/canvas/Area.h"

namespace game {

void FitPositionInViewport::KeepStart() { startPosition = object().position(); }

void FitPositionInViewport::isFixedStartPosition(bool fixed) {
    // Only the change to fixed stores the place; a repeated call would otherwise store an already
    // shifted one.
    if (fixed && !m_IsFixedStartPosition) KeepStart();
    m_IsFixedStartPosition = fixed;
}

void FitPositionInViewport::OnLateUpdate() {
    const Ref<Area> window = m_Viewport ? m_Viewport : AreaOf(object()).parentArea();
    if (!window) return;
    if (m_IsFixedStartPosition) object().position(startPosition);

    const auto inner = AreaOf(object()).WorldCorners(), outer = window->WorldCorners();
    Vector3 way(0);
    for (int axis = 0; axis < 2; ++axis) {
        const float low = outer[0][axis] - inner[0][axis], high = outer[2][axis] - inner[2][axis];
        // In a window from 0 to 100, a span of 80 to 120 moves by -20. One of 5 to 125 is too
        // large and moves by -5, to its low edge.
        way[axis] = low > 0 ? low : std::min(0.f, std::max(high, low));
    }
    if (way != Vector3(0)) object().worldPosition(object().worldPosition() + way);
}

void FitPositionInViewport::fields(Fields& f) {
    Component::fields(f);
    f("m_Viewport", m_Viewport)("m_IsFixedStartPosition", m_IsFixedStartPosition);
}

} // namespace game
