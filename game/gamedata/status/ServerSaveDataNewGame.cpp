#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/StageMasters.h"
#include "game/gamedata/status/ExteriorCustomState.h"
#include "game/gamedata/status/ServerSaveData.h"

namespace game {

template <class State> static void AddEach(ListStateBase<State>& list, std::initializer_list<const char*> ids) {
    for (const char* id : ids) list.Add(std::make_shared<State>(id));
}

/// Marks the first stage of each group as new, up to the first group of the road that every player drives.
static void AddStages(StageListState& stages) {
    bool isFirstRoadOpen = false;
    for (const Ref<StageMaster>& row : MasterDataManager::stages()) {
        const auto stage = stages.Add(std::make_shared<StagesState>(row->id()));
        const Ref<StageParentMaster> group = MasterDataManager::stageParents()[row->GetStageParentId()];
        const bool isFirst = group && !group->stageIds().empty() && group->stageIds().front() == row->id();
        if (!isFirst || isFirstRoadOpen) continue;
        stage->SetAllNew(true);
        isFirstRoadOpen = group->raceType() == RaceType::Normal;
    }
}

void ServerSaveData::SetNewGame() {
    Reset();
    playerState.id("--------");
    playerState.name("名も無きレーサー");
    playerState.freeBillingCurrency(6000);
    playerState.Cash(50000);

    AddEach(garageState, {"GRG_00000002", "GRG_00000003", "GRG_00000004"});

    const char* const agents[] = {"AGE_00000001", "AGE_00000002", "AGE_00000003"};
    for (const char* agent : agents) {
        agentState.Add(std::make_shared<AgentState>(agent));
        pictureBookState.Add(std::make_shared<PictureBookState>(agent, true));
    }
    for (const auto& deck : agentDeckState) std::copy(std::begin(agents), std::end(agents), deck->currentAgentId.begin());

    // The player rides the first car.
    AddEach(carState, {"CAR_00000004", "CAR_00000005", "CAR_00000001", "CAR_00000002", "CAR_00000003"});
    AddEach(exteriorState, {"PRT_COMMON_VY_00000022"});
    carState.currentSelectRideCar()->currentSelectExteriorCustomState()->vinyls = "PRT_COMMON_VY_00000022";

    const auto parts = {"PRT_COMMON_EN_00000001", "PRT_COMMON_AF_00000001", "PRT_COMMON_TR_00000001",
                        "PRT_COMMON_TM_00000001", "PRT_COMMON_SP_00000001", "PRT_COMMON_CT_00000001"};
    AddEach(performanceState, parts);
    AddEach(performanceHistory, parts);

    AddEach(bgmState, {"BGM_SS_00000001", "BGM_SS_00000002", "BGM_SS_00000003", "BGM_SS_00000004", "BGM_SS_00000005", "BGM_MN_00000006",
                       "BGM_SS_00000007", "BGM_MN_00000008", "BGM_SS_00000009", "BGM_SS_00000010", "BGM_MN_00000011", "BGM_MN_00000012"});

    AddStages(stageState);
}

} // namespace game
