#include "game/menus/agent/Classes.h"
#include "game/menus/agent/MenuGUI_AgentListBase.h"
#include "game/menus/agent/MenuGUI_Menu_Agent.h"
#include "game/menus/agent/MenuGUI_Menu_Agent_Detail.h"
#include "game/menus/agent/MenuGUI_Menu_Agent_Organize.h"
#include "game/menus/agent/MenuGUI_Menu_Agent_Organize_List.h"
#include "game/menus/agent/MenuGUI_Menu_Agent_PictureBook.h"
#include "game/menus/agent/MenuGUI_Menu_Agent_Sell.h"

namespace game {

void AddAgentClasses() {
    Classes& classes = NamedClasses();
    classes.Add<MenuGUI_Agent_List>();
    classes.Add<MenuGUI_Menu_Agent>();
    classes.Add<MenuGUI_Menu_Agent_Detail>();
    classes.Add<MenuGUI_Menu_Agent_Organize>();
    classes.Add<MenuGUI_Menu_Agent_Organize_List>();
    classes.Add<MenuGUI_Menu_Agent_PictureBook>();
    classes.Add<MenuGUI_Menu_Agent_Sell>();
}

} // namespace game
