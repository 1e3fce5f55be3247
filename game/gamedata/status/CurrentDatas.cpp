#include "game/gamedata/status/CurrentDatas.h"
#include "game/gamedata/ConfigIds.h"
#include "game/gamedata/RaceParameters.h"
#include "game/gamedata/status/BattleStates.h"

namespace game {

CurrentDatas::CurrentDatas() : pvAiRival(std::make_shared<PvAiHistoryState>()), raceParameters(std::make_shared<RaceParameters>()) {}

bool CurrentDatas::isDailyRace() const { return ConfigDatas::GetRaceTypeFromId(currentStageData) == RaceType::Daily; }

void CurrentDatas::ResetSelectingItems() {
    currentSelectingMaterials.clear();
    currentSelectingItemS = currentSelectingItemM = currentSelectingItemL = 0;
}

} // namespace game
