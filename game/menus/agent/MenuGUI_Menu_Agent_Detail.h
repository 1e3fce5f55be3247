#pragma once
#include "game/ui/screens/MenuGUIContentBase.h"

namespace game {

class AgentState;

/// All about one agent.
class MenuGUI_Menu_Agent_Detail : public MenuGUIContentBase {
public:
    /// Whom it shows: given by whoever opens it. `isLockEnabled`: the lock is seen; `isLockChangeEnabled`: and can be used.
    void SetAgent(std::shared_ptr<AgentState> agentState, bool isLockEnabled, bool isLockChangeEnabled);
    const std::shared_ptr<AgentState>& agentState() const { return m_AgentState; }

private:
    std::shared_ptr<AgentState> m_AgentState;
    bool m_IsLockEnabled = false, m_IsLockChangeEnabled = false;
};

} // namespace game
