/*
 * Adds the row and screen classes of the race menus to the table that NamedClasses() hands out.
 * Each is given as a type, so its header has to be included here, and a new row or screen needs a
 * line of its own.
 */
#include "game/menus/stage/Classes.h"
#include "game/menus/stage/BattleRecords.h"
#include "game/menus/stage/CourseListItems.h"
#include "game/menus/stage/MenuGUI_Menu_Stage.h"
#include "game/menus/stage/MenuGUI_Menu_Stage_Daily.h"
#include "game/menus/stage/MenuGUI_Menu_Stage_Event.h"
#include "game/menus/stage/MenuGUI_Menu_Stage_Helper.h"
#include "game/menus/stage/MenuGUI_Menu_Stage_L.h"
#include "game/menus/stage/MenuGUI_Menu_Stage_L_M.h"
#include "game/menus/stage/MenuGUI_Menu_Stage_Organize.h"
#include "game/menus/stage/MenuGUI_Menu_Stage_RegularBattle.h"
#include "game/menus/stage/MenuGUI_Menu_Stage_RivalSelect.h"

namespace game {

void AddStageClasses() {
    // Held by reference, so that the entries go into the shared table and not into a copy that
    // ends with this function.
    Classes& classes = NamedClasses();
    // MenuGUIStatusListItem, the base of the course and area rows, is not entered itself; only the
    // rows made from it are.
    classes.Add<MenuGUICourseListItem>();
    classes.Add<MenuGUIStage_L_ListItem>();
    classes.Add<MenuGUIStage_Helper_ListItem>();
    classes.Add<MenuGUI_Menu_Stage>();
    classes.Add<MenuGUI_Menu_Stage_Daily>();
    classes.Add<MenuGUI_Menu_Stage_Event>();
    classes.Add<MenuGUI_Menu_Stage_Helper>();
    classes.Add<MenuGUI_Menu_Stage_L>();
    classes.Add<MenuGUI_Menu_Stage_L_M>();
    classes.Add<MenuGUI_Menu_Stage_Organize>();
    classes.Add<MenuGUIStage_RegularBattle_ListItem>();
    classes.Add<MenuGUIStage_RivalSelect_ListItem>();
    classes.Add<MenuGUIStage_RegularBattle_History_ListItem>();
    classes.Add<MenuGUIStage_RemunerationList_ListItem>();
    classes.Add<MenuGUI_Menu_Stage_RegularBattle>();
    classes.Add<MenuGUI_Menu_Stage_RivalSelect>();
    classes.Add<MenuGUI_Menu_Stage_RegularBattle_History>();
    classes.Add<MenuGUI_Menu_Stage_RegularBattle_PointReward>();
    classes.Add<MenuGUI_Menu_Stage_RemunerationList>();
}

} // namespace game
