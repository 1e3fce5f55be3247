#pragma once
#include "game/ui/lists/MenuGUI_MenuListBase.h"

namespace game {

/// Where everything about agents begins.
class MenuGUI_Menu_Agent : public MenuGUI_MenuListBase {
public:
    void RegisterPreloadScreenContents(std::vector<std::string>& preloadScreenContents) override;
    void fields(Fields& f) override;

protected:
    void RegisterListItems() override;
    void OnPushAndroidBackButton() override { GoHomeByBackKey(); }

private:
    Ref<Sprite> m_AgentOrganizeIcon, m_AgentSyntheticIcon, m_AgentSellIcon, m_AgentListIcon, m_PictureBookIcon;
};

} // namespace game
