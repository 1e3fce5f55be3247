/*
 * Plays the lottery through its screens, from the tap on a button to the result and back. The
 * fixture gives the player 5000 to spend. Most tests open the lottery with OpenLottery, confirm a
 * draw with Draw, skip the show with ArriveAtResult, and then compare the balance, the save and
 * the results on screen. The last one opens the result screens directly.
 */
#include "engine/interface/controls/Toggle.h"
#include "engine/interface/text/Label.h"
#include "engine/values/Format.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"
#include "game/menus/gacha/MenuGUI_Menu_Gacha.h"
#include "game/presentation/cutscenes/CutsceneManager.h"
#include "game/ui/dialogs/MenuGUIDialogParameter.h"
#include "tests/game/menus/home/HomeTest.h"

namespace {

class GachaTest : public HomeTest {
protected:
    GachaTest() { save().playerState.freeBillingCurrency(5000); }

    static int neon() { return save().playerState.totalBillingCurrency(); }

    // The type is set on the screen as it loads, so it opens on that lottery without a tap on a
    // tab.
    void OpenLottery(GachaType type = GachaType::Agent) {
        root().LoadScreenContent<MenuGUI_Menu_Gacha>("Menu_Gacha",
                                                     [type](MenuGUI_Menu_Gacha& gacha, bool) { gacha.currentGachaType = type; });
        world->Arrive("Menu_Gacha");
    }
    // Taps the button and then the confirming one in the dialog. Nothing is drawn before the
    // second tap.
    void Draw(const std::string& button) { player().Tap("Menu_Gacha/" + button).Tap("Dialog_Basic/Button2"); }
    /// Whatever the lottery shows first.
    void ArriveAtResult(const std::string& key) {
        // Skips at each look and not just once, since a cutscene may begin only after the wait has
        // started.
        player().WaitFor([&] {
            CutsceneManager::SkipCutscene();
            return shownKey() == key;
        }, 60, key);
        world->Arrive(key);
    }
    int shownResults() {
        // Counts up to the first gap, so results 0 to 9 make 10.
        int shown = 0;
        while (player().Find("Results/" + std::to_string(shown))) ++shown;
        return shown;
    }
};

} // namespace

TEST_F(GachaTest, EachLotteryLeadsToItsResultAndBack) {
    const struct {
        const char* tab;
        const char* result;
        int price;
    } lotteries[] = {{"Agents", "Menu_Gacha_Result_Agent", 2700},
                     {"Parts", "Menu_Gacha_Result_Performance", 2700},
                     {"Exterior", "Menu_Gacha_Result_Exterior", 900}};
    OpenLottery();
    for (const auto& [tab, result, price] : lotteries) {
        // Set anew for each lottery, so that the price can be read off the balance whatever the
        // round before has cost.
        save().playerState.freeBillingCurrency(3000);
        player().Tap("Tabs/" + std::string(tab)).Wait(0.5);
        Draw("Ten");
        ArriveAtResult(result);
        EXPECT_EQ(neon(), 3000 - price);
        EXPECT_EQ(shownResults(), 10);
        player().Press(Key::Escape);
        world->Arrive("Menu_Gacha");
        EXPECT_TRUE(player().Find("Tabs/" + std::string(tab))->Get<Toggle>()->isOn()) << "the same lottery again";
        ExpectSound(result);
    }
}

TEST_F(GachaTest, TwoTapsDrawOnce) {
    OpenLottery();
    player().DoubleTap("Menu_Gacha/One").Wait(0.5);
    player().DoubleTap("Dialog_Basic/Button2");
    // Once the draw is confirmed, going back must not call it off: the result still comes.
    player().Press(Key::Escape);
    ArriveAtResult("Menu_Gacha_Result_Agent");
    // 5000 less a single price of 300. A second draw would leave 4400.
    EXPECT_EQ(neon(), 4700);
    EXPECT_EQ(shownResults(), 1);
}

TEST_F(GachaTest, WhoCannotPayKeepsAll) {
    OpenLottery();
    // One less than a single draw costs. First the question is cancelled, then it is confirmed,
    // and neither may change the balance.
    save().playerState.freeBillingCurrency(299);
    player().Tap("Menu_Gacha/One").Tap("Dialog_Basic/Button1").Wait(1);
    EXPECT_FALSE(MenuGUIDialogParameter::isOpen()) << "cancelled";
    Draw("One");
    player().Wait(1);
    EXPECT_NE(world->TextOf("Dialog_Basic/Message/Text").find("ネオン"), std::string::npos);
    player().Tap("Dialog_Basic/Button1").Wait(1);
    EXPECT_EQ(shownKey(), "Menu_Gacha");
    EXPECT_EQ(neon(), 299);
    EXPECT_FALSE(player().Find("Menu_Gacha/Ticket")) << "no tickets, no button";
    ExpectSound("a draw that was too dear");
}

TEST_F(GachaTest, TheLimitedLotteryTakesNothing) {
    // The ticket is there to show that even owning one brings up no button.
    save().itemState.limitedGachaTickets.normal(1);
    OpenLottery(GachaType::Limited);
    EXPECT_TRUE(player().Find("Menu_Gacha/Nothing"));
    for (const char* button : {"One", "Ten", "Ticket"}) EXPECT_FALSE(player().Find(std::string("Menu_Gacha/") + button)) << button;
}

TEST_F(GachaTest, AKillDuringTheDrawLosesNothingAndGivesNothingBack) {
    OpenLottery();
    Draw("Ten");
    // 5000 less 2700: the price is gone before any result is shown. The ids are copied out now,
    // because Kill ends the game that holds the results.
    player().WaitFor([] { return neon() == 2300; });
    std::vector<std::string> won;
    for (const auto& [agent, wasKnown] : current().gachaOperatorsStatusList) won.push_back(agent->id());
    Kill();
    EXPECT_EQ(neon(), 2300);
    ASSERT_EQ(won.size(), 10u);
    for (const std::string& id : won) EXPECT_TRUE(save().agentState.ContainsId(id)) << id;
}

TEST_F(GachaTest, TheResultTellsWhatCameOfExteriorPartsThatWereThere) {
    // With all parts owned, each of the ten becomes points. Starting from 0, the total is what
    // this draw alone has brought, and the screen has to name it.
    for (const auto& parts : MasterDataManager::exteriors())
        save().exteriorState.AddOrIgnore(std::make_shared<ExteriorPartsState>(parts->id()));
    save().itemState.exchangePoints(0);
    OpenLottery(GachaType::Exterior);
    Draw("Ten");
    ArriveAtResult("Menu_Gacha_Result_Exterior");
    const std::string said = MenuGUIContentBase::current()->screenDescription();
    EXPECT_NE(said.find(Format("{0:N0}pt", save().itemState.exchangePoints())), std::string::npos) << said;
}

TEST_F(GachaTest, ALongPressShowsMoreAndTheLockIsThatOfTheOwnedOne) {
    // Finds the entry in the save that has the drawn id. Since all parts are owned beforehand, the
    // drawn one is a further copy, and the lock has to reach the owned entry.
    const auto owned = [](const auto& list, const auto& results) { return list[results.at(0).first->id()]; };
    for (const auto& parts : MasterDataManager::performances())
        save().performanceState.AddOrIgnore(std::make_shared<PerformancePartsState>(parts->id()));
    OpenLottery(GachaType::Parts);
    Draw("One");
    ArriveAtResult("Menu_Gacha_Result_Performance");
    player().Hold("Results/0", 1).Tap("Dialog_PerformanceDetail/Lock").Tap("Dialog_PerformanceDetail/Close").Wait(1);
    EXPECT_TRUE(owned(save().performanceState, current().gachaPerformancePartsStateList)->isLock());

    player().Press(Key::Escape);
    world->Arrive("Menu_Gacha");
    player().Tap("Tabs/Agents").Wait(0.5);
    Draw("Ten");
    ArriveAtResult("Menu_Gacha_Result_Agent");
    // Remembered from the last place, so that coming back from the details must show the same ten
    // in the same order and not a shorter or newly mixed list.
    const std::string name = world->TextOf("Results/9/Name");
    player().Hold("Results/0", 1);
    world->Arrive("Menu_Agent_Detail");
    player().Press(Key::Escape);
    world->Arrive("Menu_Gacha_Result_Agent");
    EXPECT_EQ(shownResults(), 10);
    EXPECT_EQ(world->TextOf("Results/9/Name"), name);
}

TEST_F(GachaTest, TheGuideGoesOnAtTheResultAndLightsTheWayBack) {
    // Each pair is the guide's state before and after. The result screen is opened without a draw,
    // so it is the screen itself that moves the guide on.
    for (const auto& [before, after] : {std::pair{TutorialState::AgentGachaPhase, TutorialState::AgentOrganizationStart},
                                        {TutorialState::PerformanceGachaPhase, TutorialState::EquipPartsStart}}) {
        save().playerState.tutorialState(before);
        world->Open("Menu_Gacha_Result_Agent");
        player().Wait(1);
        EXPECT_EQ(save().playerState.tutorialState(), after);
        player().Tap("BackPlace/Back");
        world->Arrive("Menu_MenuList");
    }
}
