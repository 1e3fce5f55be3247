#include "game/gamedata/ConfigDatas.h"
#include <gtest/gtest.h>
#include <set>

using namespace game;
using namespace game::ConfigDatas;

TEST(ConfigDatas, PlayerLevels) {
    using Level = std::pair<int, int>;
    const Level stamina[] = {{-1, 15}, {0, 15},   {1, 15},   {25, 39},   {26, 40},   {27, 40},
                             {28, 41}, {107, 80}, {108, 81}, {299, 144}, {300, 145}, {999, 145}};
    for (const auto& [level, most] : stamina) EXPECT_EQ(GetPlayerMaxStaminaFromLevel(level), most) << level;
    const Level experience[] = {{0, 0},       {1, 0},       {2, 65},      {10, 633},    {11, 649},    {50, 2051},  {100, 6073},
                                {150, 12595}, {200, 21617}, {201, 22145}, {270, 29045}, {300, 30045}, {301, 30045}};
    for (const auto& [level, needed] : experience) EXPECT_EQ(GetPlayerRequireExpFromLevel(level), needed) << level;
    for (const auto& [level, friends] : {Level{0, 10}, {1, 10}, {41, 50}, {42, 50}})
        EXPECT_EQ(GetPlayerFriendsCountFromLevel(level), friends) << level;
}

TEST(ConfigDatas, RaritiesOutsideTheTableHaveItsEnds) {
    EXPECT_EQ(GetPlusValueOfEachRarity(0), GetPlusValueOfEachRarity(1));
    EXPECT_EQ(GetPlusValueOfEachRarity(6), GetPlusValueOfEachRarity(5));
    for (const auto& [rarity, cash] :
         std::vector<std::pair<int, int>>{{0, 50}, {1, 50}, {2, 100}, {3, 500}, {4, 1000}, {5, 5000}, {9, 5000}}) {
        EXPECT_EQ(GetRarityCorrectBasedCache(rarity), cash);
        EXPECT_EQ(GetRarityCorrectBasedExp(rarity), cash);
    }
}

TEST(ConfigDatas, PartsFromTheirIdentifiers) {
    struct Case {
        std::string id;
        PartsType type;
        bool isPerformance = false;
    };
    const Case cases[] = {
        {"PRT_COMMON_EN_00000001", PartsType::Engine, true},
        {"PRT_COMMON_CT_00000001", PartsType::CustomTire, true},
        {"PRT_COMMON_VY_00000022", PartsType::Vinyls},
        {"PRT_COMMON_BK_00000001", PartsType::Empty},
        {"PRT_CAR_00000001_BK_00000001", PartsType::BodyKit},
        {"PRT_CAR_00000001_WH_00000001", PartsType::Empty},
        {"CAR_00000001", PartsType::Empty},
        {"XPRT_COMMON_EN_00000001", PartsType::Empty},
    };
    for (const Case& c : cases) {
        EXPECT_EQ(PartsIdToPartsType(c.id), c.type) << c.id;
        EXPECT_EQ(IsPerformanceParts(c.id), c.isPerformance) << c.id;
    }
    EXPECT_TRUE(IsCommonId("PRT_COMMON_EN_00000001"));
    EXPECT_FALSE(IsCommonId("PRT_CAR_00000001_BK_00000001"));
    EXPECT_EQ(ExtractCarIdFromPartsId("PRT_CAR_00000001_BK_00000001"), "CAR_00000001");
    EXPECT_TRUE(IsMatchCarFromPartsId("PRT_CAR_00000001_BK_00000001", "CAR_00000001"));
    EXPECT_FALSE(IsMatchCarFromPartsId("PRT_CAR_00000001_BK_00000001", "CAR_00000002"));
    EXPECT_THROW(PartsIdToPartsType("PRT_CAR"), std::out_of_range);
}

TEST(ConfigDatas, RacesFromTheirIdentifiers) {
    const std::pair<const char*, RaceType> cases[] = {
        {"STG_D_00000003", RaceType::Daily},    {"STG_U_00000001", RaceType::Event},  {"STG_A_00000001_02", RaceType::PvAI},
        {"STG_T_00000001", RaceType::Tutorial}, {"STG_B_00000000", RaceType::Normal}, {"", RaceType::Normal},
    };
    for (const auto& [id, type] : cases) EXPECT_EQ(GetRaceTypeFromId(id), type) << id;
    std::set<std::string> week;
    for (int day = 0; day < 7; ++day) week.insert(GetDailyRaceId(day));
    EXPECT_EQ(week.size(), 7u);
    EXPECT_EQ(GetDailyRaceId(0), "STG_D_00000007");
    EXPECT_EQ(GetDailyRaceId(6), "STG_D_00000006");
    EXPECT_EQ(GetDailyRaceId(7), "STG_D_00000007");
}
