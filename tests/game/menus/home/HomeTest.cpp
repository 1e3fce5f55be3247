#include "tests/game/menus/home/HomeTest.h"
#include "engine/assets/Resources.h"
#include "game/menus/agent/Classes.h"
#include "game/menus/agent/MenuGUI_Menu_Gacha.h"
#include "game/menus/customize/Classes.h"
#include "game/menus/home/Classes.h"
#include "game/menus/stage/Classes.h"
#include "game/net/Classes.h"
#include "game/net/ServerSettings.h"
#include "game/presentation/Classes.h"

static void AddMenuClasses() {
    AddPresentationClasses();
    AddNetClasses();
    AddHomeClasses();
    AddCustomizeClasses();
    AddAgentClasses();
    AddStageClasses();
    NamedClasses().Add<MenuGUI_Menu_Gacha>();
}

HomeTest::HomeTest() { Begin(); }

void HomeTest::Begin() {
    world =
        std::make_unique<MenuWorld>(WorldSetup{.addClasses = AddMenuClasses, .device = device ? device->path : std::filesystem::path()});
    world->engine.Add<GameServers>();
    PackagedResources().AddFolder("tests/game/menus/home/content");   // screens to which these lead, in case there are none yet
    MenuGUIRoot::SetLoadFirstScreenKey(MenuGUIRoot::FirstScreenKey::MenuList);
    world->OpenMenu().Arrive("Menu_MenuList");
}

void HomeTest::Swipe(Vector2 from, Vector2 to) {
    Input().Press(0, from);
    for (int i = 0; i <= 5; ++i) {
        player().Frames(1);
        Input().Move(0, glm::mix(from, to, float(i) / 5));
    }
    player().Frames(1);
    Input().Release(0, to);
    player().Frames(2);
}

void HomeTest::ExpectSound(const std::string& after) {
    EXPECT_EQ(MenuWorld::ActiveScreens(), std::vector{root().screenHistory().back()}) << after;
    EXPECT_TRUE(GameWorld::isTouchable()) << after;
}

void HomeTest::Kill() {
    auto left = GameWorld::DeviceAfterKill();
    world.reset();
    device = std::move(left);
    Begin();
}
