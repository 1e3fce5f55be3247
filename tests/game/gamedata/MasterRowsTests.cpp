#include "engine/data/JsonText.h"
#include "engine/device/Device.h"
#include "game/gamedata/master/Rows.h"
#include "game/gamedata/status/RewardStates.h"
#include <gtest/gtest.h>

using namespace game;

TEST(MasterRows, TextsFallBackToEnglishAndThenToTheFirst) {
    PerRunBase::ResetAll();
    const MultiString japanese(SystemLanguage::Japanese, "日"), english(SystemLanguage::English, "E");
    const MultiString chinese(SystemLanguage::Chinese, "中");
    struct Case {
        SystemLanguage language;
        MultiStrings texts;
        std::string read;
    };
    const Case cases[] = {
        {SystemLanguage::Japanese, {japanese, english}, "日"},
        {SystemLanguage::English, {japanese, english}, "E"},
        {SystemLanguage::Chinese, {japanese, english}, "E"},
        {SystemLanguage::Japanese, {chinese}, "中"},
        {SystemLanguage::Chinese, {japanese, MultiString(SystemLanguage::English)}, ""},
        {SystemLanguage::Japanese, {}, ""},
    };
    for (const Case& c : cases) {
        MultiStringUtility::currentLangage(c.language);
        EXPECT_EQ(RowText(c.texts)(), c.read);
    }

    MultiStringUtility::currentLangage(SystemLanguage::Japanese);
    RowText text{MultiStrings{english}};
    text("first");
    EXPECT_EQ((*text)[0].value(), "first");
    text("日", SystemLanguage::Japanese);
    text("日本", SystemLanguage::Japanese);
    ASSERT_EQ((*text).size(), 2u);
    EXPECT_EQ(text(), "日本");
    RowText none{MultiStrings{}};
    none("lost");
    EXPECT_TRUE((*none).empty());
}

TEST(MasterRows, GoalTimesMustBeBeaten) {
    RaceLevel level;
    level.goldGoalTime(50);
    level.silverGoalTime(60);
    level.bronzeGoalTime(70);
    using enum TrophyType;
    for (const auto& [time, trophy] :
         std::vector<std::pair<float, TrophyType>>{{0, None}, {49.9f, Gold}, {50, Silver}, {69.99f, Bronz}, {70, None}})
        EXPECT_EQ(level.GetTrophyFromGoalTime(time), trophy) << time;
}

TEST(MasterRows, PointRewardsComeOnceOrAgainAndAgain) {
    PointRewardMaster row;
    row.achievedPoint(100);
    EXPECT_EQ(row.GetRequiredEventPoints(0, 3), 100);
    EXPECT_TRUE(row.IsPossibleGetReward(100, nullptr, true));
    EXPECT_FALSE(row.IsPossibleGetReward(99, nullptr, true));

    row.repeatedReceovePoint(50);
    EXPECT_EQ(row.GetRequiredEventPoints(0, 3), 250);
    PointRewardState state("POR_EV_00000001");
    state.isGot(true);
    state.acquisitionsCount(3);
    EXPECT_FALSE(row.IsPossibleGetReward(1000, &state, true));
    EXPECT_TRUE(row.IsPossibleGetReward(250, &state, false));
    EXPECT_FALSE(row.IsPossibleGetReward(249, &state, false));
}

TEST(MasterRows, PeriodsReadAndWriteTheirOwnDates) {
    EventMaster event;
    EXPECT_EQ(event.startEventDuration(), DateTime(2017, 1, 1));
    EXPECT_EQ(event.endEventDuration(), DateTime(2019, 12, 31, 23, 59, 59));
    event.endEventDuration(DateTime(2027, 2, 3, 4, 5, 6));
    EXPECT_EQ(event.endEventDuration(), DateTime(2027, 2, 3, 4, 5, 6));
    for (const std::string broken : {"", "2017/01/01 00:00:00", "2017/01/01", "2017-01-01/00:00:00", "2017/02/30/00:00:00"}) {
        FindField(event, "_startEventDuration").as<std::string>() = broken;
        EXPECT_THROW(event.startEventDuration(), std::invalid_argument) << broken;
    }
}

TEST(MasterRows, RewardsAndRanks) {
    AdRewardMaster adverts;
    adverts.rewards({{RewardType::BillingCurrency, 10}, {RewardType::Agent, "AGE_00000001", 1}});
    EXPECT_EQ(adverts.TryGetNextReward(1), FixedRewardData(RewardType::Agent, "AGE_00000001", 1));
    EXPECT_FALSE(adverts.TryGetNextReward(2));
    EXPECT_FALSE(adverts.IsCompletedGetRewards(1));

    RankingRewardMaster ranking;
    ranking.minRank(1);
    ranking.maxRank(10);
    for (const auto& [rank, within] : std::vector<std::pair<int, bool>>{{0, false}, {1, true}, {10, true}, {11, false}})
        EXPECT_EQ(ranking.IsContainRank(rank), within) << rank;
}

TEST(MasterRows, ChancesHold) {
    const auto share = [](auto draw) {
        int hits = 0;
        for (int i = 0; i < 4000; ++i) hits += draw();
        return float(hits) / 4000;
    };
    for (const auto& [numerator, chance] : std::vector<std::pair<int, float>>{{0, 0}, {64, 0.25f}, {256, 1}}) {
        const LotteryRewardData reward(RewardType::Cache, 1, numerator);
        const float tolerance = numerator == 64 ? 0.04f : 0;
        EXPECT_NEAR(share([&] { return reward.GetElected(); }), chance, tolerance);

        ExteriorPartsMaster part;
        FindField(part, "_gachaDropRate").SetNumber(chance);
        EXPECT_NEAR(share([&] { return part.GetGachaElected(); }), chance, tolerance);
    }
}

TEST(MasterRows, RecordsOfOlderContentAreRead) {
    FixedRewardData reward;
    FromJson(R"({"rewardType": 3, "rewardId": "AGE_00000001", "rewardNumber": 2})", reward);
    EXPECT_EQ(reward, FixedRewardData(RewardType::Agent, "AGE_00000001", 2));

    CarMaster car;
    EXPECT_EQ(car.GetCustomOrDefaultEngineSeId(), "Engine_Default");
    car.engineSeId("Engine_High");
    EXPECT_EQ(car.GetCustomOrDefaultEngineSeId(), "Engine_High");
}
