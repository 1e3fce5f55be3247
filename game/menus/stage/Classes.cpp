#include "game/menus/stage/Classes.h"
#include "game/menus/stage/CourseListItems.h"
#include "game/menus/stage/MenuGUI_Menu_Stage.h"
#include "game/menus/stage/MenuGUI_Menu_Stage_Daily.h"
#include "game/menus/stage/MenuGUI_Menu_Stage_Event.h"
#include "game/menus/stage/MenuGUI_Menu_Stage_Helper.h"
#include "game/menus/stage/MenuGUI_Menu_Stage_L.h"
#include "game/menus/stage/MenuGUI_Menu_Stage_L_M.h"
#include "game/menus/stage/MenuGUI_Menu_Stage_Organize.h"

namespace game {

void AddStageClasses() {
    Classes& classes = NamedClasses();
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
}

} // namespace game
