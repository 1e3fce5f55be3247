#include "game/gamedata/master/PerformancePartsMaster.h"

namespace game {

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

} // namespace game
