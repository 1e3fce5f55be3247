#include "game/ui/dialogs/MenuGUIAgentSyntheticResultDialog.h"
#include "game/gamedata/master/AgentMaster.h"
#include "game/gamedata/status/AgentState.h"
#include "game/ui/widgets/CharacterIconViewer.h"
#include "game/ui/widgets/ParameterViewer.h"

namespace game {

std::shared_ptr<DialogProgress> MenuGUIAgentSyntheticResultDialog::LoadDialog(const std::function<void(MenuGUIAgentSyntheticResultDialog&)>& initialFunction,
                                                                              const std::function<void(DialogProgress&)>& resultFunction) {
    return MenuGUIDialogBase::LoadDialog<MenuGUIAgentSyntheticResultDialog>("Dialog_AgentSyntheticResult", initialFunction, resultFunction);
}

FrameTask MenuGUIAgentSyntheticResultDialog::ShowSyntheticDialog(Agent beforeAgentState, Agent afterAgentState, std::function<void()> resultFunction) {
    const auto fill = [&](MenuGUIAgentSyntheticResultDialog& dialog) {
        dialog.beforeAgentState = std::make_shared<AgentState>(*beforeAgentState);
        dialog.afterAgentState = std::make_shared<AgentState>(*afterAgentState);
    };
    co_await CallAfterClose(LoadDialog(fill), std::move(resultFunction));
}

std::string MenuGUIAgentSyntheticResultDialog::GetName() const { return afterAgentState->GetMaster()->name(); }

MenuGUISyntheticResultDialogBase::Levels MenuGUIAgentSyntheticResultDialog::GetLevels() const {
    return {beforeAgentState->level(), afterAgentState->level(), afterAgentState->GetMaster()->maxLevel()};
}

void MenuGUIAgentSyntheticResultDialog::SetParameters(ParameterViewer& viewer) const { viewer.SetView(*beforeAgentState, *afterAgentState); }

void MenuGUIAgentSyntheticResultDialog::ApplyOtherGUI() const {
    m_IconViewer->SetView(afterAgentState, IconViewerBase::ViewState::Rarity);
    SkillViewer::SetViewer(*beforeAgentState, *afterAgentState, m_Skills);
}

void MenuGUIAgentSyntheticResultDialog::fields(Fields& f) {
    MenuGUISyntheticResultDialogBase::fields(f);
    f("m_IconViewer", m_IconViewer)("m_Skills", m_Skills);
}

} // namespace game
