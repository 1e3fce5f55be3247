#include "game/menus/powerup/MenuGUI_Menu_PowerUp.h"
#include "game/words/ScreenWords.h"

namespace game {

void MenuGUI_Menu_PowerUp::RegisterListItems() {
    const auto& titles = ScreenWord.ScreenTitles;
    listItems() = {{titles.powerUp_Agent_Synthetic, m_AgentPowerUpIcon, Opens("Menu_Agent_Synthetic")},
                   {titles.powerUp_Performance_Synthetic, m_PerformancePartsPowerUpIcon, Opens("Menu_Performance_Synthetic")}};
}

void MenuGUI_Menu_PowerUp::RegisterPreloadScreenContents(std::vector<std::string>& preloadScreenContents) {
    preloadScreenContents = {"Menu_Agent_Synthetic", "Menu_Performance_Synthetic"};
}

void MenuGUI_Menu_PowerUp::fields(Fields& f) {
    MenuGUI_MenuListBase::fields(f);
    f("m_AgentPowerUpIcon", m_AgentPowerUpIcon)("m_PerformancePartsPowerUpIcon", m_PerformancePartsPowerUpIcon);
}

} // namespace game
