#include "game/menus/customize/Classes.h"
#include "game/menus/customize/LookCameraTransitionManager.h"
#include "game/menus/customize/MenuGUI_Menu_Customize_View.h"

namespace game {

void AddCustomizeClasses() {
    Classes& classes = NamedClasses();
    classes.Add<LookCameraTransitionManager>();
    classes.Add<MenuGUI_Menu_Customize_View>();
}

} // namespace game
