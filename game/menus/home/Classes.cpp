/*
 * Enters the classes of the home menus into the shared register that NamedClasses returns, so that
 * templates can refer to them. It has to run before a template that uses one of these classes is
 * loaded. The entries cover whole screens as well as parts placed inside them, such as the slide
 * banner and the row of a friend list.
 */
#include "game/menus/home/Classes.h"
#include "game/menus/home/FriendScreens.h"
#include "game/menus/home/MenuGUI_Menu_Home.h"
#include "game/menus/home/MenuGUI_Menu_Infomation.h"
#include "game/menus/home/MenuGUI_Menu_Infomation_Detail.h"
#include "game/menus/home/MenuGUI_Menu_MenuList.h"
#include "game/menus/home/MenuGUI_Menu_MenuList_Credit.h"
#include "game/menus/home/MenuGUI_Menu_MenuList_Enviroments.h"
#include "game/menus/home/MenuGUI_Menu_MenuList_Help.h"
#include "game/menus/home/MenuGUI_Menu_MenuList_Item.h"
#include "game/menus/home/MenuGUI_Menu_MenuList_JukeBox.h"
#include "game/menus/home/MenuGUI_Menu_MenuList_License.h"
#include "game/menus/home/MenuGUI_Menu_MenuList_PlayList.h"
#include "game/menus/home/MenuGUI_Menu_MenuList_Profile.h"
#include "game/menus/home/MenuGUI_Menu_MenuList_Volume.h"
#include "game/menus/home/MenuGUI_Menu_Present.h"
#include "game/menus/home/MenuGUISlideBanner.h"

namespace game {

void AddHomeClasses() {
    // Held by reference, so that the entries go into the shared register and not into a local
    // copy.
    Classes& classes = NamedClasses();
    // A new screen or component of this folder needs its include above and a line here.
    // MenuGUI_FriendListBase has no line of its own; the four lists derived from it are entered
    // instead.
    classes.Add<MenuGUIFriendListItem>();
    classes.Add<MenuGUISlideBanner>();
    classes.Add<MenuGUI_Menu_Home>();
    classes.Add<MenuGUI_Menu_Infomation>();
    classes.Add<MenuGUI_Menu_Infomation_Detail>();
    classes.Add<MenuGUI_Menu_MenuList>();
    classes.Add<MenuGUI_Menu_MenuList_Credit>();
    classes.Add<MenuGUI_Menu_MenuList_Enviroments>();
    classes.Add<MenuGUI_Menu_MenuList_Friend>();
    classes.Add<MenuGUI_Menu_MenuList_Friend_ApprovalPending>();
    classes.Add<MenuGUI_Menu_MenuList_Friend_List>();
    classes.Add<MenuGUI_Menu_MenuList_Friend_RequiestPending>();
    classes.Add<MenuGUI_Menu_MenuList_Friend_Search>();
    classes.Add<MenuGUI_Menu_MenuList_Help>();
    classes.Add<MenuGUI_Menu_MenuList_Item>();
    classes.Add<MenuGUI_Menu_MenuList_JukeBox>();
    classes.Add<MenuGUI_Menu_MenuList_License>();
    classes.Add<MenuGUI_Menu_MenuList_PlayList>();
    classes.Add<MenuGUI_Menu_MenuList_Profile>();
    classes.Add<MenuGUI_Menu_MenuList_Volume>();
    classes.Add<MenuGUI_Menu_Present>();
}

} // namespace game
