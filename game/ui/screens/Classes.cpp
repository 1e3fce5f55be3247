#include "game/ui/screens/Classes.h"
#include "engine/interface/text/Label.h"
#include "game/ui/screens/Menu_Tap_Effect.h"
#include "game/ui/screens/MenuGUI_LoadingScreen.h"
#include "game/ui/screens/MenuGUIBackButton.h"
#include "game/ui/screens/MenuGUICommons.h"
#include "game/ui/screens/MenuGUIContentBase.h"
#include "game/ui/screens/MenuGUIFollowing.h"
#include "game/ui/screens/MenuGUIHighlight.h"
#include "game/ui/screens/MenuGUILoading.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "game/ui/screens/MenuGUIScreenSaver.h"
#include "game/words/Word.h"

namespace game {

void AddScreenClasses() {
    Label::words() = WordOrText;
    Classes& classes = NamedClasses();
    classes.Add<MenuGUIBackButton>();
    classes.Add<MenuGUICommons>();
    classes.Add<MenuGUIContentBase>();
    classes.Add<MenuGUIFollowing>();
    classes.Add<MenuGUIHighlight>();
    classes.Add<MenuGUILoading>();
    classes.Add<MenuGUIRoot>();
    classes.Add<MenuGUIScreenSaver>();
    classes.Add<MenuGUI_LoadingScreen>();
    classes.Add<Menu_Tap_Effect>();
}

} // namespace game
