/*
 * Turns a slider, its plus and minus buttons and a percentage text into one share from 0 to 1 for
 * the key on show. Initialize sets up texts, ranges and listeners once; Show then ties the field
 * to a value, and changes go through OnValueChanged to the text and to the value's `set`.
 * LateUpdate has to run each frame for the buttons and the hum.
 */
#include "game/menus/customize/exterior/ExteriorValueField.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/controls/Slider.h"
#include "engine/interface/text/Label.h"
#include "game/sound/PresetAudio.h"
#include "game/ui/widgets/viewers/TextAutoFormat.h"
#include "game/words/CarWords.h"

namespace game {

void ExteriorValueField::Initialize() {
    const auto& words = CarWord.MenuGUI_Menu_Customize_Exterior;
    m_Percent0->text(words.customizeExteriorPercent0);
    m_Percent100->text(words.customizeExteriorPercent100);
    m_ValueDescription->format(words.customizeExteriorValueDescription);
    m_ValueCurrent->format(words.customizeExteriorValueCurrent);
    for (const auto& slider : {m_ValueSlider, m_BeforeValueSlider}) slider->Range(0, 100);

    m_Steps.Connect(m_ValueMinusButton, m_ValuePlusButton, [this](int step) {
        PresetAudio::PlaySelectButtonSE();
        m_ValueSlider->value(m_ValueSlider->value() + float(step));
    });
    m_ValueSlider->onChanged.Add(m_ValueSlider, [this](float) { OnValueChanged(); });
}

void ExteriorValueField::OnValueChanged() {
    const float share = m_ValueSlider->normalized();
    // Rounded, not cut off: a share a hair under 0.29 still reads 29.
    m_ValueCurrent->TrySetValue(int(std::lrint(share * 100)));
    if (m_Value.set) m_Value.set(share);
}

void ExteriorValueField::Show(KeyView::ValueField value) {
    // While this is empty, OnValueChanged only writes the text, so opening the panel sets nothing
    // on the car.
    m_Value = {};                                             // nothing has been changed yet
    m_ValueDescription->TrySetValue(value.name);
    m_ValueSlider->normalized(value.get());
    m_BeforeValueSlider->value(m_ValueSlider->value());
    OnValueChanged();
    // Taken from the new value, or the next LateUpdate would see a jump and hum.
    preValue = m_ValueSlider->normalized();
    m_Value = std::move(value);
}

void ExteriorValueField::LateUpdate() {
    m_Steps.Update();
    const bool isMoving = m_ValueSlider->normalized() != preValue;
    preValue = m_ValueSlider->normalized();
    m_Hum.Set(isMoving);
}

void ExteriorValueField::fields(Fields& f) {
    f("m_ValuePlusButton", m_ValuePlusButton)("m_ValueMinusButton", m_ValueMinusButton)("m_ValueSlider", m_ValueSlider);
    f("m_ValueDescription", m_ValueDescription)("m_ValueCurrent", m_ValueCurrent)("m_Percent0", m_Percent0)("m_Percent100", m_Percent100);
    f("m_BeforeValueSlider", m_BeforeValueSlider);
}

} // namespace game
