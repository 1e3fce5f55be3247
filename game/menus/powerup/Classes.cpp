#include "game/menus/powerup/Classes.h"
#include "game/menus/powerup/MenuGUI_Menu_PowerUp.h"
#include "game/menus/powerup/SourceViews.h"
#include "game/menus/powerup/SynthesisLists.h"

namespace game {

void AddPowerUpClasses() {
    Classes& classes = NamedClasses();
    classes.Add<MenuGUI_Menu_Agent_Synthetic>();
    classes.Add<MenuGUI_Menu_Agent_Synthetic_MaterialSelect>();
    classes.Add<MenuGUI_Menu_Agent_Synthetic_SourceView>();
    classes.Add<MenuGUI_Menu_Performance_Syntetic>();
    classes.Add<MenuGUI_Menu_Performance_Syntetic_MaterialSelect>();
    classes.Add<MenuGUI_Menu_Performance_Syntetic_SourceView>();
    classes.Add<MenuGUI_Menu_PowerUp>();
}

} // namespace game
