#pragma once
#include "game/menus/agent/MenuGUI_AgentListBase.h"

namespace game {

class AgentDeckState;

/// Those who could take a place of the deck. One who has another place in it already changes places.
class MenuGUI_Menu_Agent_Organize_List : public MenuGUI_AgentListBase {
public:
    FrameTask CallBackTutorialSettings() override;

protected:
    void RegisterIgnoreItems() override;
    void ApplyIcon(MenuGUIListItem& item) override;
    void OnClickIcon(int num) override;

private:
    std::shared_ptr<AgentDeckState> currentDeck() const;
    FrameTask ShowOrganizeDialogRoutine(std::shared_ptr<AgentState> after);
    TaskHandle m_Asking;
};

} // namespace game
