#include "game/ui/screens/Classes.h"
#include "engine/interface/Label.h"
#include "game/presentation/cameras/CameraLayerDatabase.h"
#include "game/ui/screens/MenuGUIAnnounceControl.h"
#include "game/ui/screens/MenuGUIBackButton.h"
#include "game/ui/screens/MenuGUICommons.h"
#include "game/ui/screens/MenuGUIConstDatas.h"
#include "game/ui/screens/MenuGUIContentBase.h"
#include "game/ui/screens/MenuGUILoading.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "game/ui/screens/MenuGUI_LoadingScreen.h"
#include "game/ui/words/Word.h"

namespace game {

void AddScreenClasses() {
    Label::words() = WordOrText;
    Classes& classes = NamedClasses();
    classes.Add<CameraLayerDatabase>();
    classes.Add<MenuGUIAnnounceControl>();
    classes.Add<MenuGUIBackButton>();
    classes.Add<MenuGUICommons>();
    classes.Add<MenuGUIContentBase>();
    classes.Add<MenuGUIConstDatas>();
    classes.Add<MenuGUILoading>();
    classes.Add<MenuGUIRoot>();
    classes.Add<MenuGUI_LoadingScreen>();
}

} // namespace game
