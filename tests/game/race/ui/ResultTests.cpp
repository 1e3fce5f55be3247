#include "game/foundation/DateTimeUtility.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"
#include "game/gamedata/RaceParameters.h"
#include "game/gamedata/RewardUtility.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/race/ui/result/RaceOutcome.h"
#include "tests/world/GameWorld.h"
#include <gtest/gtest.h>

namespace {

class RaceOutcomeTest : public testing::Test {
protected:
    void SetUp() override { Choose("STG_B_00000001", "STG_B_00000001_01"); }

    void Choose(const std::string& group, const std::string& stage, Difficulty difficulty = Difficulty::Easy) {
        current().CurrentStageList = group;
        current().currentStageData = stage;
        current().currentStageDifficulty = difficulty;
        current().raceParameters->SetParams(*MasterDataManager::stages()[stage], difficulty);
        current().CurrentStageEXP = 30;
        current().CurrentStageCash = 500;
    }
    static CurrentDatas& current() { return *MainManagements::GetCurrentDatas(); }
    static float bronze() { return current().raceParameters->raceLevel().bronzeGoalTime(); }
    StagesState& stage() { return *save.stageState[current().currentStageData]; }

    RaceOutcome Win(float time = 0, FlickRank rank = FlickRank::B) {
        return ApplyRace({.isWin = true, .time = time > 0 ? time : bronze() - 1, .rank = rank}, save, current());
    }
    RaceOutcome Lose() { return ApplyRace({.time = bronze() + 5}, save, current()); }
    RaceOutcome Retire() { return ApplyRace({.isRetire = true, .time = 3}, save, current()); }

    GameWorld world;
    ServerSaveData& save = GameWorld::save();
};

} // namespace

TEST_F(RaceOutcomeTest, AWonRacePaysAndOpensTheNextStage) {
    PlayerState& player = save.playerState;
    const int cash = player.Cash(), exp = player.exp(), wins = player.totalWinCount();
    const RaceOutcome outcome = Win();
    EXPECT_TRUE(outcome.isNewRecord);
    EXPECT_EQ(outcome.fromExp, exp);
    EXPECT_EQ(player.Cash(), cash + 500);
    EXPECT_EQ(player.totalGettedCash(), 500);
    EXPECT_EQ(player.totalWinCount(), wins + 1);
    EXPECT_TRUE(stage().GetIsCleared(Difficulty::Easy));
    const auto next = save.stageState["STG_B_00000001_02"];
    ASSERT_TRUE(next);
    EXPECT_TRUE(next->isNewAllDifficulty());
    EXPECT_EQ(current().openedArea, "");

    next->SetBestTime(Difficulty::Easy, 1);
    next->SetAllNew(false);
    EXPECT_FALSE(Win(bronze() - 0.5f).isNewRecord);
    EXPECT_TRUE(Win(bronze() - 2).isNewRecord);
    EXPECT_FALSE(next->isNew()) << "it was won already";
}

TEST_F(RaceOutcomeTest, WhoHasWonAllCoursesIsToldOnce) {
    for (const auto& row : MasterDataManager::stages())
        if (row->raceType() == RaceType::Normal && row->id() != current().currentStageData)
            save.stageState.AddOrIgnore(std::make_shared<StagesState>(row->id()))->SetBestTime(Difficulty::Easy, 1);
    Lose();
    EXPECT_FALSE(current().isClearAllBasicStages);
    Win();
    EXPECT_TRUE(std::exchange(current().isClearAllBasicStages, false));
    Win();
    EXPECT_FALSE(current().isClearAllBasicStages);
}

TEST_F(RaceOutcomeTest, ExperienceLeadsThroughSeveralLevels) {
    PlayerState& player = save.playerState;
    current().CurrentStageEXP = player.maxExp() * 4;
    const int level = player.level(), stamina = player.maxStamina();
    const RaceOutcome outcome = Win();
    EXPECT_TRUE(outcome.isLevelUp);
    EXPECT_EQ(outcome.fromLevel, level);
    EXPECT_EQ(outcome.fromMaxStamina, stamina);
    EXPECT_GE(player.level(), level + 2);
}

TEST_F(RaceOutcomeTest, ALostRaceKeepsItsTimeAndARetiredOneNothing) {
    const int cash = save.playerState.Cash();
    EXPECT_FALSE(Retire().isNewRecord);
    EXPECT_FALSE(stage().isPlayed());
    EXPECT_TRUE(Lose().isNewRecord);
    EXPECT_FLOAT_EQ(stage().GetBestTime(Difficulty::Easy), bronze() + 5);
    EXPECT_FALSE(stage().isCleared());
    EXPECT_EQ(save.playerState.totalLoseCount(), 2);
    EXPECT_EQ(save.playerState.Cash(), cash);
}

TEST_F(RaceOutcomeTest, WhoArrivesTogetherWithTheRivalHasWonTheStage) {
    EXPECT_EQ(Win(bronze() + 0.01f).trophy, TrophyType::Bronz);
    EXPECT_TRUE(stage().GetIsCleared(Difficulty::Easy));
}

TEST_F(RaceOutcomeTest, TheResultShowsTheTrophyThatTheCourseKeeps) {
    const RaceLevel goals = current().raceParameters->raceLevel();
    for (const float goal : {goals.silverGoalTime(), goals.goldGoalTime()})
        for (const float time : {goal + 0.01f, goal, goal - 0.01f})
            EXPECT_EQ(Win(time).trophy, stage().GetTrophy(Difficulty::Easy)) << time;
    EXPECT_EQ(Lose().trophy, TrophyType::None);
}

TEST_F(RaceOutcomeTest, AStageLostInAllDifficultiesIsStillListed) {
    save.stageState.AddOrIgnore(std::make_shared<StagesState>(current().currentStageData, true))->SetAllNew(true);
    for (const auto difficulty : {Difficulty::Easy, Difficulty::Normal, Difficulty::Hard, Difficulty::Extra}) {
        Choose("STG_B_00000001", "STG_B_00000001_01", difficulty);
        Lose();
        EXPECT_TRUE(stage().isClearOrNewStage()) << int(difficulty);
    }
    Win();
    EXPECT_FALSE(stage().isNew());
}

TEST_F(RaceOutcomeTest, AGroupRewardsItsFirstVictoryAndItsMasteryOnce) {
    const auto group = MasterDataManager::stageParents()["STG_B_00000001"];
    const auto runAll = [&](Difficulty difficulty, bool isWin) {
        size_t first = 0, all = 0;
        for (const std::string& id : group->stageIds()) {
            Choose(group->id(), id, difficulty);
            const RaceOutcome outcome = isWin ? Win() : Lose();
            first += outcome.clearFirstRewards.size();
            all += outcome.clearAllDifficultyRewards.size();
        }
        return std::pair(first, all);
    };
    using Given = std::pair<size_t, size_t>;
    EXPECT_EQ(runAll(Difficulty::Extra, false), Given(0, 0)) << "a time of a lost race must not use the reward up";
    EXPECT_EQ(runAll(Difficulty::Easy, true), Given(group->firstClearedRewards().size(), 0));
    EXPECT_EQ(std::exchange(current().openedArea, {}), "STG_B_00000002");
    EXPECT_EQ(runAll(Difficulty::Normal, true), Given(0, 0));
    EXPECT_EQ(runAll(Difficulty::Hard, true), Given(0, 0));
    EXPECT_EQ(runAll(Difficulty::Extra, true), Given(0, group->allClearedRewards().size()));
    EXPECT_EQ(runAll(Difficulty::Extra, true), Given(0, 0));
}

TEST_F(RaceOutcomeTest, AnExteriorPartIsGivenOnce) {
    const std::string part = MasterDataManager::exteriors()[0]->id();
    save.exteriorState.RemoveAt(part);
    StageMaster& row = *MasterDataManager::stages()[current().currentStageData];
    const RaceLevel before = row.GetLevelFromDifficulty(Difficulty::Easy);
    RaceLevel level = before;
    level.clearRewards({{RewardType::Exterior, part, 1, 256}, {RewardType::Cache, 10, 0}});
    level.bonusReward({RewardType::Exterior, part, 1});
    row.SetLevelFromDifficulty(Difficulty::Easy, level);
    EXPECT_EQ(Win(0, FlickRank::S).gotRewards, (RaceOutcome::Rewards{{RewardType::Exterior, part, 1}}));
    EXPECT_TRUE(save.exteriorState.ContainsId(part));
    EXPECT_TRUE(Win(0, FlickRank::S).gotRewards.empty());

    save.exteriorState.RemoveAt(part);
    level.clearRewards({});
    row.SetLevelFromDifficulty(Difficulty::Easy, level);
    EXPECT_TRUE(Win(0, FlickRank::A).gotRewards.empty()) << "the bonus is for those who swipe well";
    EXPECT_EQ(Win(0, FlickRank::S).gotRewards, (RaceOutcome::Rewards{{RewardType::Exterior, part, 1}}));
    row.SetLevelFromDifficulty(Difficulty::Easy, before);
}

TEST_F(RaceOutcomeTest, WhatThePlayerCannotHoldWaitsAsAPresent) {
    StageMaster& row = *MasterDataManager::stages()[current().currentStageData];
    const RaceLevel before = row.GetLevelFromDifficulty(Difficulty::Easy);
    RaceLevel level = before;
    level.clearRewards({{RewardType::PowerUpItemS, 2, 256}});
    row.SetLevelFromDifficulty(Difficulty::Easy, level);
    save.itemState.powerUpItemS(ConfigDatas::maxHavePowerUpItemCount - 1);
    EXPECT_EQ(Win().gotRewards.size(), 1u);
    row.SetLevelFromDifficulty(Difficulty::Easy, before);
    EXPECT_EQ(save.itemState.powerUpItemS(), ConfigDatas::maxHavePowerUpItemCount - 1);
    ASSERT_EQ(save.presentState.Length(), 1);
    EXPECT_EQ(save.presentState[0]->reward(), FixedRewardData(RewardType::PowerUpItemS, 2));
    EXPECT_NE(RewardUtility::GetRewardDescriptionName(*save.presentState[0]), "");
}

TEST_F(RaceOutcomeTest, BattlesRememberTheLastFiftyRivalsWithTheirPower) {
    const auto group =
        *std::ranges::find(MasterDataManager::stageParents(), RaceType::PvAI, [](const auto& row) { return row->raceType(); });
    Choose(group->id(), group->stageIds().front());
    current().pvAiRival->comprehensivePower(4321);
    for (int i = 0; i < 51; ++i) {
        current().pvAiRival->userName("Rival " + std::to_string(i));
        Win();
    }
    EXPECT_EQ(save.pvAIState.winningStreak(), 51);
    ASSERT_EQ(save.pvAiHistoryState.Length(), 50);
    EXPECT_EQ(save.pvAiHistoryState[0]->userName(), "Rival 1");
    EXPECT_EQ(save.pvAiHistoryState[49]->comprehensivePower(), 4321);
    EXPECT_TRUE(save.pvAiHistoryState[49]->isWin());

    const int points = save.pvAIState.myPoint();
    const RaceOutcome lost = Lose();
    EXPECT_EQ(lost.fromExp, 0);
    EXPECT_EQ(lost.fromTotalExp, points);
    EXPECT_EQ(save.pvAIState.myPoint(), points);
    EXPECT_EQ(save.pvAIState.winningStreak(), 0);
}

TEST_F(RaceOutcomeTest, EventPointsAreTheSameShownAndPaidAndEndWithTheEvent) {
    const EventMaster& event = *MasterDataManager::eventMain();
    DateTime::Clock([begin = event.startEventDuration()] { return begin; });
    for (const char* group : {"STG_U_00000001", "STG_B_00000001"}) {
        Choose(group, std::string(group) + "_01");
        const int before = save.eventState.eventPoint();
        const RaceOutcome outcome = Win();
        EXPECT_TRUE(outcome.isGetEventPoint);
        EXPECT_GT(outcome.getEventPoint, 0);
        EXPECT_EQ(save.eventState.eventPoint(), before + outcome.getEventPoint);
        EXPECT_FALSE(Lose().isGetEventPoint);
    }
    const int before = save.eventState.eventPoint();
    DateTime::Clock([end = event.endEventDuration()] { return end; });              // on the road
    const RaceOutcome late = Win();
    DateTime::Clock({});
    EXPECT_FALSE(late.isGetEventPoint);
    EXPECT_TRUE(late.campainRewards.empty());
    EXPECT_EQ(save.eventState.eventPoint(), before);
}

TEST_F(RaceOutcomeTest, ARaceBringsAllRewardsThatItsPointsReach) {
    Choose("STG_U_00000001", "STG_U_00000001_01");
    save.eventState.eventPoint(500);                          // enough for the first four
    DateTime::Clock([begin = MasterDataManager::eventMain()->startEventDuration()] { return begin; });
    const RaceOutcome outcome = Win();
    DateTime::Clock({});
    EXPECT_GE(outcome.campainRewards.size(), 4u);
    EXPECT_EQ(save.presentState.Length(), int(outcome.campainRewards.size()));
    EXPECT_GT(save.eventState.GetNextRewardEventPoint(), save.eventState.eventPoint());
}

TEST_F(RaceOutcomeTest, ARetiredDailyRaceCounts) {
    const auto group =
        *std::ranges::find(MasterDataManager::stageParents(), RaceType::Daily, [](const auto& row) { return row->raceType(); });
    Choose(group->id(), group->stageIds().front());
    Retire();
    EXPECT_EQ(save.dailyState.playCount(), 1);
}

TEST_F(RaceOutcomeTest, AStageThatTheContentLacksChangesNothing) {
    const int cash = save.playerState.Cash();
    current().CurrentStageList = "STG_B_99999999";
    EXPECT_THROW(Win(), std::out_of_range);
    EXPECT_EQ(save.playerState.Cash(), cash);
    EXPECT_EQ(save.playerState.totalWinCount(), 0);
    EXPECT_FALSE(current().isLastRaceWon.has_value());
}
