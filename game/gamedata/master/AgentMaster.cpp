#include "game/gamedata/master/AgentMaster.h"

namespace game {

void AgentMaster::fields(Fields& f) {
    BaseMaster::fields(f);
    f("_initLevel", _initLevel)("_maxLevel", _maxLevel);
    f("_attribute", *attribute)("_rarity", _rarity);
    f("_initAcceleration", _initAcceleration)("_initTopSpeed", _initTopSpeed)("_initGrip", _initGrip)("_initRecovery", _initRecovery);
    f("_maxAcceleration", _maxAcceleration)("_maxTopSpeed", _maxTopSpeed)("_maxGrip", _maxGrip)("_maxRecovery", _maxRecovery);
    f("_accelerationPlusCoefficient", _accelerationPlusCoefficient)("_topSpeedPlusCoefficient", _topSpeedPlusCoefficient);
    f("_gripPlusCoefficient", _gripPlusCoefficient)("_recoveryPlusCoefficient", _recoveryPlusCoefficient);
    f("_sellPrice", _sellPrice)("_materialExp", _materialExp);
    f("_skillIds", *skillIds)("_thumbnailId", _thumbnailId)("_overrallImageId", *overrallImageId);
    f("_standardFlavorMulti", *standardFlavorText)("_maxLevelFlavorMulti", *maxLevelFlavorText);
    f("_gachaDropRate", _gachaDropRate);
}

} // namespace game
