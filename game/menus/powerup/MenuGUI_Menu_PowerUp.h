#pragma once
#include "game/ui/lists/MenuGUI_MenuListBase.h"

namespace game {

/// Leads to the power-up of agents and of performance parts.
class MenuGUI_Menu_PowerUp : public MenuGUI_MenuListBase {
public:
    void RegisterPreloadScreenContents(std::vector<std::string>& preloadScreenContents) override;
    void fields(Fields& f) override;

protected:
    void RegisterListItems() override;
    void OnPushAndroidBackButton() override { GoHomeByBackKey(); }

private:
    Ref<Sprite> m_AgentPowerUpIcon, m_PerformancePartsPowerUpIcon;
};

} // namespace game
