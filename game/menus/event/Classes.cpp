/*
 * Registers the event screen and its reward screen with the shared class table.
 */
#include "game/menus/event/Classes.h"
#include "game/menus/event/MenuGUI_Menu_Event.h"

namespace game {

void AddEventClasses() {
    Classes& classes = NamedClasses();
    classes.Add<MenuGUI_Menu_Event>();
    classes.Add<MenuGUI_Menu_Event_Reward>();
}

} // namespace game
