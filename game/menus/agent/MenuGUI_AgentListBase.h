#pragma once
#include "game/gamedata/status/AgentStates.h"
#include "game/ui/lists/MenuGUI_OwnedListBase.h"
#include "game/ui/lists/MenuGUI_SelectBase.h"

namespace game {

/// The player's agents as icons, sorted as in every other list of them. A long tap shows more of one.
class MenuGUI_AgentListBase : public MenuGUI_OwnedListBase<AgentState> {
protected:
    int startSortMode() const override;
    void startSortMode(int mode) override;
    bool startIsInverseOrder() const override;
    void startIsInverseOrder(bool isInverse) override;

    void ShowDetail(int num, bool isLockChangeEnabled) override;
};

/// The player chooses several agents, who then leave.
using MenuGUI_AgentSelectBase = MenuGUI_SelectBase<MenuGUI_AgentListBase>;

/// All agents. A tap shows more of one.
class MenuGUI_Agent_List : public MenuGUI_AgentListBase {
protected:
    void OnClickIcon(int num) override { ShowDetail(num, true); }
    void OnLongClickIcon(int) override {}
};

} // namespace game
