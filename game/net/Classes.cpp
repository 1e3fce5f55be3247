#include "game/net/Classes.h"
#include "game/net/boot/AwakeInitialize.h"
#include "game/net/boot/MenuGUI_Splash.h"
#include "game/net/boot/MenuGUI_Title.h"
#include "game/net/boot/MenuGUIDownloadAssets.h"
#include "game/net/boot/MenuGUILoginTypeDialog.h"
#include "game/net/boot/TitleCar.h"
#include "game/net/Communicator.h"
#include "game/net/ExecuteEvolutionAgent.h"

namespace game {

void AddNetClasses() {
    Classes& classes = NamedClasses();
    classes.Add<AwakeInitialize>();
    classes.Add<Communicator>();
    classes.Add<ExecuteEvolutionAgent>();
    classes.Add<MenuGUIDownloadAssets>();
    classes.Add<MenuGUILoginTypeDialog>();
    classes.Add<MenuGUI_Splash>();
    classes.Add<MenuGUI_Title>();
    classes.Add<TitleCar>();
}

} // namespace game
