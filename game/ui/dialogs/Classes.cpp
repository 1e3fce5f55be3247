#include "game/ui/dialogs/Classes.h"
#include "game/ui/dialogs/MenuGUIAccountTypeDialog.h"
#include "game/ui/dialogs/MenuGUICommunicationDialog.h"
#include "game/ui/dialogs/MenuGUIGetRewardDialog.h"
#include "game/ui/dialogs/MenuGUIInputTypeDialog.h"
#include "game/ui/dialogs/MenuGUILongMessageDialog.h"
#include "game/ui/dialogs/MenuGUINaviMessageDialog.h"
#include "game/ui/dialogs/MenuGUIUseItemDialog.h"
#include "game/ui/dialogs/MenuGUIVerticalBasicDialog.h"
#include "game/ui/dialogs/MenuGUIYesNoInputTypeDialog.h"
#include "game/ui/dialogs/TypedText.h"

namespace game {

void AddDialogClasses() {
    Classes& classes = NamedClasses();
    classes.Add<MenuGUIDialogBasic>();
    classes.Add<MenuGUIUseItemDialog>();
    classes.Add<MenuGUIVerticalBasicDialog>();
    classes.Add<MenuGUILongMessageDialog>();
    classes.Add<MenuGUICommunicationDialog>();
    classes.Add<MenuGUIGetRewardDialog>();
    classes.Add<MenuGUINaviMessageDialog>();
    classes.Add<TypedText>();

    classes.Add<MenuGUIInputTypeDialog>();
    classes.Add<MenuGUIYesNoInputTypeDialog>();
    classes.Add<MenuGUIAccountTypeDialog>();
}

} // namespace game
