#pragma once
#include "game/ui/screens/MenuGUI_TextViewBase.h"

namespace game {

/// On whose work the game stands, and under which terms. The text comes with the master data.
class MenuGUI_Menu_MenuList_License : public MenuGUI_TextViewBase {
protected:
    std::string SetInternalText() override;
};

} // namespace game
