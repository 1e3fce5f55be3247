#include "game/ui/dialogs/Classes.h"
#include "game/ui/dialogs/MenuGUIUseItemDialog.h"
#include "game/ui/dialogs/MenuGUIVerticalBasicDialog.h"

namespace game {

void AddDialogClasses() {
    Classes& classes = NamedClasses();
    classes.Add<MenuGUIDialogBasic>();
    classes.Add<MenuGUIUseItemDialog>();
    classes.Add<MenuGUIVerticalBasicDialog>();
}

} // namespace game
