#include "game/gamedata/master/SkillMaster.h"
#include "game/gamedata/GameMath.h"

namespace game {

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
