#pragma once
#include "game/foundation/Assortement.h"
#include "game/gamedata/master/BaseMaster.h"

namespace game {

/// What an agent does in a race, and when. Each value grows with the skill's level.
class SkillMaster : public BaseMaster, public IDescription {
public:
    Property<int> initLevel;
    Property<int> maxLevel;
    Property<SkillCondition> condition;
    Property<SkillType> type;

    // At the first and at the highest level.
    Property<float> initConditionValue, maxConditionValue;    // threshold; its unit depends on the condition
    Property<float> initEffectiveValue, maxEffectiveValue;    // strength; its unit depends on the type
    Property<float> initEffectiveTime, maxEffectiveTime;      // seconds
    Property<float> initProbability, maxProbability;          // percent

    // Whole numbers.
    float GetCurrentConditionValue(int level) const { return At(level, initConditionValue, maxConditionValue); }
    float GetCurrentEffectiveValue(int level) const { return At(level, initEffectiveValue, maxEffectiveValue); }
    float GetCurrentEffectiveTime(int level) const { return At(level, initEffectiveTime, maxEffectiveTime); }
    float GetCurrentProbability(int level) const { return At(level, initProbability, maxProbability); }

    Property<bool> isUnique;
    std::string description() const override { return _description(); }

    void fields(Fields& f) override;

private:
    float At(int level, const Property<float>& init, const Property<float>& max) const;
    RowText _description{{}};
};

} // namespace game
