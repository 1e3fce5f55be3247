#include "game/menus/home/MenuGUI_Menu_MenuList_Credit.h"
#include "game/words/MenuListWords.h"

namespace game {

std::string MenuGUI_Menu_MenuList_Credit::SetInternalText() { return MenuListWord.MenuGUI_Menu_MenuList_Credit.creditStaff; }

} // namespace game
