#include "game/gamedata/master/CarMaster.h"
#include "game/gamedata/ConfigIds.h"

namespace game {

std::string CarMaster::GetCustomOrDefaultEngineSeId() const {
    return isFindEngineSeId() ? engineSeId() : ConfigDatas::ID::defaultEngineSeId;
}

void CarMaster::fields(Fields& f) {
    BaseMaster::fields(f);
    f("_accelerationScale", *accelerationScale)("_topSpeedScale", *topSpeedScale);
    f("_gripScale", *gripScale)("_recoveryScale", *recoveryScale);
    f("_engineSeId", *engineSeId);
    f("_sweetSpotLowEngineRpm", *sweetSpotLowEngineRpm)("_sweetSpotHighEngineRpm", *sweetSpotHighEngineRpm);
    f("_addAccelerationPower", *addAccelerationPower)("_reduceAccelerationPower", *reduceAccelerationPower);
}

} // namespace game
