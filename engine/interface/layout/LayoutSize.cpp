#include "engine/interface/layout/LayoutSize.h"
#include "engine/core/Fields.h"
#include "engine/interface/canvas/Area.h"

namespace engine {

void LayoutSize::fields(Fields& f) {
    Component::fields(f);
    f("least", m_Least)("preferred", m_Preferred)("flexible", m_Flexible)("priority", m_Priority)("ignoreLayout", m_IgnoreLayout);
}

void LayoutSize::least(Vector2 value) {
    m_Least = value;
    Mark();
}
void LayoutSize::preferred(Vector2 value) {
    m_Preferred = value;
    Mark();
}
void LayoutSize::flexible(Vector2 value) {
    m_Flexible = value;
    Mark();
}
void LayoutSize::ignoreLayout(bool value) {
    if (value) Mark();                                        // while the layout still counts it in
    m_IgnoreLayout = value;
    Mark();
}

void LayoutSize::Mark() {
    if (object().isActive()) MarkLayout(AreaOf(object()));
}

void LayoutSize::OnAnimationApplied() {
    if (m_Watch.HasChanged(*this)) Mark();
}

} // namespace engine
