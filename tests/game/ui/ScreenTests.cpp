#include "game/gamedata/MainManagements.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/ui/dialogs/DialogPreset.h"
#include "game/ui/dialogs/MenuGUIDialogParameter.h"
#include "tests/game/ui/MenuTest.h"

using Keys = std::vector<std::string>;

TEST_F(MenuTest, AScreenLeadsOnAndBack) {
    OpenMenu();
    EXPECT_EQ(shownKey(), "Menu_Home");
    Open("Page_A");
    Open("Page_B");
    EXPECT_EQ(root().screenHistory(), (Keys{"Menu_Home", "Page_A", "Page_B"}));
    player.Tap("BackPlace/Back");
    Settle();
    EXPECT_EQ(shownKey(), "Page_A");
    EXPECT_EQ(shown().notes, (Keys{"pre start", "init start", "pre back", "init back"}));
    Open("Page_B");
    EXPECT_EQ(shown().notes.back(), "init");
    EXPECT_EQ(root().screenHistory(), (Keys{"Menu_Home", "Page_A", "Page_B"}));
    EXPECT_EQ(ActiveScreens(), Keys{"Page_B"});
}

TEST_F(MenuTest, GoingBackShowsWhatWasThere) {
    OpenMenu();
    const auto open = [&](const char* key, const char* given) {
        root().LoadScreenContent<Page>(key, [given](Page& page, bool) { page.given = given; });
        Arrive(key);
    };
    const auto back = [&] {
        player.Tap("BackPlace/Back").Frames(2);
        Settle();
        return shownKey() + " " + shown().given;
    };
    open("Page_A", "first");
    open("Page_B", "bridge");
    shown().given += " crossed";                              // what the player does there stays
    open("Page_A", "second");
    EXPECT_EQ(back(), "Page_B bridge crossed");
    EXPECT_EQ(back(), "Page_A first");
    for (int i = 0; i < 12; ++i) Open(i % 2 ? "Menu_Agent" : "Page_B");
    for (int i = 0; i < 11; ++i) back();
    EXPECT_EQ(back(), "Page_A first") << "made anew, it is empty";
}

TEST_F(MenuTest, TheBackKeyLeavesAsTheButtonDoes) {
    OpenMenu();
    const auto framesToLeave = [&](const std::function<void()>& leave) {
        Open("Page_A");
        const auto page = MenuGUIContentBase::current();
        leave();
        int frames = 0;
        for (; page->isActiveScreen(); ++frames) player.Frames(1);
        Settle();
        return frames;
    };
    const int byButton = framesToLeave([&] { player.Tap("BackPlace/Back"); });
    EXPECT_GT(byButton, 2);
    EXPECT_NEAR(framesToLeave([&] { player.Press(Key::Escape); }), byButton, 1);
}

TEST_F(MenuTest, TheFirstScreenFollowsFromWhereThePlayerComes) {
    struct Case {
        const char* stage;
        MenuGUIRoot::FirstScreenKey first;
        Keys history;
    };
    using First = MenuGUIRoot::FirstScreenKey;
    for (const Case& c : {Case{"STG_D_00000001", First::Stage, {"Menu_Home", "Menu_Stage", "Menu_Stage_Daily"}},
                          Case{"STG_B_00000001_01", First::Stage, {"Menu_Home", "Menu_Stage", "Menu_Stage_L", "Menu_Stage_L_M"}},
                          Case{"", First::MenuList, {"Menu_Home", "Menu_MenuList"}}, Case{"", First::Home, {"Menu_Home"}},
                          Case{"", First(7), {"Menu_Home"}}}) {
        MainManagements::GetCurrentDatas()->currentStageData = c.stage;
        MenuGUIRoot::SetLoadFirstScreenKey(c.first);
        OpenMenu();
        EXPECT_EQ(root().screenHistory(), c.history);
        EXPECT_EQ(ActiveScreens(), Keys{c.history.back()});
    }
}

TEST_F(MenuTest, TheBackKeyAtBadMomentsLeavesOneScreenAndTheRightWay) {
    OpenMenu();
    Open("Page_A");
    for (int moment = 0; moment < 40; moment += 3) {          // frames after the switch began
        root().LoadScreenContent("Page_B");
        player.Frames(moment).Press(Key::Escape).Press(Key::Escape);
        Settle();
        ASSERT_EQ(ActiveScreens(), Keys{root().screenHistory().back()}) << moment;
        if (shownKey() == "Page_B") Open("Page_A"), root().RemoveHistoryScreenKey(1), root().RemoveHistoryScreenKey(1);
        if (shownKey() == "Menu_Home") Open("Page_A");
        ASSERT_EQ(root().screenHistory(), (Keys{"Menu_Home", "Page_A"})) << moment;
    }
}

TEST_F(MenuTest, TheBackKeySparesTheScreenBelowADialog) {
    OpenMenu();
    Open("Page_A");
    root().Start(DialogPreset::ShowOKDialog("待って"));
    player.Press(Key::Escape).Wait(1).Press(Key::Escape).Wait(1);
    EXPECT_EQ(shownKey(), "Page_A");
    EXPECT_TRUE(MenuGUIDialogParameter::isOpen());
}

TEST_F(MenuTest, TheWayBackEndsAtTheFirstScreen) {
    MuteLog(true);
    OpenMenu();
    player.Press(Key::Escape);
    Settle();
    Open("Page_A");
    EXPECT_EQ(shown().notes, (Keys{"pre start", "init start"}));     // nothing remains of the vain attempt
    MuteLog(false);
}

TEST_F(MenuTest, AScreenThatDoesNotExistCostsNothing) {
    MuteLog(true);
    OpenMenu();
    root().LoadScreenContent("Page_Nowhere");
    Settle();
    MuteLog(false);
    EXPECT_EQ(ActiveScreens(), Keys{"Menu_Home"});
    EXPECT_EQ(root().screenHistory(), Keys{"Menu_Home"});
}

TEST_F(MenuTest, AScreenThatFailsStillOffersTheWayBack) {
    OpenMenu();
    Open("Page_A");
    shown().isFailing = true;
    MuteLog(true);
    Open("Page_B");
    EXPECT_EQ(ActiveScreens(), Keys{"Page_B"});
    player.Tap("BackPlace/Back");
    Settle();
    MuteLog(false);
    EXPECT_EQ(shownKey(), "Page_A");
    player.Tap("BackPlace/Back");
    Settle();
    EXPECT_EQ(shownKey(), "Menu_Home");
}

TEST_F(MenuTest, AScreenMayAskSomethingBeforeItIsShown) {
    OpenMenu();
    Open("Page_A");
    shown().isAsking = true;
    Open("Page_B");
    root().LoadScreenContent("Page_A");
    root().LoadScreenContent("Page_Bare");                    // waits for its turn
    player.Tap("Dialog_Basic/Foot");
    Settle();
    EXPECT_EQ(ActiveScreens(), Keys{"Page_Bare"});
}

TEST_F(MenuTest, SwitchesOnTopOfEachOtherEndWithTheLastScreen) {
    OpenMenu();
    for (const char* key : {"Page_A", "Page_B", "Page_Bare", "Page_A"}) root().LoadScreenContent(key);
    Settle();
    EXPECT_EQ(ActiveScreens(), Keys{"Page_A"});
    EXPECT_EQ(root().screenHistory(), (Keys{"Menu_Home", "Page_A", "Page_B", "Page_Bare", "Page_A"}));
}

TEST_F(MenuTest, AScreenNotShownForLongIsMadeAnew) {
    OpenMenu();
    Open("Page_A");
    const Ref<MenuGUIContentBase> first = MenuGUIContentBase::current();
    for (int i = 0; i < 10; ++i) Open(i % 2 ? "Menu_Home" : "Page_B");
    EXPECT_TRUE(first);
    Open("Page_B");
    EXPECT_FALSE(first);
    Open("Page_A");
    EXPECT_EQ(shown().notes.back(), "init start");
    EXPECT_LE(root().screenHistory().size(), 20u);
}

TEST_F(MenuTest, TouchesComeBackWhenTheSceneGoesDuringASwitch) {
    OpenMenu();
    root().LoadScreenContent("Page_A");
    player.Frames(2);
    ASSERT_GT(MenuGUIBehaviour::raycastOffCount(), 0);
    OpenMenu();
    EXPECT_EQ(MenuGUIBehaviour::raycastOffCount(), 0);
    EXPECT_TRUE(MainManagements::isEnabledUIRaycast());
    EXPECT_EQ(ActiveScreens(), Keys{"Menu_Home"});
}
