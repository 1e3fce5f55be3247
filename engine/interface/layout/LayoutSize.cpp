/*
 * Marks the layouts above when its fields change through animation, or when it is switched on or
 * off.
 */
#include "engine/interface/layout/LayoutSize.h"
#include "engine/core/Fields.h"
#include "engine/interface/canvas/Area.h"

namespace engine {

void LayoutSize::fields(Fields& f) {
    Component::fields(f);
    f("least", m_Least)("preferred", m_Preferred)("flexible", m_Flexible)("ignoreLayout", m_IgnoreLayout);
}

// Asks the object rather than the component, so that switching the component off still marks.
void LayoutSize::Mark() {
    if (object().isActive()) MarkLayout(AreaOf(object()));
}

void LayoutSize::OnAnimationApplied() {
    if (m_Watch.HasChanged(*this)) Mark();
}

} // namespace engine
