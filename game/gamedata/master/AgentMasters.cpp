#include "game/gamedata/master/AgentMasters.h"
#include "game/gamedata/GameMath.h"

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

float SkillMaster::At(int level, const Property<float>& init, const Property<float>& max) const {
    return GameMath::GetCurrentValue(init(), max(), initLevel(), maxLevel(), level);
}

void SkillMaster::fields(Fields& f) {
    BaseMaster::fields(f);
    f("_initLevel", *initLevel)("_maxLevel", *maxLevel);
    f("_condition", *condition)("_type", *type);
    f("_initConditionValue", *initConditionValue)("_maxConditionValue", *maxConditionValue);
    f("_initEffectiveValue", *initEffectiveValue)("_maxEffectiveValue", *maxEffectiveValue);
    f("_initEffectiveTime", *initEffectiveTime)("_maxEffectiveTime", *maxEffectiveTime);
    f("_initProbability", *initProbability)("_maxProbability", *maxProbability);
    f("_isUnique", *isUnique)("_descriptionMulti", *_description);
}

} // namespace game
