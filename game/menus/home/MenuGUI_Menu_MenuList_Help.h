#pragma once
#include "game/ui/lists/MenuGUI_MenuListBase.h"

namespace game {

/// What the player may want to know, a dialog for each theme.
class MenuGUI_Menu_MenuList_Help : public MenuGUI_MenuListBase {
public:
    /// About a change of device. No row tells it; a button of a template may.
    void click_ChangeData();

    void operations(Operations& o) override;
    void fields(Fields& f) override;

protected:
    void RegisterListItems() override;

private:
    void openWindow(const std::string& helpMessage);

    Ref<Sprite> m_HelpIcon;
};

} // namespace game
