#include "game/ui/dialogs/AgentSheet.h"
#include "engine/interface/Label.h"
#include "engine/values/Format.h"
#include "game/gamedata/master/AgentMaster.h"
#include "game/gamedata/status/AgentState.h"
#include "game/ui/widgets/CharacterIconViewer.h"
#include "game/ui/widgets/ParameterViewer.h"
#include "game/ui/words/GUIWord.h"

namespace game {

void AgentSheet::Show(const std::shared_ptr<AgentState>& agentState) const {
    const Ref<AgentMaster> master = agentState->GetMaster();
    m_CharacterName->text(master->name());
    m_CurrentAndMaxLevel->text(Format(GUIWord.MenuGUIAgentSyntheticDialog.syntheticBasedSelectDialogLv.text(), agentState->level(), master->maxLevel()));
    m_CharacterIcon->SetView(agentState, IconViewerBase::ViewState::Rarity);
    m_Parameters->SetView(*agentState);
    SkillViewer::SetViewer(*agentState, m_Skills);
}

void AgentSheet::fields(Fields& f) {
    f("m_CharacterName", m_CharacterName)("m_CurrentAndMaxLevel", m_CurrentAndMaxLevel)("m_CharacterIcon", m_CharacterIcon);
    f("m_Parameters", m_Parameters)("m_Skills", m_Skills);
}

} // namespace game
