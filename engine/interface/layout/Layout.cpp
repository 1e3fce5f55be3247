/*
 * Registers a layout on its object's area, caches per axis what the children ask for, and leaves
 * the running to LayoutQueue. Subclasses supply Measure and Arrange. Changed wishes go through
 * Mark, a changed own size through MarkPlaces, which keeps the cached wishes.
 */
#include "engine/interface/layout/Layout.h"
#include "engine/core/Fields.h"
#include "engine/interface/layout/LayoutQueue.h"

namespace engine {

void Layout::fields(Fields& f) {
    Component::fields(f);
    f("padding", m_Padding)("align", m_Align);
}

void Layout::Mark() {
    if (isActive()) MarkLayout(area());
}

void Layout::OnEnabled() {
    AreaOf(object()).m_Layout = this;
    Mark();
}

void Layout::OnDisabled() {
    Area* own = Area::Of(object());
    if (!own || own->m_Layout != this) return;
    // Marked before the pointer is cleared: an area without layout or fitter that no parent lays
    // out would not be queued.
    MarkLayout(*own);
    own->m_Layout = nullptr;
}

void Layout::OnResized(bool width, bool height) {
    if (isActive()) LayoutQueue::MarkPlaces(area(), width, height);
}

LayoutWish Layout::LayoutWishes(int axis) {
    if (m_Stale[axis]) {
        m_Stale[axis] = false;
        m_Wish[axis] = Measure(axis);
    }
    return m_Wish[axis];
}

const std::vector<Area*>& Layout::Children() const {
    m_Children.clear();
    for (size_t i = 0; i < object().childCount(); ++i) {
        Area* child = Area::Of(*object().ChildAt(i));
        if (child && child->object().activeSelf() && LayoutQueue::LaidOutBy(*child)) m_Children.push_back(child);
    }
    return m_Children;
}

float Layout::AlignmentAlong(int axis) const {
    const Vector2 fraction = FractionOf(m_Align);
    // Fractions run upwards, so y 1, the upper edge, becomes 0.
    return axis == 0 ? fraction.x : 1 - fraction.y;
}

void Layout::OnAnimationApplied() {
    if (m_Watch.HasChanged(*this)) Mark();
}

} // namespace engine
