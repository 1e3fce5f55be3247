#pragma once
#include "game/foundation/Game.h"
#include "game/menus/customize/exterior/KeyView.h"
#include "game/ui/widgets/fields/SliderHum.h"
#include "game/ui/widgets/fields/StepButtons.h"

namespace engine {
class Button;
class Label;
class Slider;
}

namespace game {

class TextAutoFormat;

/// A slider over a hundred steps, with a mark where it stood at first. It hums while it moves.
class ExteriorValueField {
public:
    void Initialize();
    void Show(KeyView::ValueField value);
    void LateUpdate();
    void fields(Fields& f);

private:
    void OnValueChanged();

    Ref<Button> m_ValuePlusButton, m_ValueMinusButton;
    Ref<Slider> m_ValueSlider, m_BeforeValueSlider;
    Ref<TextAutoFormat> m_ValueDescription, m_ValueCurrent;
    Ref<Label> m_Percent0, m_Percent100;
    StepButtons m_Steps;
    KeyView::ValueField m_Value;
    float preValue = 0;
    SliderHum m_Hum;
};

} // namespace game
