#include "game/ui/dialogs/MenuGUIAgentDetailDialog.h"

namespace game {

std::shared_ptr<DialogProgress> MenuGUIAgentDetailDialog::LoadDialog(const std::string& dialogName, const Agent& agentState,
                                                                     const std::function<void(DialogProgress&)>& resultFunction) {
    const auto fill = [&](MenuGUIAgentDetailDialog& dialog) { dialog.agentState = agentState; };
    return MenuGUIDialogBase::LoadDialog<MenuGUIAgentDetailDialog>(dialogName, fill, resultFunction);
}

FrameTask MenuGUIAgentDetailDialog::ShowDetailDialog(Agent agentState, std::function<void()> resultFunction) {
    co_await CallAfterClose(LoadDialog("Dialog_AgentDetail", agentState), std::move(resultFunction));
}

void MenuGUIAgentDetailDialog::OnShowStarted() {
    m_Agent.Show(agentState);
    CloseWith(m_CloseButton);
}

void MenuGUIAgentDetailDialog::fields(Fields& f) {
    MenuGUIDialogBase::fields(f);
    m_Agent.fields(f);
    f("m_CloseButton", m_CloseButton);
}

} // namespace game
