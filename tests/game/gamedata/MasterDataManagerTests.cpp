#include "engine/core/Engine.h"
#include "engine/data/JsonText.h"
#include "game/gamedata/Classes.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/MasterTables.h"
#include "game/gamedata/master/Rows.h"
#include "game/gamedata/status/AgentStates.h"
#include "game/gamedata/status/CarState.h"
#include <gtest/gtest.h>

using namespace game;

namespace {

template <class T> Ref<T> NewRow(const std::string& id) {
    const Ref<T> row = NewAsset<T>();
    row->id(id);
    return row;
}

class MasterData : public testing::Test {
protected:
    void SetUp() override { AddGameDataClasses(); }
    void TearDown() override { MasterDataManager::ClearAllLoadedMasters(); }

    Ref<StageParentMaster> NewGroup(const std::string& id, const std::vector<std::string>& suffixes) {
        const auto group = NewRow<StageParentMaster>(id);
        std::vector<std::string> stages;
        for (const std::string& suffix : suffixes) {
            stages.push_back(id + suffix);
            rows.push_back(NewRow<StageMaster>(stages.back()));
        }
        group->stageIds(stages);
        rows.push_back(group);
        return group;
    }

    std::vector<Ref<BaseMaster>> rows;
    Engine engine;
};

} // namespace

TEST_F(MasterData, RowsAreFiledByTheirIdentifiers) {
    rows = {
        NewRow<PerformancePartsMaster>("PRT_COMMON_EN_00000001"),
        NewRow<ExteriorPartsMaster>("PRT_COMMON_VY_00000022"),
        NewRow<EventMaster>("EVN_00000000"),
        NewRow<EventMaster>("EVN_00000001"),
        NewRow<BgmMaster>("TIPS_BGM"),
        NewRow<TipsMaster>("BGM_TIPS"),                       // of a class that has no place there
        NewRow<CarMaster>("CAR_00000002"),
        NewRow<CarMaster>("CAR_00000001"),
        nullptr,
    };
    MasterDataManager::SetRows(rows);

    EXPECT_TRUE(MasterDataManager::performances().Exist("PRT_COMMON_EN_00000001"));
    EXPECT_TRUE(MasterDataManager::exteriors().Exist("PRT_COMMON_VY_00000022"));
    EXPECT_EQ(MasterDataManager::eventMain(), rows[2]);
    EXPECT_EQ(MasterDataManager::bgms().Length(), 1);
    EXPECT_EQ(MasterDataManager::tips().Length(), 0);
    EXPECT_FALSE(MasterDataManager::config());

    const auto& cars = MasterDataManager::cars();
    EXPECT_EQ(cars[0]->id(), "CAR_00000001");
    EXPECT_EQ(cars.IndexOf("CAR_00000002"), 1);
    EXPECT_FALSE(cars["CAR_00000003"]);
    EXPECT_TRUE(cars.Exist(1));
    EXPECT_FALSE(cars.Exist(2) || cars.Exist(-1));
    EXPECT_THROW(cars[2], std::out_of_range);

    rows.push_back(NewRow<CarMaster>("CAR_00000002"));
    EXPECT_THROW(MasterDataManager::SetRows(rows), std::invalid_argument);
    EXPECT_EQ(cars.Length(), 2) << "what was there stays";
}

TEST_F(MasterData, RandomRowsAndRarities) {
    const auto newAgent = [&](const std::string& id, int rarity) {
        const auto agent = NewRow<AgentMaster>(id);
        FindField(*agent, "_rarity").SetWhole(rarity);
        rows.push_back(agent);
        return agent;
    };
    bool asked = false;
    EXPECT_FALSE(MasterDataManager::agents().GetRandom([&](auto&) { return asked = true; }));
    EXPECT_FALSE(asked);

    const auto first = newAgent("AGE_00000001", 1), second = newAgent("AGE_00000002", 3), third = newAgent("AGE_00000003", 5);
    newAgent("AGE_00000004", 9);
    rows.push_back(NewRow<CarMaster>("CAR_00000001"));
    MasterDataManager::SetRows(rows);
    const auto& agents = MasterDataManager::agents();
    EXPECT_EQ(agents.rarityCount, (std::array{1, 0, 1, 0, 1}));
    EXPECT_FALSE(agents.IsExistRarity(4));
    EXPECT_TRUE(agents.IsExistRarityOver(4) && agents.IsExistRarityOver(5));
    EXPECT_FALSE(agents.IsExistRarityOver(6));

    for (int i = 0; i < 20; ++i) EXPECT_EQ(agents.GetRandom([&](auto& row) { return row != second; }), second);
    EXPECT_TRUE(agents.GetRandom([](auto&) { return true; })) << "a draw always ends";

    const std::vector owned = {std::make_shared<AgentState>("AGE_00000003"), std::make_shared<AgentState>("AGE_00000009")};
    const auto rarities = MasterDataUseful::ConvertInterface<IMasterRarity>(owned);
    EXPECT_EQ(rarities.at(0)->rarity(), 5);
    EXPECT_FALSE(rarities.at(1));
    const std::vector cars = {std::make_shared<CarState>("CAR_00000001")};
    EXPECT_FALSE(MasterDataUseful::ConvertInterface<IMasterRarity>(cars).at(0)) << "cars have no rarity";
}

TEST_F(MasterData, AfterAStageComesTheNextOfItsKind) {
    NewGroup("STG_B_00000001", {"_01", "_02"});
    NewGroup("STG_B_00000002", {"_01"});
    NewGroup("STG_D_00000001", {"_01"});
    NewGroup("STG_D_00000002", {});
    MasterDataManager::SetRows(rows);
    const auto next = [](const std::string& id) {
        const Ref<StageMaster> stage = MasterDataUseful::TryGetNextStage(id);
        return stage ? stage->id() : "none";
    };
    EXPECT_EQ(next("STG_B_00000001_01"), "STG_B_00000001_02");
    EXPECT_EQ(next("STG_B_00000001_02"), "STG_B_00000002_01");
    EXPECT_EQ(next("STG_B_00000002_01"), "none") << "the next group is of another kind";
    EXPECT_EQ(next("STG_D_00000001_01"), "none") << "the next group is empty";
    EXPECT_EQ(next("STG_B_00000009_01"), "none");
}

TEST_F(MasterData, TheGamesOwnTablesFillEveryStore) {
    MasterDataManager::SetRows(MasterTables::OfFolder("content/master").masters());
    EXPECT_TRUE(MasterDataManager::flickGame() && MasterDataManager::pvaiMain() && MasterDataManager::tutorialUser());
    EXPECT_TRUE(MasterDataManager::adReward() && MasterDataManager::config() && MasterDataManager::eventMain());
    EXPECT_TRUE(MasterDataManager::agents().IsExistRarityOver(4) && MasterDataManager::exteriors().IsExistRarity(5));
    for (const auto& stage : MasterDataManager::stages()) EXPECT_TRUE(MasterDataManager::rivalCars()[stage->rivalCarId()]) << stage->id();
    EXPECT_EQ(MasterDataUseful::GetSkillMasterBasedSkillId({"SKL_00000001", "SKL_"}).size(), 2u);
}
