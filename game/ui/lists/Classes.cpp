#include "game/ui/lists/Classes.h"
#include "game/ui/lists/MenuGUIIconListItem.h"
#include "game/ui/lists/MenuGUIMenuListItem.h"

namespace game {

void AddListClasses() {
    Classes& classes = NamedClasses();
    classes.Add<MenuGUIAgentListItem>();
    classes.Add<MenuGUIListItem>();
    classes.Add<MenuGUIMenuListItem>();
    classes.Add<MenuGUINoButtonListItem>();
    classes.Add<MenuGUIPerformanceListItem>();
    classes.Add<MultiButtonMenuGUIListItem>();
}

} // namespace game
