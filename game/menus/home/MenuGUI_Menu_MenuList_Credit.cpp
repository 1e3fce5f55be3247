#include "game/menus/home/MenuGUI_Menu_MenuList_Credit.h"
#include "game/ui/words/GUIWord.h"

namespace game {

std::string MenuGUI_Menu_MenuList_Credit::SetInternalText() { return GUIWord.MenuGUI_Menu_MenuList_Credit.creditStaff; }

} // namespace game
