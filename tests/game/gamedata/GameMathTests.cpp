#include "game/gamedata/ConfigDatas.h"
#include "game/gamedata/GameMath.h"
#include <gtest/gtest.h>

using namespace game;
using namespace game::GameMath;

TEST(GameMath, HalvesAreRoundedToEven) {
    for (const auto& [value, rounded] :
         std::vector<std::pair<float, float>>{{2.5f, 2}, {3.5f, 4}, {-2.5f, -2}, {-3.5f, -4}, {2.4999f, 2}, {-2.6f, -3}})
        EXPECT_EQ(GetRoundedValue(value), rounded) << value;
    EXPECT_EQ(GetAddedPlusValueParameter(100, 0.25f), 125);
    EXPECT_EQ(GetAddedPlusValueParameter(101, 0.5f), 152);
    EXPECT_EQ(GetAddedPlusValueParameter(99, 0.5f), 148);
}

TEST(GameMath, ExperienceLeadsToLevels) {
    EXPECT_EQ(GetNeedExp(1), 10);
    EXPECT_EQ(GetNeedExp(10), 1000);
    EXPECT_EQ(GetLevelToLevelNeedExp(1, 3), 50);
    EXPECT_EQ(GetLevelToLevelNeedExp(5, 5), 0);
    EXPECT_EQ(GetLevelToLevelNeedExp(6, 5), 0);

    struct Case {
        int level, getted, held, attained;
    };
    for (const Case& c : {Case{1, 10, 0, 1}, {1, 11, 0, 2}, {1, 40, 9, 2}, {1, 45, 9, 3}, {3, 0, 0, 3}})
        EXPECT_EQ(GetAttainedLevel(c.level, c.getted, c.held), c.attained) << c.getted << " on top of " << c.held;
}

TEST(GameMath, ParametersGrowBetweenFirstAndHighestLevel) {
    for (const auto& [level, value] : std::vector<std::pair<int, float>>{{0, 100}, {1, 100}, {50, 200}, {99, 200}})
        EXPECT_EQ(GetCurrentValue(100, 200, 1, 50, level), value) << level;
    EXPECT_EQ(GetCurrentValue(100, 201, 1, 3, 2), 150) << "150.5";
    EXPECT_EQ(GetCurrentValue(7, 9, 5, 5, 5), 7) << "a single level";
}

TEST(GameMath, EachPlusValueAddsLess) {
    struct Case {
        int rarity, plusValue;
        float rate;
    };
    const Case cases[] = {{1, 0, 0},      {1, -3, 0},     {1, 1, 0.15f},  {1, 3, 0.30f},
                          {1, 10, 0.43f}, {1, 14, 0.43f}, {1, 18, 0.44f}, {5, 2, 0.65f}};
    for (const Case& c : cases) EXPECT_FLOAT_EQ(GetPlusValueRate(c.rarity, c.plusValue, 1), c.rate) << c.rarity << " +" << c.plusValue;
    EXPECT_FLOAT_EQ(GetPlusValueRate(1, 1, 0.5f), 0.075f);
}

TEST(GameMath, ColoursSuitOrHinder) {
    using enum AttributeType;
    struct Case {
        AttributeType agent;
        std::vector<AttributeType> course;
        float degree;
    };
    const Case cases[] = {
        {Yellow, {Blue}, 0.5f},     {Red, {Blue}, -0.5f},      {Blue, {Red}, 0.5f},      {Green, {Red}, -0.5f}, {Green, {Yellow}, 0.5f},
        {Blue, {Yellow}, -0.5f},    {Red, {Green}, 0.5f},      {Yellow, {Green}, -0.5f}, {White, {Blue}, 0},    {Blue, {Blue, White}, 0},
        {Yellow, {Blue, Green}, 0}, {Yellow, {Blue, Blue}, 1}, {Yellow, {}, 0},
    };
    for (const Case& c : cases) EXPECT_EQ(GetAttributeAffinityDegree(c.agent, c.course), c.degree) << int(c.agent);
    EXPECT_EQ(GetConsidedAttributeAffinity(100, -0.5f), 50);
}

TEST(GameMath, RaceValuesAndUnits) {
    EXPECT_EQ(GetTopSpeedToKMH(1000), 200);
    EXPECT_EQ(GetTopSpeedToKMHToInt(1030), 201);
    EXPECT_FLOAT_EQ(GetHeatUpValue(400, 200), 10);
    EXPECT_FLOAT_EQ(GetBasicBoostValue(1000, 500), 11.5f);
    EXPECT_EQ(GetEventPoint(10, Difficulty::Hard), 120);
    EXPECT_EQ(GetEventPoint(5, Difficulty::Normal), 55);
    EXPECT_EQ(GetEventPoint(3, Difficulty::Easy), 30);
    EXPECT_EQ(ConvertCarSpeedToKmPH(25), 200);
    EXPECT_EQ(ConvertKmPHToCarSpeed(200), 25);
    EXPECT_NEAR(ConvertMeterToWorldScale(ConvertWorldScaleToMeter(100)), 100, 0.001f);
}
