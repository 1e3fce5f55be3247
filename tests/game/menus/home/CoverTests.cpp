/*
 * Tests the home screen: what covers it at the start, where its buttons lead, and how its figures
 * and banners move. Tests on HomeTest decide for themselves how the menu is first loaded, while
 * those on CoverTest begin with the home screen already open. Several tap twice or press Escape
 * twice on purpose, to show that a hasty player gets one screen or one dialog and not two.
 */
#include "engine/files/Files.h"
#include "engine/files/Folders.h"
#include "engine/interface/canvas/Image.h"
#include "game/gamedata/status/OptionState.h"
#include "game/menus/customize/MenuGUI_IncludeCar.h"
#include "game/menus/gacha/MenuGUI_Menu_Gacha.h"
#include "game/net/ServerSettings.h"
#include "game/ui/dialogs/MenuGUIDialogParameter.h"
#include "server/GameServer.h"
#include "tests/game/menus/home/HomeTest.h"

namespace {

/// The first screen of the menu, some time after the start of the game.
class CoverTest : public HomeTest {
protected:
    CoverTest() { world->Open("Menu_Home"); }
    std::string picture() { return player().Find("Banner/Picture")->Get<Image>()->sprite()->name; }
};

} // namespace

TEST_F(HomeTest, NoticesOpenOnceAndThenTheCarComes) {
    DateTime::Clock([] { return DateTime(2027, 1, 1); });     // a day by which there are some, whatever this machine's clock says
    // Home is asked for next, but the unread notices come up in its place. After they have been
    // seen, the later visit goes straight to home.
    current().isShowedInfomations = false;
    root().LoadScreenContent("Menu_Home");
    world->Arrive("Menu_Infomation");
    EXPECT_TRUE(player().Find("Menu_Infomation/List/Rows/0")) << "the notices came too late";
    player().Tap("BackPlace/Back");
    world->Arrive("Menu_Home");
    player().WaitFor([] { return bool(MenuGUI_IncludeCar::instancedCar()); }, 20, "the car");
    world->Open("Menu_MenuList").Open("Menu_Home");
    player().Wait(1);
    EXPECT_EQ(shownKey(), "Menu_Home");
    // Gives the real clock back, since a set one would last into the tests that follow.
    DateTime::Clock({});
}

TEST_F(HomeTest, TheMenuIsUncoveredWhenThereIsSomethingToSee) {
    for (const bool hasReadNotices : {true, false}) {
        current().isShowedInfomations = hasReadNotices;
        MenuGUIRoot::SetLoadFirstScreenKey(MenuGUIRoot::FirstScreenKey::Home);
        // Turns null when the old menu is destroyed. Without it, the wait could end at once on the
        // old root, which is still current and loaded.
        const Ref<MenuGUIRoot> former(&root());
        Scenes().Load("Menu");
        player().WaitFor([&] { return !former && MenuGUIRoot::current() && root().isLoadCompleted(); }, 20, "the menu");
        EXPECT_EQ(shownKey(), hasReadNotices ? "Menu_Home" : "Menu_Infomation");
        // The car is there only when home comes first; behind the notices it has not been made
        // yet.
        EXPECT_EQ(bool(MenuGUI_IncludeCar::instancedCar()), hasReadNotices);
    }
}

TEST_F(HomeTest, NobodyHasToBeOnline) {
    // Points the game at a server that does not answer. It is written before Kill, so that the
    // restarted game finds it.
    Files::Write(PersistentFolder() / "settings.json", R"({"server": "https://127.0.0.1:9/"})");
    Kill();
    world->Open("Menu_Home");
    player().Wait(5);
    EXPECT_FALSE(MenuGUIDialogParameter::isOpen());
    player().Tap("Menu_Home/Menu");
    world->Arrive("Menu_MenuList");
}

TEST_F(HomeTest, ASilentServerIsAskedOnceAtATime) {
    server::GameServer& server = *Servers().own();
    server.manner(server::GameServer::Manner::Silent);
    // Four visits, yet at most one request, as the first is still waiting for its answer.
    for (int visit = 0; visit < 4; ++visit) world->Open("Menu_Home").Open("Menu_MenuList");
    EXPECT_LE(server.requestCount(), 1);
}

TEST_F(CoverTest, DoorsLeadOnAndBack) {
    for (const auto& [door, key] : {std::pair("Notices", "Menu_Infomation"),
                                    {"Presents", "Menu_Present"},
                                    {"Menu", "Menu_MenuList"},
                                    {"Agent1", "Menu_Agent_Detail"}}) {
        // A second screen opened by the second tap would show below, where a single Escape has to
        // lead back to home.
        player().DoubleTap("Menu_Home/" + std::string(door));
        world->Arrive(key);
        player().Press(Key::Escape);
        world->Arrive("Menu_Home");
        ExpectSound(key);
    }
    player().Press(Key::Escape).Press(Key::Escape).Wait(1);
    EXPECT_EQ(MenuGUIDialogParameter::current().size(), 1u) << "one question, whether to leave";
    player().Tap("Dialog_Basic/Button1").Wait(1);
    EXPECT_EQ(shownKey(), "Menu_Home");
}

TEST_F(CoverTest, AnEmptyPlaceIsSeenAndLeadsNowhere) {
    // Kept over the change of screens, so the check further down looks at the same picture and not
    // at a new one.
    const auto face = player().Find("Agent2/Face")->Get<Image>();
    EXPECT_TRUE(face->enabled());
    // Places count from 0 here, so 1 is the one shown as Agent2.
    save().agentDeckState.currentSelectDeck()->currentAgentId[1].clear();
    world->Open("Menu_MenuList").Open("Menu_Home");
    EXPECT_FALSE(face->enabled());
    player().Tap("Menu_Home/Agent2").Wait(1);
    EXPECT_EQ(shownKey(), "Menu_Home");
}

TEST_F(CoverTest, FiguresSlideAwayAndStayAway) {
    const auto place = [this] { return player().Find("Strip/Figures")->position().x; };
    const float there = place();
    world->Open("Menu_MenuList").Open("Menu_Home");
    player().Tap("Strip/Toggle");
    // Read straight after the tap, while they are still sliding: a shift of 1000 or more by now
    // would be a jump.
    EXPECT_GT(place(), there - 1000) << "gone at once";
    player().Tap("Strip/Toggle").Wait(0.5);
    EXPECT_FALSE(OptionState::homeParameterShow()) << "the second tap counts only when they rest";
    const float gone = place();
    world->Open("Menu_MenuList").Open("Menu_Home");
    // Exactly equal and without a wait, so they must stand aside from the start and not slide
    // there again.
    EXPECT_EQ(place(), gone);
    player().Tap("Strip/Toggle").Wait(0.5);
    EXPECT_GT(place(), gone + 1000);
}

TEST_F(CoverTest, BannersGoRoundAndLeadOn) {
    std::set<std::string> seen;
    for (int i = 0; i < 6; ++i) {
        seen.insert(picture());
        player().Tap("Banner/Next").Wait(0.6);
    }
    const std::string first = picture();
    // Six taps have shown six different pictures, so there are at least that many banners.
    EXPECT_EQ(seen.size(), 6u);
    // One step back and one drag to the left, which leads on, cancel each other out.
    player().Tap("Banner/Former").Wait(0.6).Drag("Banner/Picture", {-300, 0}).Wait(0.6);
    EXPECT_EQ(picture(), first);
    player().Wait(4);
    EXPECT_EQ(picture(), first);
    // Together with the waits before, the banner rests for 4.6 seconds after the drag and has
    // moved on by 6.1.
    player().Wait(1.5);
    EXPECT_NE(picture(), first) << "it goes on by itself";

    while (picture() != "Home_PerformanceGacha") player().Tap("Banner/Next").Wait(0.6);
    player().Tap("Banner/Picture");
    world->Arrive("Menu_Gacha");
    EXPECT_EQ(dynamic_cast<MenuGUI_Menu_Gacha&>(*MenuGUIContentBase::current()).currentGachaType, GachaType::Parts);
}
