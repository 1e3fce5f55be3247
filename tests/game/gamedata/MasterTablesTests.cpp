#include "engine/core/Log.h"
#include "game/foundation/Game.h"
#include "game/gamedata/Classes.h"
#include "game/gamedata/master/MasterTables.h"
#include <gtest/gtest.h>

using namespace game;

namespace {

std::vector<std::string> MistakesIn(const MasterTables& tables, const std::string& file) {
    std::vector<std::string> texts;
    for (const TableMistake& mistake : tables.mistakes())
        if (mistake.file == file) texts.push_back(mistake.text());
    return texts;
}

} // namespace

TEST(MasterTables, TheGamesOwnHaveNoMistakes) {
    AddGameDataClasses();
    const MasterTables tables = MasterTables::OfFolder("content/master");
    for (const TableMistake& mistake : tables.mistakes()) ADD_FAILURE() << mistake.text();
    EXPECT_GT(tables.rows().size(), 300u);
}

TEST(MasterTables, EachKindOfMistakeIsToldWithItsPlace) {
    AddGameDataClasses();
    constexpr std::string_view names = R"("_nameMulti": [{"_language": 22, "_value": "名"}, {"_language": 10, "_value": "Name"}])";
    struct Case {
        std::string table, id, fields, mistake;               // the fields begin in line 3
    };
    const Case cases[] = {
        {"CarMaster", "CAR_00000009", R"("_gripscale": 1)", "3: CAR_00000009: there is no field _gripscale"},
        {"CarMaster", "CAR_00000009", "\"_gripScale\": 1,\n\"_engineSeId\": 5", "4: CAR_00000009: _engineSeId cannot be 5"},
        {"CarMaster", "CAR_00000009", R"("_sweetSpotLowEngineRpm": 5000000000)",
         "3: CAR_00000009: _sweetSpotLowEngineRpm cannot be 5000000000"},
        {"CarMaster", "KAR_00000009", R"("_gripScale": 1)", "2: KAR_00000009: a CarMaster has an identifier with CAR"},
        {"BgmMaster", "BGM_SS_TIPS", R"("_artistName": "")", ""},
        {"TipsMaster", "TIPS_BGM", R"("_descriptionMulti": [{"_language": 22, "_value": "あ"}, {"_language": 10, "_value": "A"}])",
         "2: TIPS_BGM: a TipsMaster has an identifier with TIPS and without BGM"},
        {"TipsMaster", "TIPS_00000001", R"("_descriptionMulti": [{"_language": 22, "_value": "あ"}])",
         "3: TIPS_00000001: _descriptionMulti has no words in English"},
        {"PerformancePartsMaster", "PRT_COMMON_VY_00000001", R"("_rarity": 1)",
         "2: PRT_COMMON_VY_00000001: this is no identifier of such a part"},
        {"RivalCarMaster", "RVL_00000001", R"("_carId": "CAR_00000077")", "3: RVL_00000001: there is no CAR_00000077"},
        {"RivalCarMaster", "RVL_00000001", R"("_carId": "RVL_00000001")", "3: RVL_00000001: _carId cannot be RVL_00000001"},
        {"RivalCarMaster", "RVL_00000001", R"("_zeroTo100": 3)", "2: RVL_00000001: _carId is missing"},
        {"StageMaster", "STG_B_00000001_09", R"("_rivalCarId": "RVL_00000009", "_levelOfDifficulty": [{}])",
         "3: STG_B_00000001_09: _levelOfDifficulty takes 4 entries, not 1"},
        {"StageParentMaster", "STG_B_00000002", R"("_stageIds": ["STG_B_00000001_01"])",
         "3: STG_B_00000002: STG_B_00000001_01 belongs to another group"},
        {"ExchangeRewardMaster", "EXR_00000001", R"("_reward": {"_rewardType": 2, "_rewardNumber": 1})",
         "3: EXR_00000001: a reward of type 2 cannot be \"\""},
        {"ExchangeRewardMaster", "EXR_00000001", R"("_reward": {"_rewardType": 5, "_rewardId": "PRT_COMMON_EN_00000001"})",
         "3: EXR_00000001: a reward of type 5 cannot be \"PRT_COMMON_EN_00000001\""},
        {"ExchangeRewardMaster", "EXR_00000001", R"("_reward": {"_rewardType": 1}, "_requiredExchangePoint": -10)",
         "3: EXR_00000001: _requiredExchangePoint cannot be -10"},
        {"EventMaster", "EVN_00000000", R"("_startEventDuration": "2026/01/01 00:00:00")",
         "2: EVN_00000000: Not a date of the form yyyy/MM/dd/HH:mm:ss: 2026/01/01 00:00:00"},
    };
    MasterTables tables = MasterTables::OfFolder("content/master");
    const auto fileOf = [&](const Case& c) { return "case " + std::to_string(&c - cases) + "/" + c.table + ".json"; };
    MuteLog(true);
    for (const Case& c : cases)
        tables.Read(fileOf(c), "{\"rows\": [{\n\"id\": \"" + c.id + "\", " + std::string(names) + ",\n" + c.fields + "}]}");
    tables.CheckReferences();
    MuteLog(false);
    TakeLog();

    for (const Case& c : cases) {
        const auto mistakes = MistakesIn(tables, fileOf(c));
        const bool isTold = std::count(mistakes.begin(), mistakes.end(), fileOf(c) + ":" + c.mistake) == 1;
        EXPECT_TRUE(c.mistake.empty() ? mistakes.empty() : isTold) << c.fields << "\n" << testing::PrintToString(mistakes);
    }
}

TEST(MasterTables, BrokenFilesAndSecondNamesAreTold) {
    AddGameDataClasses();
    MasterTables broken;
    broken.Read("t/CarMaster.json", "{\"rows\": [\n{]}");
    broken.Read("t/BgmMaster.json", R"({"row": []})");
    broken.CheckReferences();
    EXPECT_EQ(broken.mistakes().size(), 2u) << "nobody finds them among all that is missing now";
    EXPECT_EQ(MistakesIn(broken, "t/BgmMaster.json"), std::vector<std::string>{"t/BgmMaster.json:1: a table is {\"rows\": […]}"});

    MasterTables tables;
    tables.Read("t/HorseMaster.json", "{\"rows\": [\n{\"id\": \"HRS_1\"}]}");
    tables.Read("t/ConfigMaster.json", "{\"rows\": [\n{\"id\": \"ConfigMaster\"},\n{\"id\": \"configmaster\"}]}");
    tables.CheckReferences();
    EXPECT_EQ(MistakesIn(tables, "t/HorseMaster.json"),
              std::vector<std::string>{"t/HorseMaster.json:2: HRS_1: there is no table of the name HorseMaster"});
    const auto doubled = MistakesIn(tables, "t/ConfigMaster.json");
    EXPECT_TRUE(std::count(doubled.begin(), doubled.end(), "t/ConfigMaster.json:3: configmaster: there are two rows of this name"));
    const auto missing = MistakesIn(tables, "t");             // rows that the game itself names
    for (const char* needed : {"a row named STG_D_00000005", "a row named PRT_COMMON_VY_00000022", "a row named BGM_IN_00000013",
                               "a row named AGE_00000003", "2 rows of the kind STG_B_", "1 rows of the kind POR_EV_"})
        EXPECT_TRUE(std::count(missing.begin(), missing.end(), "t: the game needs " + std::string(needed))) << needed;
}
