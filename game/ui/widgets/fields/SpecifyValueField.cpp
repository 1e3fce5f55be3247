/*
 * Raises and lowers a count that the owner keeps, between minCount and a limit. StepButtons turns
 * clicks and held buttons into signed steps; Step carries them out through the owner's functions,
 * redraws and calls the hook for derived classes. SetReduceAndIncreaseButton must come before
 * InitializeReduceAndIncreaseButton, which calls those functions.
 */
#include "game/ui/widgets/fields/SpecifyValueField.h"
#include "engine/interface/controls/Button.h"
#include "game/sound/PresetAudio.h"
#include "game/ui/widgets/viewers/TextAutoFormat.h"

namespace game {

void SpecifyValueField::OnCreated() {
    m_Buttons.Connect(reduceButton, increaseButton, [this](int step) { Step(step); });
}

void SpecifyValueField::SetReduceAndIncreaseButton(GetValue getValue, SetValue setValue, GetValue getMaxValue) {
    getUsingValue = std::move(getValue);
    setUsingValue = std::move(setValue);
    applyHavingValue = std::move(getMaxValue);
}

void SpecifyValueField::InitializeReduceAndIncreaseButton() {
    const int maxValue = applyHavingValue();
    // The buttons get the narrowed limit, the hook below the full amount.
    Show(getUsingValue(), GetInternalMaxValue(maxValue));
    OnUpdateMaxValue(maxValue);
}

/// A held button asks for several at once; it gets no more of them than are enough.
void SpecifyValueField::Step(int step) {
    if (!getUsingValue) return;
    const int maxValue = GetInternalMaxValue(applyHavingValue()), way = step < 0 ? -1 : 1;
    // Goes one by one so that isEnough can be asked after each: of a step of 3 that is enough
    // after the second, only 2 are made. The first is made in any case, which lets a single press
    // go beyond enough.
    do {
        // The count is read back each time, so the owner may store something else than it was
        // given. minCount is applied last and wins over a lower limit.
        setUsingValue(std::max(minCount, std::min(getUsingValue() + way, maxValue)));
        step -= way;
    } while (step != 0 && !(way > 0 && m_Buttons.isEnough && m_Buttons.isEnough()));
    Show(getUsingValue(), maxValue);
    OnClickReduceOrIncreaseButton();
    PresetAudio::PlayMiniSelectButtonSE();
}

void SpecifyValueField::Show(int value, int maxValue) {
    // A button goes off at its own end; if the limit equals minCount, both do.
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
