#include "game/ui/dialogs/MenuGUIPerformanceSyntheticDialog.h"
#include "game/foundation/sound/PresetAudio.h"
#include "game/ui/words/GUIWord.h"

namespace game {

std::shared_ptr<DialogProgressBasic> MenuGUIPerformanceSyntheticDialog::LoadDialog(const Parts& performanceState,
                                                                                   const std::function<void(DialogProgressBasic&)>& resultFunction) {
    const auto fill = [&](MenuGUIPerformanceSyntheticDialog& dialog) { dialog.performanceState = performanceState; };
    return MenuGUIDialogBase::LoadDialog<MenuGUIPerformanceSyntheticDialog>("Dialog_PerformanceSynthetic", fill, resultFunction);
}

FrameTask MenuGUIPerformanceSyntheticDialog::ShowSyntheticDialog(Parts performanceState, std::function<void(bool)> resultFunction) {
    co_await CallAfterClose(LoadDialog(performanceState), decision, std::move(resultFunction));
}

void MenuGUIPerformanceSyntheticDialog::OnShowStarted() {
    m_Parts.Show(performanceState);
    AnswerWith(m_OkButton, GUIWord.Buttons.buttonDecision, decision, &PresetAudio::PlayPositiveSE);
    AnswerWith(m_CancelButton, GUIWord.Buttons.buttonCancel, cancel, &PresetAudio::PlayNegativeSE);
}

void MenuGUIPerformanceSyntheticDialog::fields(Fields& f) {
    MenuGUIDialogBase::fields(f);
    m_Parts.fields(f);
    f("m_OkButton", m_OkButton)("m_CancelButton", m_CancelButton);
}

} // namespace game
