#include "game/gamedata/RaceParameters.h"
#include "game/gamedata/master/CarMasters.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/StageMasters.h"
#include "game/gamedata/status/CarState.h"

namespace game {

Ref<RivalCarMaster> RaceParameters::rivalCar() const { return rivalMaster ? rivalMaster : rivalInstance; }

void RaceParameters::SetParams(const StageMaster& stageMaster, Difficulty difficulty) {
    m_RaceLevel = stageMaster.GetLevelFromDifficulty(difficulty);
    rivalMaster = MasterDataManager::rivalCars()[stageMaster.rivalCarId()];
}

void RaceParameters::SetParams(float goalTime, const CarState& car, float zeroTo100) {
    SetParams(goalTime, car.id(), car.currentSelectExteriorCustomState(), zeroTo100);
}

void RaceParameters::SetParams(float goalTime, std::string carId, std::shared_ptr<ExteriorCustomState> exterior, float zeroTo100) {
    m_RaceLevel = RaceLevel();
    m_RaceLevel.bronzeGoalTime(goalTime);
    rivalMaster = nullptr;
    if (!rivalInstance) rivalInstance = NewAsset<RivalCarMaster>();
    rivalInstance->carId(std::move(carId));
    rivalInstance->exteriorPattern(std::move(exterior));
    rivalInstance->zeroto100(zeroTo100);
}

} // namespace game
