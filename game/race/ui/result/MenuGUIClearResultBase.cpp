/*
 * Counts the phases of a result dialog by the animator states that are left on one layer, and
 * turns a tap into a call for the present phase followed by the OnSkip trigger.
 */
#include "game/race/ui/result/MenuGUIClearResultBase.h"
#include "engine/interface/controls/Button.h"

namespace game {

std::function<void(DialogProgress&)> MenuGUIClearResultBase::WithoutProgress(std::function<void()> resultFunction) {
    // An empty function stays empty; wrapped in the lambda it would look callable and throw when
    // called.
    if (!resultFunction) return {};
    return [resultFunction = std::move(resultFunction)](DialogProgress&) { resultFunction(); };
}

void MenuGUIClearResultBase::OnShowStarted() {
    resultProgress = -1;
    m_SkipButton->onClick.Add(this, [this] { Skip(); });
    CloseWith(m_CloseButton);
}

void MenuGUIClearResultBase::OnStateLeft(int layer) {
    if (layer != logicAnimationLayerIndex()) return;
    if (++resultProgress == maxResultProgress() - 1) m_SkipButton->object().SetActive(false);
}

void MenuGUIClearResultBase::Skip() {
    if (resultProgress < 0 || resultProgress >= maxResultProgress()) return;
    OnClickSkipButton(resultProgress);
    if (resultProgress < maxResultProgress() - 1) animator()->SetTrigger("OnSkip");
}

void MenuGUIClearResultBase::fields(Fields& f) {
    MenuGUIDialogBase::fields(f);
    f("m_SkipButton", m_SkipButton)("m_CloseButton", m_CloseButton);
}

} // namespace game
