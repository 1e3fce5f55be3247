/*
 * Two buttons step through a number that the owner keeps; here are only the functions to ask for
 * it. A click goes to Press, which may ignore it and plays the sound, and on to Step, which lets
 * the owner make the step, shows the number it returns and refreshes the buttons. Until SetField
 * has handed over the functions, clicks do nothing.
 */
#include "game/ui/widgets/fields/LRSlideButtonField.h"
#include "engine/interface/controls/Button.h"
#include "game/sound/PresetAudio.h"
#include "game/ui/widgets/viewers/TextAutoFormat.h"
#include "game/words/CommonWords.h"

namespace game {

void LRSlideButtonField::OnCreated() {
    if (m_LButton) m_LButton->onClick.Add(this, [this] { Press(-1); });
    if (m_RButton) m_RButton->onClick.Add(this, [this] { Press(1); });
}

void LRSlideButtonField::SetField(bool selectViewDisable, UpdateItem updateItemFunction, std::function<int()> getMaxValue,
                                  IsPossible interactableLButton, IsPossible interactableRButton) {
    m_SelectViewDisable = selectViewDisable;
    m_UpdateItem = std::move(updateItemFunction);
    m_GetMaxValue = std::move(getMaxValue);
    m_InteractableL = std::move(interactableLButton);
    m_InteractableR = std::move(interactableRButton);
    if (m_CurrentSelectView) m_CurrentSelectView->format(CommonWord.LRSlideButtonField.lrSlideButtonCurrentSelectViewFormat);
    UpdateMaxValue();
    UpdateValue();
}

void LRSlideButtonField::Press(int step) {
    if (!m_UpdateItem || (isIgnoreInput && isIgnoreInput())) return;
    if (step < 0) PresetAudio::PlaySlideLButtonSE();
    else PresetAudio::PlaySlideRButtonSE();
    Step(step);
}

void LRSlideButtonField::Step(int step) {
    if (!m_UpdateItem) return;
    // The owner's function is also called with 0, by UpdateValue, and must then answer without
    // moving.
    const int value = m_UpdateItem(step);
    if (m_CurrentSelectView) m_CurrentSelectView->TrySetValue(0, value);
    // Comes after the step, so that the tests judge the new number.
    UpdateField();
}

void LRSlideButtonField::UpdateMaxValue() {
    // A step doesn't ask for the limit again; whoever changes it has to call this.
    if (m_CurrentSelectView && m_GetMaxValue) m_CurrentSelectView->TrySetValue(1, m_GetMaxValue());
}

void LRSlideButtonField::UpdateField() {
    // A missing test counts as yes, so the numbers can only be hidden if both tests exist and both
    // say no.
    const bool left = !m_InteractableL || m_InteractableL(), right = !m_InteractableR || m_InteractableR();
    if (m_LButton) m_LButton->interactable(left);
    if (m_RButton) m_RButton->interactable(right);
    if (m_SelectViewDisable && m_CurrentSelectView) m_CurrentSelectView->object().SetActive(left || right);
}

void LRSlideButtonField::fields(Fields& f) {
    Component::fields(f);
    f("m_LButton", m_LButton)("m_RButton", m_RButton)("m_CurrentSelectView", m_CurrentSelectView);
}

} // namespace game
