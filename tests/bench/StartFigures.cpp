#include "game/flow/ScreenTransition.h"
#include "game/net/boot/MenuGUI_Splash.h"
#include "game/net/boot/MenuGUI_Title.h"
#include "game/Tour.h"
#include "game/ui/base/MenuGUIBehaviour.h"
#include "game/ui/screens/MenuGUIContentBase.h"
#include "tests/bench/Table.h"
#include "tests/play/GameRun.h"

template <class T> static bool IsThere() {
    return Find<T>() && !ScreenTransition::isChanging() && MenuGUIBehaviour::raycastOffCount() == 0;
}

/// The second start on a device, from the program to the menu. `taskset -c 0,1` in front tells how a small machine fares.
void MeasureStart() {
    const auto device = GameRun::DeviceWithContent();
    GameRun(device).ReachMenu();

    std::unique_ptr<GameRun> game;
    const double made = SecondsOf([&] { game = std::make_unique<GameRun>(device, Wait::ForArrivals, DisplayMode::Offscreen); });
    const double splash = made + SecondsUntil(IsThere<MenuGUI_Splash>);
    game->player.Tap("Splash/Tap");
    Row("From the start to the title, the player's tap not counted", 1.5, splash + SecondsUntil(IsThere<MenuGUI_Title>), "s");
    Row("A picture of the title", 33, TimesOfFrames(60, 1 / 30.0).middle, "ms");
    game->player.Tap("Title/GoMenu");
    Row("From the title to the menu", 1.5, SecondsUntil(IsThere<MenuGUIContentBase>), "s");
    game->player.Wait(3);
    Row("A picture of the menu", 33, TimesOfFrames(60, 1 / 30.0).middle, "ms");
    Row("Memory in the menu, measured alone", 250, MemoryInUse(), "MiB");
}
