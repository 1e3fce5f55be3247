#include "game/gamedata/master/CarMasters.h"
#include "game/gamedata/ConfigIds.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/status/ExteriorCustomState.h"

namespace game {

std::string CarMaster::GetCustomOrDefaultEngineSeId() const {
    return isFindEngineSeId() ? engineSeId() : ConfigDatas::ID::defaultEngineSeId;
}

std::string CarMaster::EngineSoundOf(const std::string& carId) {
    const Ref<CarMaster> row = MasterDataManager::cars()[carId];
    return row ? row->GetCustomOrDefaultEngineSeId() : "";
}

void CarMaster::fields(Fields& f) {
    BaseMaster::fields(f);
    f("_accelerationScale", *accelerationScale)("_topSpeedScale", *topSpeedScale);
    f("_gripScale", *gripScale)("_recoveryScale", *recoveryScale);
    f("_engineSeId", *engineSeId);
    f("_sweetSpotLowEngineRpm", *sweetSpotLowEngineRpm)("_sweetSpotHighEngineRpm", *sweetSpotHighEngineRpm);
    f("_addAccelerationPower", *addAccelerationPower)("_reduceAccelerationPower", *reduceAccelerationPower);
}

RivalCarMaster::RivalCarMaster() : exteriorPattern(std::make_shared<ExteriorCustomState>()) {}

void RivalCarMaster::fields(Fields& f) {
    BaseMaster::fields(f);
    f("_carId", *carId)("_zeroTo100", *zeroto100)("_exteriorPattern", *exteriorPattern);
}

void PerformancePartsMaster::fields(Fields& f) {
    PartsMaster::fields(f);
    f("_initLevel", _initLevel)("_maxLevel", _maxLevel);
    f("_initAcceleration", _initAcceleration)("_maxAcceleration", _maxAcceleration);
    f("_initTopSpeed", _initTopSpeed)("_maxTopSpeed", _maxTopSpeed);
    f("_initGrip", _initGrip)("_maxGrip", _maxGrip);
    f("_initRecovery", _initRecovery)("_maxRecovery", _maxRecovery);
    f("_sellPrice", _sellPrice)("_materialExp", _materialExp);
    f("_accelerationPlusCoefficient", _accelerationPlusCoefficient)("_topSpeedPlusCoefficient", _topSpeedPlusCoefficient);
    f("_gripPlusCoefficient", _gripPlusCoefficient)("_recoveryPlusCoefficient", _recoveryPlusCoefficient);
    f("OneObtain", OneObtain);
}

void ExteriorPartsMaster::fields(Fields& f) {
    PartsMaster::fields(f);
    f("_shortName", _shortName)("_afterMarketLogoId", *afterMarketLogoId);
    f("_exchangePoint", *exchangePoint)("_shortNameMulti", *shortName);
}

} // namespace game
