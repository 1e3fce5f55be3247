#include "game/menus/agent/MenuGUI_Menu_Agent_Organize.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/controls/Gesture.h"
#include "engine/interface/text/Label.h"
#include "game/gamedata/master/AgentMasters.h"
#include "game/gamedata/status/AgentStates.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/menus/tutorial/TutorialManager.h"
#include "game/sound/PresetAudio.h"
#include "game/ui/screens/MenuGUICommons.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "game/ui/widgets/viewers/ComponentSkinner.h"
#include "game/ui/widgets/viewers/IconViewers.h"
#include "game/ui/widgets/viewers/ParameterViewer.h"
#include "game/ui/widgets/viewers/TextAutoFormat.h"
#include "game/words/AgentWords.h"

namespace game {

FrameTask MenuGUI_Menu_Agent_Organize::Initialize(bool isStart, bool isTriggerBackButton) {
    for (int order = 0; isStart && order < int(m_Agents.size()); ++order) {
        const OrganizeField& place = m_Agents[size_t(order)];
        place.m_OrganizeButton->onClick.Add(this, [this, order] { ChangeDeckCharacter(order); });
        place.m_ShowAgentDetail->onBegan.Add(this, [this, order] { ShowDetailDeckCharacter(order); });
    }
    return MenuGUI_OrganizeBase::Initialize(isStart, isTriggerBackButton);
}

void MenuGUI_Menu_Agent_Organize::RegisterPreloadScreenContents(std::vector<std::string>& preloadScreenContents) {
    preloadScreenContents = {"Menu_Agent_Organize_List", "Dialog_AgentOrganize"};
}

MenuGUI_OrganizeBase::Agents MenuGUI_Menu_Agent_Organize::CurrentDeckAgents() const { return currentDeck()->GetAgents(); }

void MenuGUI_Menu_Agent_Organize::UpdateDeckView(const Agents& agents) {
    for (size_t i = 0; i < m_Agents.size(); ++i) m_Agents[i].SetView(i < agents.size() ? agents[i] : nullptr);
}

void MenuGUI_Menu_Agent_Organize::ChangeDeckCharacter(int order) {
    if (isSlideAnimating()) return;
    PresetAudio::PlayButtonSE();
    currentData()->currentInDeckSelectingNumber = order;
    menuGuiRoot()->LoadScreenContent("Menu_Agent_Organize_List");
}

FrameTask MenuGUI_Menu_Agent_Organize::CallBackTutorialSettings() {
    const auto guide = TutorialManager::instance();
    switch (TutorialManager::state()) {
    case TutorialState::AgentOrganizationStart:
        co_await guide->agentOrganization(100);
        co_await TutorialManager::PointAt(m_Agents.back().m_OrganizeButton);
        break;
    case TutorialState::AgentOrganizationEnd:
        co_await guide->agentOrganization(1000);
        co_await TutorialManager::PointAt(menuGuiCommon()->CommonsDisable(4));
        break;
    default: break;
    }
}

void MenuGUI_Menu_Agent_Organize::OrganizeField::SetView(const std::shared_ptr<AgentState>& agent) const {
    const auto master = agent ? agent->GetMaster() : nullptr;
    m_CharacterIcon->SetView(agent, IconViewerBase::ViewState::Rarity);
    m_Skinner->SetSkins(master ? 1 : 0);
    if (!master) return;
    m_Name->text(master->name());
    m_Level->format(AgentWord.MenuGUI_Menu_Agent_Organize.agentOrganizeLv);
    m_Level->TrySetValue(0, agent->level());
    m_Level->TrySetValue(1, master->maxLevel());
    m_Parameters->SetView(*agent);
    SkillViewer::SetViewer(*agent, m_Skills);
}

void MenuGUI_Menu_Agent_Organize::OrganizeField::fields(Fields& f) {
    f("m_OrganizeButton", m_OrganizeButton)("m_ShowAgentDetail", m_ShowAgentDetail)("m_CharacterIcon", m_CharacterIcon);
    f("m_Name", m_Name)("m_Level", m_Level)("m_Parameters", m_Parameters)("m_Skills", m_Skills)("m_Skinner", m_Skinner);
}

void MenuGUI_Menu_Agent_Organize::fields(Fields& f) {
    MenuGUI_OrganizeBase::fields(f);
    f("m_Agents", m_Agents);
}

} // namespace game
