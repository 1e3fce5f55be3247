/*
 * Adds the lottery screen and its three result screens to the class table that NamedClasses
 * returns; it does nothing until AddGachaClasses is called.
 */
#include "game/menus/gacha/Classes.h"
#include "game/menus/gacha/MenuGUI_GachaResultBase.h"
#include "game/menus/gacha/MenuGUI_Menu_Gacha.h"

namespace game {

void AddGachaClasses() {
    Classes& classes = NamedClasses();
    classes.Add<MenuGUI_Menu_Gacha>();
    classes.Add<MenuGUI_Menu_Gacha_Result_Agent>();
    classes.Add<MenuGUI_Menu_Gacha_Result_Exterior>();
    classes.Add<MenuGUI_Menu_Gacha_Result_Performance>();
}

} // namespace game
