#include "game/menus/agent/MenuGUI_AgentListBase.h"
#include "game/gamedata/status/OptionState.h"
#include "game/menus/agent/MenuGUI_Menu_Agent_Detail.h"
#include "game/sound/PresetAudio.h"
#include "game/ui/screens/MenuGUIRoot.h"

namespace game {

int MenuGUI_AgentListBase::startSortMode() const { return OptionState::agentListBaseSortMode(); }
void MenuGUI_AgentListBase::startSortMode(int mode) { OptionState::agentListBaseSortMode(mode); }
bool MenuGUI_AgentListBase::startIsInverseOrder() const { return OptionState::agentListBaseInverseOrder(); }
void MenuGUI_AgentListBase::startIsInverseOrder(bool isInverse) { OptionState::agentListBaseInverseOrder(isInverse); }

void MenuGUI_AgentListBase::ShowDetail(int num, bool isLockChangeEnabled) {
    PresetAudio::PlayPositiveSE();
    menuGuiRoot()->LoadScreenContent<MenuGUI_Menu_Agent_Detail>(
        "Menu_Agent_Detail", [agent = ItemOfIcon(num), isLockChangeEnabled](MenuGUI_Menu_Agent_Detail& detail, bool) {
        detail.SetAgent(agent, true, isLockChangeEnabled);
    });
}

} // namespace game
