#include "game/gamedata/status/CurrentDatas.h"
#include "game/gamedata/ConfigIds.h"
#include "game/gamedata/RaceParameters.h"
#include "game/gamedata/status/BattleStates.h"

namespace game {

CurrentDatas::CurrentDatas() : pvAiRival(std::make_shared<PvAiHistoryState>()), raceParameters(std::make_shared<RaceParameters>()) {}

void CurrentDatas::ChooseStage(const StageMaster& stage, Difficulty difficulty) {
    const RaceLevel& level = stage.GetLevelFromDifficulty(difficulty);
    currentStageData = stage.id();
    CurrentStageList = stage.GetStageParentId();
    currentStageDifficulty = difficulty;
    CurrentStageEXP = level.rewardExp();
    CurrentStageCash = level.rewardMoney();
    CurrentStageUseGas = level.useGas();
    raceParameters->SetParams(stage, difficulty);
}

bool CurrentDatas::isDailyRace() const { return ConfigDatas::GetRaceTypeFromId(currentStageData) == RaceType::Daily; }

void CurrentDatas::ResetSelectingItems() {
    currentSelectingMaterials.clear();
    currentSelectingItemS = currentSelectingItemM = currentSelectingItemL = 0;
}

} // namespace game
