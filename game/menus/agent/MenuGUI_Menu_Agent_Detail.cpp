#include "game/menus/agent/MenuGUI_Menu_Agent_Detail.h"

namespace game {

void MenuGUI_Menu_Agent_Detail::SetAgent(std::shared_ptr<AgentState> agentState, bool isLockEnabled, bool isLockChangeEnabled) {
    m_AgentState = std::move(agentState);
    m_IsLockEnabled = isLockEnabled;
    m_IsLockChangeEnabled = isLockChangeEnabled;
}

} // namespace game
