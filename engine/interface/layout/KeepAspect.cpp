/*
 * Hands ratio and rule to the object's area while the component is active, and on disabling sets
 * the rule back to none.
 */
#include "engine/interface/layout/KeepAspect.h"
#include "engine/core/Fields.h"

namespace engine {

void KeepAspect::fields(Fields& f) {
    Component::fields(f);
    f("ratio", m_Ratio)("rule", m_Rule);
}

void KeepAspect::ratio(float value) {
    m_Ratio = value;
    Apply();
}

void KeepAspect::Apply() {
    if (isActive()) AreaOf(object()).aspect(m_Rule, m_Ratio);
}

void KeepAspect::OnDisabled() {
    if (Area* area = Area::Of(object())) area->aspect(AspectRule::None, 1);
}

} // namespace engine
