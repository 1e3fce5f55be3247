/*
 * Checks what a player reaches over time: trophies on stages, rewards for points and rank, the
 * music playlists and the options. The tests take stages, rewards and goal times from the master
 * data, so most expected values follow the content instead of being written down here. Progress is
 * changed through the parts of the save, while options go through OptionState and have to outlast
 * a restart without it.
 */
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/RewardMasters.h"
#include "game/gamedata/master/StageMasters.h"
#include "game/gamedata/RewardUtility.h"
#include "game/gamedata/status/OptionState.h"
#include "tests/game/gamedata/status/StatusTest.h"

TEST_F(StatusTest, TrophiesOfAStage) {
    StagesState& stage = *save().stageState["STG_B_00000001_01"];
    const RaceLevel& goals = stage.GetMaster()->GetLevelFromDifficulty(Difficulty::Hard);
    struct Time {
        float time;
        TrophyType trophy;
        bool isCleared;
    };
    // A goal time itself still earns its trophy, and a hundredth of a second over bronze earns
    // none. Time 0 means not played, so the last row is played but not cleared.
    for (const Time& run : {Time{0, TrophyType::None, false},
                            {goals.goldGoalTime(), TrophyType::Gold, true},
                            {goals.silverGoalTime(), TrophyType::Silver, true},
                            {goals.bronzeGoalTime(), TrophyType::Bronz, true},
                            {goals.bronzeGoalTime() + 0.01f, TrophyType::None, false}}) {
        stage.SetBestTime(Difficulty::Hard, run.time);
        EXPECT_EQ(stage.GetTrophy(Difficulty::Hard), run.trophy) << run.time;
        EXPECT_EQ(stage.isCleared(), run.isCleared) << run.time;
        EXPECT_EQ(stage.GetIsPlayed(Difficulty::Hard), run.time > 0);
    }
    EXPECT_FALSE(stage.isClearedAllDifficulty());
    // 9999 earns no trophy on any difficulty. isCleared() asks for a trophy,
    // isClearedAllDifficulty() only for a time.
    for (int i = 0; i < StagesState::DifficultyCount; ++i) stage.SetBestTime(Difficulty(i), 9999);
    EXPECT_TRUE(stage.isClearedAllDifficulty()) << "any time counts";
    // Built with a single difficulty, so there is no level to return for Normal.
    EXPECT_FALSE(StagesState("STG_D_00000001_01", true, 1).GetLevelFromDifficulty(Difficulty::Normal));
}

TEST_F(StatusTest, ARoadIsClearedWithTheLastOfItsStages) {
    const auto group = MasterDataManager::stageParents()["STG_B_00000001"];
    StageListState& stages = save().stageState;
    EXPECT_FALSE(stages.IsClearAllBasicStages());
    // One second on Easy beats the goals, and one difficulty is enough for a stage to count as
    // cleared.
    for (const auto& stage : stages)
        if (stage->GetMaster()->raceType() == RaceType::Normal) stage->SetBestTime(Difficulty::Easy, 1);
    EXPECT_TRUE(stages.IsClearAllBasicStages()) << "without events, battles and daily races";
    EXPECT_TRUE(stages.IsCleared(*group));
    EXPECT_FALSE(stages.IsClearedAllDifficulty(*group));

    stages.RemoveAt(group->stageIds()[1]);
    EXPECT_FALSE(stages.IsCleared(*group));
    // With true a stage that is not in the save leaves an empty place, so the others keep their
    // positions. With false an object fills the gap for the caller, but the list does not take it
    // in.
    EXPECT_FALSE(stages.GetStageStageFromStageParent(*group, true)[1]);
    EXPECT_TRUE(stages.GetStageStageFromStageParent(*group, false)[1]);
    EXPECT_FALSE(stages.ContainsId(group->stageIds()[1])) << "not kept";
}

TEST_F(StatusTest, PointsReachOneRewardAtATime) {
    EventState& event = save().eventState;
    const auto first = MasterDataManager::pointReward()["POR_EV_00000001"], second = MasterDataManager::pointReward()["POR_EV_00000002"];
    EXPECT_EQ(event.GetNextRewardEventPoint(), first->achievedPoint());
    EXPECT_TRUE(event.AddEventPointAndGetRewards(first->achievedPoint() - 1).empty());

    // The points now suffice for both rewards, since first - 1 + second is at least second. Still
    // only the first is handed out, and a call that adds 0 points fetches the next. Callers that
    // want everything have to repeat the call until it returns nothing.
    EXPECT_EQ(event.AddEventPointAndGetRewards(second->achievedPoint()), std::vector<std::string>{first->id()});
    EXPECT_EQ(event.nextRewardId(), second->id());
    EXPECT_EQ(save().presentState.Length(), int(first->rewards().size()));
    EXPECT_EQ(event.AddEventPointAndGetRewards(0), std::vector<std::string>{second->id()});

    // All there are, up to the one that names itself.
    int rewards = 2;
    while (!event.AddEventPointAndGetRewards(1'000'000'000).empty()) ++rewards;
    EXPECT_EQ(event.eventPoint(), 999'999'999);
    EXPECT_EQ(rewards, std::ranges::count_if(MasterDataManager::pointReward(),
                                             [](const auto& row) { return row->id().find("_EV_") != std::string::npos; }));

    // Battles have their own chain. One that the content no longer has ends it.
    PvAI_State& battles = save().pvAIState;
    EXPECT_NE(battles.pointRewards.GetNextRewardId(ConfigDatas::ID::Header::pvAi), event.nextRewardId());
    // With a current reward that the master data does not know, no amount of points brings
    // anything, and the next goal reads 0.
    battles.pointRewards.currentRewardId("POR_PA_gone");
    EXPECT_TRUE(battles.AddPvAIPointAndGetRewards(1'000'000).empty());
    EXPECT_EQ(battles.GetNextRewardEventPoint(), 0);

    EXPECT_EQ(battles.rankingRewards.CheckRankAndGetRewards(3), (std::vector<std::string>{"RAR_00000001", "RAR_00000002"}));
    EXPECT_EQ(battles.rankingRewards.CheckRankAndGetRewards(1), std::vector<std::string>{});
    // The arguments add up: 3 and then 1 make 4, and the step from 3 to 4 has no reward of its
    // own.
    EXPECT_EQ(battles.myRank(), 4);
}

TEST_F(StatusTest, MusicGoesRoundInOrderOrAtRandomWithoutRepeats) {
    BgmListState& music = save().bgmState;
    const auto menu = music.GetPlayEnabledBgmId(PlayListCategory::Menu);
    const auto next = [&] { return music.GetNextBgmId(PlayListCategory::Menu); };
    // Two full rounds show that the order starts at the first tune and wraps round after the last.
    for (size_t i = 0; i < menu.size() * 2; ++i) EXPECT_EQ(next(), menu[i % menu.size()]);

    // Set for the menu alone; the race list keeps its own order, as checked below.
    music.SetBgmPlayType(BGMPlayType::Random, PlayListCategory::Menu);
    std::string last;
    for (int i = 0; i < 50; ++i) {
        const std::string now = next();
        EXPECT_NE(now, last);
        last = now;
    }
    EXPECT_EQ(music.GetBgmPlayType(PlayListCategory::Race), BGMPlayType::OrderOfThing);

    for (const std::string& id : menu) music[id]->isPlayMenu(false);
    EXPECT_EQ(next(), "");
    // Menu and race are separate marks of one tune, so changing one leaves the other.
    music["BGM_SS_00000002"]->isPlayMenu(true);
    EXPECT_TRUE(music["BGM_SS_00000002"]->isPlayRace());
    // With a single tune left, the rule against repeats has to give way. Both calls return the
    // same text, so it does not matter which of them runs first.
    EXPECT_EQ(next() + next(), "BGM_SS_00000002BGM_SS_00000002");
    EXPECT_EQ(OptionState::GetPrePlayedBgmId(PlayListCategory::Menu), "BGM_SS_00000002");
}

TEST_F(StatusTest, OptionsOutliveARestart) {
    using namespace OptionState;
    EXPECT_TRUE(menuCarLight() && onAntiAliasing() && agentListBaseInverseOrder() && GetPerformanceListBaseExtract(PartsType::Turbo));
    EXPECT_FALSE(onSSAO() || jukeBoxOnRepeat() || GetUserPaletteColor(0));
    EXPECT_EQ(raceCameraResolution(), QualityHML4x4::High);

    bgmVolume(0.25f);
    onSSAO(true);
    raceCameraClippingPlane(QualitySML::Short);
    SetPerformanceListBaseExtract(PartsType::Turbo, false);
    SetUserPaletteColor(3, {1, 2, 3, 0});
    SavePrefs();
    // SavePrefs() comes first, so the values read afterwards must come from what was stored.
    Restart();
    EXPECT_EQ(bgmVolume(), 0.25f);
    EXPECT_EQ(raceCameraClippingPlane(), QualitySML::Short);
    EXPECT_FALSE(GetPerformanceListBaseExtract(PartsType::Turbo));
    EXPECT_EQ(GetUserPaletteColor(3), Colour8(1, 2, 3));

    OptionState::Reset();
    EXPECT_EQ(bgmVolume(), 1);
    EXPECT_TRUE(GetPerformanceListBaseExtract(PartsType::Turbo));
    EXPECT_FALSE(GetUserPaletteColor(3));
    // Reset() brings back volume, list order and palette but passes over the settings of the
    // picture.
    EXPECT_TRUE(onSSAO()) << "the picture's quality stays";
}
