#include "game/ui/dialogs/MenuGUIAgentSelectDialog.h"
#include "game/foundation/sound/PresetAudio.h"
#include "game/ui/words/GUIWord.h"

namespace game {

std::shared_ptr<DialogProgressBasic> MenuGUIAgentSelectDialog::LoadDialog(const Agent& agentState,
                                                                          const std::function<void(DialogProgressBasic&)>& resultFunction) {
    const auto fill = [&](MenuGUIAgentSelectDialog& dialog) { dialog.agentState = agentState; };
    return MenuGUIDialogBase::LoadDialog<MenuGUIAgentSelectDialog>("Dialog_AgentSelect", fill, resultFunction);
}

FrameTask MenuGUIAgentSelectDialog::ShowSyntheticDialog(Agent agentState, std::function<void(bool)> resultFunction) {
    co_await CallAfterClose(LoadDialog(agentState), decision, std::move(resultFunction));
}

void MenuGUIAgentSelectDialog::OnShowStarted() {
    m_Agent.Show(agentState);
    AnswerWith(m_OkButton, GUIWord.Buttons.buttonDecision, decision, &PresetAudio::PlayPositiveSE);
    AnswerWith(m_CancelButton, GUIWord.Buttons.buttonCancel, cancel, &PresetAudio::PlayNegativeSE);
}

void MenuGUIAgentSelectDialog::fields(Fields& f) {
    MenuGUIDialogBase::fields(f);
    m_Agent.fields(f);
    f("m_OkButton", m_OkButton)("m_CancelButton", m_CancelButton);
}

} // namespace game
