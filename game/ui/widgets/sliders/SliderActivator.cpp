#include "game/ui/widgets/sliders/SliderActivator.h"
#include "engine/interface/controls/Slider.h"
#include "engine/values/Numbers.h"

namespace game {

void SliderActivator::OnEnabled() {
    if (!m_Slider) m_Slider = Get<Slider>();
    m_Listener = m_Slider->onChanged.Add(this, [this](float) { Apply(); });
    Apply();
}

void SliderActivator::OnDisabled() { m_Slider->onChanged.Remove(m_Listener); }

void SliderActivator::Apply() {
    if (m_IsMinEquallyDeactiveObject) m_IsMinEquallyDeactiveObject->SetActive(!Near(m_Slider->value(), m_Slider->least()));
}

void SliderActivator::fields(Fields& f) {
    Component::fields(f);
    f("m_IsMinEquallyDeactiveObject", m_IsMinEquallyDeactiveObject)("m_Slider", m_Slider);
}

} // namespace game
