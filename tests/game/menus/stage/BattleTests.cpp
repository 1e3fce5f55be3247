/*
 * Goes from the choice of a course through rivals and helper, then to history, ranking and event.
 * A battle is paid for in challenge points when the course is confirmed, and the choice is kept in
 * the shared data behind current(). The tests set points and neon, answer the dialogs by button
 * number and then look at the screen reached and what was spent. The event test works on a row of
 * master data that all tests share, and has to leave it as it was.
 */
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"
#include "game/gamedata/RaceParameters.h"
#include "game/ui/dialogs/MenuGUIDialogParameter.h"
#include "tests/game/menus/home/HomeTest.h"

namespace {

constexpr int neonForPoints = ConfigDatas::staminaRecoveryBillingCurrencyCount;

/// Before a battle: the first course costs one challenge point, the last one two.
class BattleTest : public HomeTest {
protected:
    BattleTest() {
        save().playerState.freeBillingCurrency(0);
        save().playerState.compensationBillingCurrency(0);
    }
    static PvAI_State& battles() { return save().pvAIState; }
    // In a question button 1 declines and button 2 accepts. A notice is closed with button 1.
    void Answer(int button) { player().Tap("Dialog_Basic/Button" + std::to_string(button)).Wait(1); }
};

} // namespace

TEST_F(BattleTest, ACourseIsPaidForOnce) {
    battles().challengingPlayCount(3);
    world->Open("Menu_Stage_RegularBattle");
    player().DoubleTap("List/Rows/2").Wait(1);
    Answer(1);                                                // no
    EXPECT_EQ(battles().challengingPlayCount(), 3);
    // Declining leaves no course chosen.
    EXPECT_EQ(current().currentStageData, "");

    player().DoubleTap("List/Rows/2").Wait(1);
    player().DoubleTap("Dialog_Basic/Button2");
    world->Arrive("Menu_Stage_RivalSelect");
    // Two points for the last course, taken once although both taps were double: 3 - 2 = 1.
    EXPECT_EQ(battles().challengingPlayCount(), 1);
    EXPECT_EQ(current().currentStageData, "STG_A_00000001_03");
    Kill();
    EXPECT_EQ(battles().challengingPlayCount(), 1) << "who pulls the plug has paid too";
}

// Without points, accepting the course leads to a second question, whether to buy points for neon.
// The cases differ in the answer to it and in the purse.
TEST_F(BattleTest, NeonBuysAFullSetOfChallenges) {
    const struct {
        const char* what;
        int points, neon;
        bool buys;
        int pointsAfter, neonAfter;
        bool arrives;
    } cases[] = {
        {"declined", 0, neonForPoints, false, 0, neonForPoints, false},
        {"too poor", 0, neonForPoints - 1, true, 0, neonForPoints - 1, false},
        {"just enough", 0, neonForPoints, true, 4, 0, true},
    };
    for (const auto& test : cases) {
        SCOPED_TRACE(test.what);
        battles().challengingPlayCount(test.points);
        save().playerState.compensationBillingCurrency(test.neon);
        world->Open("Menu_Stage_RegularBattle");
        player().Tap("List/Rows/0").Wait(1);
        Answer(2);
        Answer(test.buys ? 2 : 1);
        // A notice may follow, as for the player who is too poor. It has to be closed before the
        // screen below can be judged.
        if (MenuGUIDialogParameter::isOpen()) Answer(1);
        world->Settle();
        EXPECT_EQ(battles().challengingPlayCount(), test.pointsAfter);
        EXPECT_EQ(save().playerState.totalBillingCurrency(), test.neonAfter);
        EXPECT_EQ(shownKey(), test.arrives ? "Menu_Stage_RivalSelect" : "Menu_Stage_RegularBattle");
    }
}

TEST_F(BattleTest, ARivalIsChosenOnceAndForAll) {
    battles().challengingPlayCount(5);
    world->Open("Menu_Stage_RegularBattle");
    player().Tap("List/Rows/0").Wait(1);
    Answer(2);
    world->Arrive("Menu_Stage_RivalSelect");
    const std::string name = world->TextOf("List/Rows/1/UserName");

    player().Tap("Tabs/Agent").Wait(1);                       // leaving is asked about
    Answer(1);
    world->Settle();
    EXPECT_EQ(shownKey(), "Menu_Stage_RivalSelect");
    // Staying must not draw new rivals, or a player could ask for others until an easy one comes.
    EXPECT_EQ(world->TextOf("List/Rows/1/UserName"), name);

    player().Tap("List/Rows/1").Wait(1);
    Answer(2);
    world->Arrive("Menu_Stage_Helper");
    EXPECT_EQ(current().pvAiRival->userName(), name);
    const RaceLevel& level = MasterDataManager::stages()["STG_A_00000001_01"]->GetLevelFromDifficulty(Difficulty::Easy);
    // The goal of the race comes from the rival and not straight from the course, but has to lie
    // between the gold and the bronze time of the easy level.
    const float goalTime = current().raceParameters->raceLevel().bronzeGoalTime();
    EXPECT_GE(goalTime, level.goldGoalTime());
    EXPECT_LE(goalTime, level.bronzeGoalTime());
    player().Press(Key::Escape);
    world->Arrive("Menu_Stage_RivalSelect");
    EXPECT_EQ(world->TextOf("List/Rows/1/UserName"), name) << "the way back finds the same three";

    player().Tap("GiveUp").Wait(1);
    Answer(2);
    world->Arrive("Menu_Stage_RegularBattle");
    // Giving up returns no point: the one paid at the start is gone, 5 - 1 = 4.
    EXPECT_EQ(battles().challengingPlayCount(), 4) << "nothing comes back";
}

TEST_F(BattleTest, RecordsAndRewards) {
    world->Open("Menu_Stage_RegularBattle_History");
    EXPECT_TRUE(player().Find("Menu_Stage_RegularBattle_History/Nothing"));
    // Added oldest first, while the screen lists the newest first, so row 0 must have the second
    // name.
    for (const char* name : {"古い相手", "新しい相手"}) save().pvAiHistoryState.Add(std::make_shared<PvAiHistoryState>())->userName(name);
    world->Open("Menu_Stage_RegularBattle");
    EXPECT_FALSE(player().Find("RankPlate")) << "without a ranking nobody is promised its rewards";
    player().Tap("Record/History");
    world->Arrive("Menu_Stage_RegularBattle_History");
    EXPECT_EQ(world->TextOf("List/Rows/0/UserName"), "新しい相手");
    player().Tap("List/Rows/0");
    world->Arrive("Menu_Agent_Detail");

    // With a rank the plate appears, and it leads to the list of rewards.
    battles().myRank(7);
    world->Open("Menu_Stage_RegularBattle");
    player().Tap("RankPlate");
    world->Arrive("Menu_Stage_RemunerationList");
    EXPECT_EQ(world->TextOf("List/Rows/2/First/Name"), "ネオン");
}

TEST_F(BattleTest, WhatTheContentLacksIsLeftOut) {
    // The id is well formed but belongs to no course. The screen has to say that there is nothing
    // instead of failing.
    current().currentStageData = "STG_A_99999999_01";
    world->Open("Menu_Stage_RivalSelect");
    EXPECT_TRUE(player().Find("Menu_Stage_RivalSelect/Nothing"));
    ExpectSound("a battle on a course that is gone");
}

// --- the event ------------------------------------------------------------------------------------------------------

TEST_F(BattleTest, TheEventTellsWhatComesNextUntilItIsOver) {
    EventMaster& event = *MasterDataManager::eventMain();
    const DateTime end = event.endEventDuration();
    // Moves the end to tomorrow, so the event runs whatever date its row has.
    event.endEventDuration(DateTime::Now() + Duration::Days(1));
    save().eventState.AddEventPointAndGetRewards(60);         // the first reward needs 50, the second 150
    world->Open("Menu_Event");
    // The 60 points have passed the first reward, so the screen counts towards the second: 150 -
    // 60 = 90.
    EXPECT_NE(world->TextOf("NextReward/Remaining").find("90pt"), std::string::npos);
    EXPECT_EQ(world->TextOf("NextReward/Price"), "150pt");
    player().Tap("Menu_Event/Foot/Go");
    world->Arrive("Menu_Stage_L");

    save().eventState.eventPoint(1'000'000);
    // Adding 0 points hands out what has been reached, so this goes on until nothing is left.
    // Otherwise the check below would receive older rewards and not show that 100 more points
    // bring none.
    while (!save().eventState.AddEventPointAndGetRewards(0).empty()) {}
    const int presents = save().presentState.Length();
    EXPECT_TRUE(save().eventState.AddEventPointAndGetRewards(100).empty());
    EXPECT_EQ(save().presentState.Length(), presents) << "each comes once";
    // The event ends now, while the player is on another screen; coming back has to show it as
    // over.
    event.endEventDuration(DateTime::Now());
    player().Press(Key::Escape);
    world->Arrive("Menu_Event");
    EXPECT_FALSE(player().Find("NextReward/Remaining")) << "there is nothing left to win";
    EXPECT_TRUE(player().Find("Menu_Event/Window/Finished"));
    EXPECT_FALSE(isInteractable("Menu_Event/Foot/Go"));
    // The rewards can still be looked at after the end, although the way to the stages is closed.
    player().Tap("Menu_Event/Foot/Rewards");
    world->Arrive("Menu_Event_Reward");
    event.endEventDuration(end);                              // all tests share the rows
}
