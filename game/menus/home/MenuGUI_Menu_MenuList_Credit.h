#pragma once
#include "game/ui/screens/MenuGUI_TextViewBase.h"

namespace game {

/// Who made the game.
class MenuGUI_Menu_MenuList_Credit : public MenuGUI_TextViewBase {
protected:
    std::string SetInternalText() override;
};

} // namespace game
