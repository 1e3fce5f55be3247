#include "game/menus/customize/Classes.h"
#include "game/menus/customize/exterior/MenuGUI_Menu_Customize_Exterior.h"
#include "game/menus/customize/exterior/MenuGUIMaterialPreview.h"
#include "game/menus/customize/LookCameraTransitionManager.h"
#include "game/menus/customize/MenuGUI_Menu_Customize.h"
#include "game/menus/customize/MenuGUI_Menu_Customize_Performance.h"
#include "game/menus/customize/MenuGUI_Menu_Customize_View.h"

namespace game {

void AddCustomizeClasses() {
    Classes& classes = NamedClasses();
    classes.Add<LookCameraTransitionManager>();
    classes.Add<MenuGUIMaterialPreview>();
    classes.Add<MenuGUI_Menu_Customize>();
    classes.Add<MenuGUI_Menu_Customize_Exterior>();
    classes.Add<MenuGUI_Menu_Customize_Performance>();
    classes.Add<MenuGUI_Menu_Customize_View>();
}

} // namespace game
