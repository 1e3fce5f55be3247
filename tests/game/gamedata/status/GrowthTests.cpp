#include "game/gamedata/AgentUpgrader.h"
#include "game/gamedata/GameMath.h"
#include "game/gamedata/master/AgentMasters.h"
#include "game/gamedata/master/CarMasters.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/StageMasters.h"
#include "game/gamedata/ParameterTotals.h"
#include "game/gamedata/RewardUtility.h"
#include "game/gamedata/status/PartsStates.h"
#include "game/words/Word.h"
#include "tests/game/gamedata/status/StatusTest.h"

namespace {

std::shared_ptr<AgentState> Agent(const char* id, int level = 1, int plusValue = 0) {
    const auto agent = std::make_shared<AgentState>(id);
    agent->level(level);
    agent->plusValue(plusValue);
    return agent;
}

} // namespace

TEST_F(StatusTest, ExperienceBecomesLevels) {
    struct Synthesis {
        int level, exp, gained, attainedLevel, attainedExp;
    };
    AgentUpgrader upgrader;
    for (const Synthesis& synthesis :
         {Synthesis{1, 0, 500, 5, 200}, {1, 0, 10, 1, 10}, {1, 5, 6, 2, 1}, {39, 0, 1'000'000, 40, 0}, {40, 0, 10, 40, 0}}) {
        const auto agent = Agent("AGE_00000001", synthesis.level);      // its highest level is 40
        agent->exp(synthesis.exp);
        upgrader.SetBase(agent);
        upgrader.SetExp(synthesis.gained);
        EXPECT_EQ(upgrader.GetAttainedLevel(), synthesis.attainedLevel);
        EXPECT_EQ(upgrader.GetAttainedExp(), synthesis.attainedExp);
        upgrader.OnUpgrade();
        EXPECT_EQ(agent->level(), synthesis.attainedLevel);
        EXPECT_EQ(agent->exp(), synthesis.attainedExp);
        EXPECT_EQ(agent->isMaxLevel(), synthesis.attainedLevel == 40);
    }
    upgrader.SetBase(Agent("AGE_00000001"));
    upgrader.SetExp(2, 1, 0);
    const int byItems = upgrader.GetAttainedLevel();
    upgrader.SetExp(7000);
    EXPECT_EQ(upgrader.GetAttainedLevel(), byItems);
}

TEST_F(StatusTest, MaterialsRaisePlusValueAndSkills) {
    const auto agent = Agent("AGE_00000001");                 // two skills
    agent->skillLevel = {9};                                  // as older data may have it
    AgentUpgrader upgrader;
    upgrader.SetBase(agent);
    upgrader.SetExp({Agent("AGE_00000001"), Agent("AGE_00000001"), Agent("AGE_00000002")});
    EXPECT_EQ(upgrader.GetAttainedSkillLevel(0), 10) << "the highest";
    EXPECT_EQ(upgrader.GetAttainedSkillLevel(1), 3);
    EXPECT_EQ(upgrader.GetAttainedSkillLevel(2), -1);
    EXPECT_EQ(upgrader.GetAttainedSkillLevel(-1), -1);
    upgrader.OnUpgrade();
    EXPECT_EQ(agent->plusValue(), 2);
    EXPECT_EQ(agent->skillLevel, (std::vector{10, 3}));
    upgrader.SetExp(5);
    EXPECT_EQ(upgrader.GetAttainedSkillLevel(1), 3) << "nothing is left of the materials";
}

TEST_F(StatusTest, WorthOfMaterials) {
    EXPECT_EQ(GameMath::GetGetExp({Agent("AGE_00000001")}), 500);                // three stars
    EXPECT_EQ(GameMath::GetGetExp({Agent("AGE_00000001", 10, 2)}), 1950);
    EXPECT_EQ(GameMath::GetSellCache({Agent("AGE_00000001", 10, 2), Agent("AGE_00000001")}), 2450);
    EXPECT_EQ(GameMath::GetSyntheticCache(*Agent("AGE_00000001", 7), 3), 210);
    EXPECT_EQ(GameMath::GetGetExp({Agent("AGE_gone")}), 0);
}

TEST_F(StatusTest, PartsMergesAndAgentsMakeACarStronger) {
    CarState& car = *save().carState["CAR_00000003"];
    const auto deck = save().agentDeckState.mainDeck();
    const auto parts = car.currentSelectPerformanceCustomState();
    const auto row = car.GetMaster();

    float topSpeed = 0;
    for (const auto& part : parts->AllStateToArray()) topSpeed += part->GetMaster()->GetCurrentTopSpeed(1);
    EXPECT_EQ(parts->GetCurrentTopSpeed(), topSpeed);
    EXPECT_EQ(car.GetCurrentTopSpeed(), GameMath::GetRoundedValue(topSpeed * row->topSpeedScale()));
    EXPECT_EQ(car.GetPerformanceParameter(*parts), car.GetDriveParameters(false));

    // Merged parts count where the bonus is asked for, and in every race.
    const float before = GameMath::GetTotalParameters({}, car).topSpeed;
    save().performanceState["PRT_COMMON_EN_00000001"]->plusValue(5);
    EXPECT_GT(car.GetCurrentTopSpeed(true), car.GetCurrentTopSpeed(false));
    EXPECT_GT(GameMath::GetTotalParameters({}, car).topSpeed, before);
    save().performanceState["PRT_COMMON_EN_00000001"]->plusValue(0);

    const DriveParameters all = GameMath::GetTotalParameters(deck->GetAgents(), car);
    deck->currentAgentId[1] = "";
    const DriveParameters withoutOne = GameMath::GetTotalParameters(deck->GetAgents(), car);
    EXPECT_LT(withoutOne.grip, all.grip);
    EXPECT_EQ(deck->GetIdToIndexArray(), (std::array{0, -1, 2}));

    // On a blue course red agents are worth half.
    const Agents red{Agent("AGE_00000001")};
    const AttributeType blue[] = {AttributeType::Blue};
    EXPECT_EQ(GameMath::GetTotalParameters(red, *parts, row, blue).recovery,
              GameMath::GetRoundedValue(row->recoveryScale() * (red[0]->GetCurrentRecovery(true) / 2 + parts->GetCurrentRecovery(true))));
    EXPECT_EQ(GameMath::GetTotalAbilityValue({Agent("AGE_00000001"), nullptr}), 134 + 116 + 107 + 84);

    // A part that was used up while the car still wore it.
    parts->engine("PRT_COMMON_EN_gone");
    EXPECT_LT(parts->GetCurrentTopSpeed(), topSpeed);
    EXPECT_GT(parts->GetCurrentTopSpeed(), 0);
}

TEST_F(StatusTest, ACarKeepsItsChosenLookAsOthersComeAndGo) {
    CarState car("CAR_00000001");
    const auto last = car.customizeState[4];
    car.currentCustomizeState(7);
    EXPECT_EQ(car.currentSelectExteriorCustomState(), car.customizeState[0]);
    car.currentCustomizeState(4);
    car.AddExteriorCustomState(2);
    EXPECT_EQ(car.customizeState.size(), 7u);
    EXPECT_EQ(car.currentSelectExteriorCustomState(), last);
    EXPECT_EQ(car.performanceCustomStates.size(), 5u);
    car.RemoveExteriorCustomState(4);
    EXPECT_EQ(car.currentCustomizeState(), 2);
    EXPECT_THROW(car.RemoveExteriorCustomState(4), std::out_of_range);
    const CarState copy = car;
    EXPECT_NE(copy.customizeState[0], car.customizeState[0]);
    car.RemoveExteriorCustomState(3);
    EXPECT_FALSE(car.currentSelectExteriorCustomState());
    EXPECT_EQ(car.currentCustomizeState(), -1);
}

TEST_F(StatusTest, RewardsAreGivenAtOnce) {
    PlayerState& player = save().playerState;
    const auto give = [](RewardType type, const char* id, int count) {
        return RewardUtility::AddRewardDirect(FixedRewardData(type, id, count));
    };
    player.Cash(999'999'799);
    EXPECT_TRUE(give(RewardType::Cache, "", 500));
    EXPECT_EQ(player.Cash(), 999'999'999);
    EXPECT_EQ(player.totalGettedCash(), 500);
    int ticket = int(RewardType::AgentGachaTicketNormal), count = 0;
    for (const GachaType lottery : {GachaType::Agent, GachaType::Parts, GachaType::Exterior, GachaType::Limited})
        for (const TicketType kind : {TicketType::Normal, TicketType::RarityOver4, TicketType::RarityOver5}) {
            EXPECT_TRUE(give(RewardType(ticket++), "", ++count));
            EXPECT_EQ(save().itemState.GetGachaTicketState(lottery).GetGachaTicketCount(kind), count);
        }
    EXPECT_TRUE(give(RewardType::StaminaRecoveryDirect, "", 30));
    EXPECT_EQ(player.Stamina(), 45);

    struct Thing {
        RewardType type;
        const char* id;
        std::function<int()> count;
    };
    const Thing things[] = {
        {RewardType::Car, "CAR_00000006", [&] { return save().carState.Length(); }},
        {RewardType::Agent, "AGE_00000009", [&] { return save().agentState.Length(); }},
        {RewardType::Performance, "PRT_COMMON_EN_00000002", [&] { return save().performanceState.Length(); }},
        {RewardType::Exterior, "PRT_COMMON_VY_00000001", [&] { return save().exteriorState.Length(); }},
        {RewardType::BGM, "BGM_IN_00000013", [&] { return save().bgmState.Length(); }},
        {RewardType::Garage, "GRG_00000005", [&] { return save().garageState.Length(); }},
    };
    save().carState.AddExteriorCustomState(1);                // bought for all cars
    for (const Thing& thing : things) {
        SCOPED_TRACE(thing.id);
        const int before = thing.count();
        EXPECT_TRUE(give(thing.type, thing.id, 1));
        EXPECT_TRUE(give(thing.type, thing.id, 1));
        EXPECT_EQ(thing.count(), before + 1);
        EXPECT_EQ(give(thing.type, "AGE_PRT_gone", 1), thing.type == RewardType::Garage) << "no longer in the content";
    }
    EXPECT_EQ(save().carState["CAR_00000006"]->customizeState.size(), size_t(save().carState.GetExteriorPatternCount()));
    const auto agent = save().agentState["AGE_00000009"];
    EXPECT_EQ(agent->plusValue(), 1);
    EXPECT_GT(agent->level(), 1);
    EXPECT_EQ(agent->GetSkillLevel(0), 2);
    EXPECT_TRUE(save().pictureBookState["AGE_00000009"]->isUnlock());
    EXPECT_EQ(save().performanceState["PRT_COMMON_EN_00000002"]->plusValue(), 1);
    EXPECT_TRUE(save().performanceHistory.ContainsId("PRT_COMMON_EN_00000002"));
}

TEST_F(StatusTest, PresentsWaitInTheirBox) {
    for (int i = 0; i < 100; ++i)
        RewardUtility::AddRewardToPresetBox(FixedRewardData(RewardType::Cache, 500), RewardDescriptionType::StageClearReward,
                                            {"STG_B_00000001", "STG_B_00000001_02"});
    EXPECT_EQ(save().presentState.Length(), 100);
    const PresentState& present = *save().presentState[7];
    EXPECT_TRUE(present.isUnlimited());
    EXPECT_EQ(present.receiptDate(), now);
    EXPECT_EQ(present.descriptionExtend(), "STG_B_00000001#STG_B_00000001_02");
    const int cash = save().playerState.Cash();
    EXPECT_TRUE(RewardUtility::AddRewardDirect(present));
    EXPECT_EQ(save().playerState.Cash(), cash + 500);
}

TEST_F(StatusTest, RewardsAreNamedWithTheirNumber) {
    SetWord("RewardType.Name.cache", "キャッシュ");
    SetWord("RewardType.Name.garage", "ガレージ");
    SetWord("RewardType.Unit.cache", "{0}枚");
    SetWord("RewardGet.stageClearReward", "{0}の{1}をクリア");
    using RewardUtility::GetRewardName;
    EXPECT_EQ(GetRewardName({RewardType::Cache, 500}, true), "キャッシュ 500枚");
    EXPECT_EQ(GetRewardName({RewardType::Cache, 500}, false), "キャッシュ");
    EXPECT_EQ(GetRewardName({RewardType::Garage, "GRG_00000002", 1}, true), "ガレージ");
    EXPECT_EQ(GetRewardName({RewardType::Agent, "AGE_00000001", 1}, true), MasterDataManager::agents()["AGE_00000001"]->name());
    EXPECT_EQ(GetRewardName({RewardType::Agent, "AGE_gone", 1}, true), "");
    EXPECT_EQ(PresentState({RewardType::Cache, 500}, RewardDescriptionType::Default, {}).title(), "キャッシュ 500枚");

    const PresentState cleared({}, RewardDescriptionType::StageClearReward, {"STG_B_00000001", "STG_gone"});
    EXPECT_EQ(RewardUtility::GetRewardDescriptionName(cleared), MasterDataManager::stageParents()["STG_B_00000001"]->name() + "のをクリア");
    EXPECT_EQ(RewardUtility::GetRewardDescriptionName(PresentState()), "");
}
