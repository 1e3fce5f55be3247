#include "game/ui/widgets/fields/SpecifyValueField.h"
#include "engine/core/Clock.h"
#include "engine/interface/controls/Button.h"
#include "game/sound/PresetAudio.h"
#include "game/ui/widgets/viewers/TextAutoFormat.h"

namespace game {

/// Steps that a button has made after being held so long.
static int StepsAfter(float heldSeconds) {
    const float counting = std::max(0.f, heldSeconds - 0.5f);
    return int(8 * counting + 12 * counting * counting);
}

void SpecifyValueField::OnCreated() {
    const auto listen = [this](const Ref<Button>& button, int step) {
        if (!button) return;
        button->onClick.Add(this, [this, step] {
            if (StepsAfter(m_HeldSeconds) == 0) Step(step);
        });
    };
    listen(reduceButton, -1);
    listen(increaseButton, 1);
}

void SpecifyValueField::OnUpdate() {
    const auto isHeld = [](const Ref<Button>& button) { return button && button->state() == ControlState::Pressed; };
    const int direction = isHeld(increaseButton) - isHeld(reduceButton);
    const int made = StepsAfter(m_HeldSeconds);
    m_HeldSeconds = direction == 0 ? 0 : m_HeldSeconds + Time().frame();
    if (const int due = StepsAfter(m_HeldSeconds) - made; due > 0) Step(direction * due);
}

void SpecifyValueField::SetReduceAndIncreaseButton(GetValue getValue, SetValue setValue, GetValue getMaxValue) {
    getUsingValue = std::move(getValue);
    setUsingValue = std::move(setValue);
    applyHavingValue = std::move(getMaxValue);
}

void SpecifyValueField::InitializeReduceAndIncreaseButton() {
    const int maxValue = applyHavingValue();
    Show(getUsingValue(), GetInternalMaxValue(maxValue));
    OnUpdateMaxValue(maxValue);
}

void SpecifyValueField::Step(int step) {
    if (!getUsingValue) return;
    const int maxValue = GetInternalMaxValue(applyHavingValue());
    const int value = std::max(minCount, std::min(getUsingValue() + step, maxValue));
    Show(value, maxValue);
    setUsingValue(value);
    OnClickReduceOrIncreaseButton();
    PresetAudio::PlayMiniSelectButtonSE();
}

void SpecifyValueField::Show(int value, int maxValue) {
    if (reduceButton) reduceButton->interactable(minCount < value);
    if (increaseButton) increaseButton->interactable(value < maxValue);
    OnUpdateSelectValue(value, maxValue);
}

void SpecifyValueField::OnUpdateSelectValue(int selectValue, int maxValue) {
    if (!m_ValueField) return;
    m_ValueField->TrySetValue(0, selectValue);
    m_ValueField->TrySetValue(1, maxValue);
}

void SpecifyValueField::fields(Fields& f) {
    Component::fields(f);
    f("reduceButton", reduceButton)("increaseButton", increaseButton)("m_ValueField", m_ValueField)("minCount", minCount);
}

} // namespace game
