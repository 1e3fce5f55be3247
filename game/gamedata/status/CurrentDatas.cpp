#include "game/gamedata/status/CurrentDatas.h"
#include "game/gamedata/ConfigIds.h"
#include "game/gamedata/RaceParameters.h"
#include "game/gamedata/status/BattleStates.h"

namespace game {

CurrentDatas::CurrentDatas() : pvAiRival(std::make_shared<PvAiHistoryState>()), raceParameters(std::make_shared<RaceParameters>()) {
    ResetSelectingItems();
}

bool CurrentDatas::isDailyRace() const { return ConfigDatas::GetRaceTypeFromId(currentStageData) == RaceType::Daily; }

int CurrentDatas::currentSelectingMaterialsCount() const {
    return int(std::ranges::count_if(currentSelectingMaterials, [](int position) { return !Assortement::IsEmpty(position); }));
}

void CurrentDatas::ResetSelectingItems() {
    currentSelectingMaterials.fill(Assortement::EmptyIndex);
    currentSelectingItemS = currentSelectingItemM = currentSelectingItemL = 0;
}

} // namespace game
