#include "engine/interface/canvas/CanvasGroup.h"
#include "engine/interface/controls/Toggle.h"
#include "engine/interface/text/Label.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/ui/base/InputBlock.h"
#include "game/ui/base/MenuGUIUtility.h"
#include "game/ui/screens/MenuGUICommons.h"
#include "tests/game/ui/MenuTest.h"

static int LitTab() {
    for (int tab = 0; tab < 6; ++tab)
        if (MenuGUICommons::current()->CommonsDisable(tab)->isOn()) return tab;
    return -1;
}

TEST_F(MenuTest, ATabLeadsToItsScreenUnlessTheShownOneObjects) {
    OpenMenu();
    player.Tap("Tabs/Agent");
    Settle();
    EXPECT_EQ(shownKey(), "Menu_Agent");
    EXPECT_EQ(LitTab(), 1);
    player.Press(Key::Escape);
    Settle();
    EXPECT_EQ(shownKey(), "Menu_Home");
    EXPECT_EQ(LitTab(), 0);

    shown().isStaying = true;
    for (int attempt = 0; attempt < 2; ++attempt) {
        player.Tap("Tabs/Agent").Wait(1);
        EXPECT_EQ(shownKey(), "Menu_Home");
        EXPECT_EQ(LitTab(), 0);
    }
    shown().isStaying = false;

    shown().isFailing = true;
    MuteLog(true);
    player.Tap("Tabs/Agent").Wait(1);
    MuteLog(false);
    EXPECT_EQ(LitTab(), 0);
    shown().isFailing = false;
    player.Tap("Tabs/Agent");
    Settle();
    EXPECT_EQ(shownKey(), "Menu_Agent");
}

TEST_F(MenuTest, ThePictureBehindAPageGoesWithItBeforeOneThatHidesIt) {
    OpenMenu();
    const auto picture = player.Find("Background/Road")->Get<CanvasGroup>();
    EXPECT_EQ(picture->alpha, 1);
    root().LoadScreenContent("Page_Full");
    player.WaitFor([] { return shownKey() == "Page_Full"; }, 5, "the next page");
    EXPECT_EQ(picture->alpha, 0);
    Settle();
    Open("Page_A");
    EXPECT_EQ(picture->alpha, 1);
}

TEST_F(MenuTest, TheLitTabLeadsHomeFromBelow) {
    MainManagements::GetCurrentDatas()->currentStageData = "STG_B_00000001_01";
    MenuGUIRoot::SetLoadFirstScreenKey(MenuGUIRoot::FirstScreenKey::Stage);
    OpenMenu();
    ASSERT_EQ(shownKey(), "Menu_Stage_L_M");
    player.Tap("Tabs/Home");                                  // it is lit since the start
    Arrive("Menu_Home");

    player.Tap("Tabs/Agent");
    Arrive("Menu_Agent");
    Open("Page_A");
    player.Tap("Tabs/Agent");
    Arrive("Menu_Agent");
    player.Tap("Tabs/Agent").Wait(1);                         // it is shown already
    EXPECT_EQ(root().screenHistory(), (std::vector<std::string>{"Menu_Home", "Menu_Stage", "Menu_Stage_L", "Menu_Stage_L_M", "Menu_Home",
                                                                "Menu_Agent", "Page_A", "Menu_Agent"}));
}

TEST_F(MenuTest, TheWayBackLightsTheTabThatWasLit) {
    OpenMenu();
    Open("Page_A");
    player.Tap("Tabs/Agent");
    Arrive("Menu_Agent");
    player.Tap("BackPlace/Back");
    Arrive("Page_A");
    EXPECT_EQ(LitTab(), 0);
    player.Tap("Tabs/Agent");
    Arrive("Menu_Agent");
}

TEST_F(MenuTest, ScreensWithoutTheFrameHideItAndBringItBack) {
    OpenMenu();
    Open("Page_Bare");
    EXPECT_FALSE(player.CanTap("Tabs/Agent"));
    Open("Page_A");
    EXPECT_TRUE(player.CanTap("Tabs/Agent"));
}

TEST_F(MenuTest, AFullTankIsPaidForOnceAndOnlyWhenItIsNeeded) {
    OpenMenu();
    PlayerState& state = save().playerState;
    ItemState& items = save().itemState;
    struct Case {
        int stamina, neon, tickets;
        bool isTicket, isSufficient;
        int neonLeft, ticketsLeft;
    };
    const int full = state.maxStamina();
    for (const Case& c : {Case{full, 500, 1, false, true, 500, 1}, Case{0, 99, 1, false, false, 99, 1}, Case{0, 100, 1, false, true, 0, 1},
                          Case{0, 100, 0, true, false, 100, 0}, Case{3, 100, 1, true, true, 100, 0}}) {
        state.Stamina(c.stamina);
        state.freeBillingCurrency(c.neon);
        items.staminaRecoveryTicket(c.tickets);
        std::optional<bool> answer;
        const auto frame = MenuGUICommons::current();
        frame->Start(frame->RecoveryStamina(c.isTicket, [&](bool isSufficient) { answer = isSufficient; }));
        player.Tap("Dialog_Basic/Foot").WaitFor([&] { return answer.has_value(); });
        EXPECT_EQ(*answer, c.isSufficient);
        EXPECT_EQ(state.totalBillingCurrency(), c.neonLeft);
        EXPECT_EQ(items.staminaRecoveryTicket(), c.ticketsLeft);
        EXPECT_EQ(state.isMaxStamina(), c.isSufficient);
        Settle();
    }
}

TEST_F(MenuTest, AnotherLanguageReachesEveryLabelOnTheScreen) {
    OpenMenu();
    const auto tab = player.Find("Tabs/Home/Text")->Get<Label>();
    EXPECT_EQ(tab->text(), "ホーム");
    MenuGUIUtility::SetGUILanguage(SystemLanguage::English);
    EXPECT_EQ(tab->text(), "Home");
    Settle();
    EXPECT_EQ(shown().notes.back(), "init");                  // it fills its rows again
}

TEST_F(MenuTest, TouchesComeBackWithTheLastBlock) {
    MenuGUIBehaviour::SetRaycastEnabled(true);                // nothing to give back
    {
        InputBlock first;
        InputBlock second = std::move(first);
        InputBlock third;
        third.Release();
        third.Release();
        EXPECT_FALSE(MainManagements::isEnabledUIRaycast());
    }
    EXPECT_TRUE(MainManagements::isEnabledUIRaycast());
}
