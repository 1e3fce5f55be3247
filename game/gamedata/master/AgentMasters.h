#pragma once
#include "game/gamedata/Assortement.h"
#include "game/gamedata/master/BaseMaster.h"

namespace game {

class AgentMaster : public BaseMaster, public PowerUpMaster, public IThumbnail, public IGacha {
public:
    static constexpr int DescriptionLength = 2;
    static constexpr int MaxSkillLength = 3;

    Property<AttributeType> attribute;
    int rarity() const override { return _rarity; }
    Property<std::vector<std::string>> skillIds;

    const std::string& thumbnailId() const override { return _thumbnailId; }
    Property<std::string> overrallImageId;                    // the whole figure
    RowText standardFlavorText;
    RowText maxLevelFlavorText;                               // for the highest level
    float gachaDropRate() const override { return _gachaDropRate; }

    void fields(Fields& f) override;

private:
    int _rarity = 1;
    std::string _thumbnailId;
    float _gachaDropRate = 1;
};

/// What an agent does in a race, and when. Each value grows with the skill's level.
class SkillMaster : public BaseMaster, public IDescription {
public:
    Property<int> initLevel;
    Property<int> maxLevel;
    Property<SkillCondition> condition;
    Property<SkillType> type;

    // At the first and at the highest level.
    Property<float> initConditionValue, maxConditionValue;    // threshold; units: `content/master/README.md`
    Property<float> initEffectiveValue, maxEffectiveValue;    // strength; likewise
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
