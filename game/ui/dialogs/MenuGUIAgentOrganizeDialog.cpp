#include "game/ui/dialogs/MenuGUIAgentOrganizeDialog.h"
#include "engine/interface/text/Label.h"
#include "game/gamedata/master/AgentMasters.h"
#include "game/gamedata/status/AgentStates.h"
#include "game/sound/PresetAudio.h"
#include "game/ui/widgets/viewers/IconViewers.h"
#include "game/ui/widgets/viewers/ParameterViewer.h"
#include "game/ui/widgets/viewers/TextAutoFormat.h"
#include "game/words/AgentWords.h"
#include "game/words/CommonWords.h"

namespace game {

std::shared_ptr<DialogProgressBasic> MenuGUIAgentOrganizeDialog::LoadDialog(
    const std::function<void(MenuGUIAgentOrganizeDialog&)>& initialFunction,
    const std::function<void(DialogProgressBasic&)>& resultFunction) {
    return MenuGUIDialogBase::LoadDialog<MenuGUIAgentOrganizeDialog>("Dialog_AgentOrganize", initialFunction, resultFunction);
}

FrameTask MenuGUIAgentOrganizeDialog::ShowOrganizeDialog(Agent beforeAgent, Agent afterAgent, std::function<void(bool)> resultFunction) {
    const auto fill = [&](MenuGUIAgentOrganizeDialog& dialog) {
        dialog.beforeAgentState = beforeAgent;
        dialog.afterAgentState = afterAgent;
    };
    co_await CallAfterClose(LoadDialog(fill), decision, std::move(resultFunction));
}

void MenuGUIAgentOrganizeDialog::OnShowStarted() {
    m_Before.Show(beforeAgentState);
    m_After.Show(afterAgentState);
    AnswerWith(m_OKButton, CommonWord.Buttons.buttonDecision, decision, &PresetAudio::PlayPositiveSE);
    AnswerWith(m_CancelButton, CommonWord.Buttons.buttonCancel, cancel, &PresetAudio::PlayNegativeSE);
}

void MenuGUIAgentOrganizeDialog::AgentField::Show(const Agent& agent) const {
    const Ref<AgentMaster> master = agent->GetMaster();
    m_IconViewer->SetView(agent, IconViewerBase::ViewState::Rarity);
    m_Name->text(master->name());
    m_CurrentLevel->format(AgentWord.MenuGUIAgentOrganizeDialog.agentLv);
    m_CurrentLevel->SetValue(0, agent->level());
    m_MaxLevel->format(AgentWord.MenuGUIAgentOrganizeDialog.agentMaxLv);
    m_MaxLevel->SetValue(0, master->maxLevel());
    m_Parameters->SetView(*agent);
    SkillViewer::SetViewer(*agent, m_Skills);
}

void MenuGUIAgentOrganizeDialog::AgentField::fields(Fields& f) {
    f("m_IconViewer", m_IconViewer)("m_Name", m_Name)("m_CurrentLevel", m_CurrentLevel)("m_MaxLevel", m_MaxLevel);
    f("m_Parameters", m_Parameters)("m_Skills", m_Skills);
}

void MenuGUIAgentOrganizeDialog::fields(Fields& f) {
    MenuGUIDialogBase::fields(f);
    f("m_OKButton", m_OKButton)("m_CancelButton", m_CancelButton)("m_Before", m_Before)("m_After", m_After);
}

} // namespace game
