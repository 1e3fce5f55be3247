#include "game/menus/agent/MenuGUI_Menu_Agent.h"
#include "game/menus/tutorial/TutorialManager.h"
#include "game/words/ScreenWords.h"

namespace game {

void MenuGUI_Menu_Agent::RegisterListItems() {
    const auto& titles = ScreenWord.ScreenTitles;
    listItems() = {{titles.agent_Organization, m_AgentOrganizeIcon, Opens("Menu_Agent_Organize")}};
    if (TutorialManager::isTutorial()) return;
    listItems().emplace_back(titles.agent_Synthetic, m_AgentSyntheticIcon, Opens("Menu_Agent_Synthetic"));
    listItems().emplace_back(titles.agent_Sell, m_AgentSellIcon, Opens("Menu_Agent_Sell"));
    listItems().emplace_back(titles.agent_List, m_AgentListIcon, Opens("Menu_Agent_List"));
    listItems().emplace_back(titles.agent_PictureBook, m_PictureBookIcon, Opens("Menu_Agent_PictureBook"));
}

void MenuGUI_Menu_Agent::RegisterPreloadScreenContents(std::vector<std::string>& preloadScreenContents) {
    preloadScreenContents = {"Menu_Agent_Organize", "Menu_Agent_Synthetic", "Menu_Agent_Sell", "Menu_Agent_List", "Menu_Agent_PictureBook"};
}

void MenuGUI_Menu_Agent::fields(Fields& f) {
    MenuGUI_MenuListBase::fields(f);
    f("m_AgentOrganizeIcon", m_AgentOrganizeIcon)("m_AgentSyntheticIcon", m_AgentSyntheticIcon)("m_AgentSellIcon", m_AgentSellIcon);
    f("m_AgentListIcon", m_AgentListIcon)("m_PictureBookIcon", m_PictureBookIcon);
}

} // namespace game
