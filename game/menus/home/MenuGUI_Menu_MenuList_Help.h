#pragma once
#include "game/ui/lists/MenuGUI_MenuListBase.h"

namespace game {

/// What the player may want to know, a dialog for each theme.
class MenuGUI_Menu_MenuList_Help : public MenuGUI_MenuListBase {
public:
    void fields(Fields& f) override;

protected:
    void RegisterListItems() override;

private:
    void openWindow(const std::string& helpMessage);

    Ref<Sprite> m_HelpIcon;
};

} // namespace game
