/*
 * Builds the world for the menu tests and gives them their shared gestures and checks. The
 * constructor runs Begin, so a test starts with the menu already open; Kill runs it again on the
 * files that the old world left behind.
 */
#include "tests/game/menus/home/HomeTest.h"
#include "engine/assets/Resources.h"
#include "engine/interface/controls/Button.h"
#include "engine/values/Format.h"
#include "game/menus/agent/Classes.h"
#include "game/menus/customize/Classes.h"
#include "game/menus/customize/MenuGUI_IncludeCar.h"
#include "game/menus/event/Classes.h"
#include "game/menus/gacha/Classes.h"
#include "game/menus/home/Classes.h"
#include "game/menus/powerup/Classes.h"
#include "game/menus/shop/Classes.h"
#include "game/menus/stage/Classes.h"
#include "game/net/Classes.h"
#include "game/net/ServerSettings.h"
#include "game/presentation/Classes.h"
#include "game/race/course/Classes.h"

static void AddMenuClasses() {
    AddPresentationClasses();
    AddCourseClasses();                                       // cutscenes show roads
    AddNetClasses();
    AddHomeClasses();
    AddCustomizeClasses();
    AddAgentClasses();
    AddPowerUpClasses();
    AddStageClasses();
    AddEventClasses();
    AddShopClasses();
    AddGachaClasses();
}

HomeTest::HomeTest(DisplayMode display) : m_Display(display) { Begin(); }

// Without a kill before it there is no device and the path stays empty. The save and the first
// screen must be set before OpenMenu, which starts the menu with them.
void HomeTest::Begin() {
    const std::filesystem::path folder = device ? device->path : std::filesystem::path();
    world = std::make_unique<MenuWorld>(WorldSetup{.addClasses = AddMenuClasses, .device = folder, .display = m_Display});
    world->engine.Add<GameServers>();
    PackagedResources().AddFolder("tests/game/menus/home/content");   // screens to which these lead, in case there are none yet
    current().isShowedInfomations = true;
    // Asked first, so that a save which came through a kill keeps its own count.
    if (!save().playerState.hasRaced()) save().playerState.totalWinCount(1);          // nobody offers to practise
    MenuGUIRoot::SetLoadFirstScreenKey(MenuGUIRoot::FirstScreenKey::MenuList);
    world->OpenMenu().Arrive("Menu_MenuList");
}

bool HomeTest::isInteractable(std::string_view button) { return player().Find(button)->Get<Button>()->interactable(); }

// Rows hold five icons, with rows counted from 0 and icons from 1: number 7 gives row 7 / 5 = 1
// and icon 7 % 5 + 1 = 3.
std::string HomeTest::icon(int number) { return Format("{0}/Icons/Rows/{1}/{2}", shownKey(), number / 5, number % 5 + 1); }

void HomeTest::Swipe(Vector2 from, Vector2 to) {
    Input().Press(0, from);
    // Six moves at 0, 0.2 and so on up to 1 of the way, with a frame before each, so the game sees
    // a moving finger and not a jump.
    for (int i = 0; i <= 5; ++i) {
        player().Frames(1);
        Input().Move(0, glm::mix(from, to, float(i) / 5));
    }
    player().Frames(1);
    Input().Release(0, to);
    player().Frames(2);
}

void HomeTest::WaitForCar() {
    player().WaitFor([] { return !MenuGUI_IncludeCar::isInstancingCarOrGarage(); }, 30, "the car").Frames(2);
}

void HomeTest::ExpectSound(const std::string& after) {
    EXPECT_EQ(MenuWorld::ActiveScreens(), std::vector{root().screenHistory().back()}) << after;
    EXPECT_TRUE(GameWorld::isTouchable()) << after;
}

void HomeTest::Kill() {
    // The order matters: the files are taken while the old world still exists, and that world is
    // gone before its former folder is replaced and a new one begins. References from player() end
    // here.
    auto left = GameWorld::DeviceAfterKill();
    world.reset();
    device = std::move(left);
    Begin();
}
