#include "game/gamedata/GameMath.h"
#include "engine/values/Numbers.h"
#include "game/gamedata/ConfigDatas.h"
#include <cmath>

namespace game::GameMath {

float GetRoundedValue(float value) { return std::nearbyint(value); }

// ------------------------------------------------------------------------------------- levels of agents and parts

int GetNeedExp(int level) { return 10 * level * level; }

int GetLevelToLevelNeedExp(int minLevel, int maxLevel) {
    int sum = 0;
    for (int level = minLevel; level < maxLevel; ++level) sum += GetNeedExp(level);
    return sum;
}

int GetAttainedLevel(int currentLevel, int gettedExp, int currentExp) {
    int level = currentLevel;
    for (int left = gettedExp + currentExp; left > GetNeedExp(level); ++level) left -= GetNeedExp(level);
    return level;
}

float GetCurrentValue(float min, float max, int initLevel, int maxLevel, int level) {
    const float t = InverseLerp(float(initLevel), float(maxLevel), float(level));
    return GetRoundedValue(min + (max - min) * t);
}

// ------------------------------------------------------------------------------------------------------ plus value

float GetPlusValueRate(int rarity, int plusValue, float plusCoefficient) {
    const ConfigDatas::PlusValues& percents = ConfigDatas::GetPlusValueOfEachRarity(rarity);
    float sum = 0;
    for (int i = 0; i < plusValue; ++i) sum += percents[std::min(size_t(i), percents.size() - 1)];
    return std::floor(sum) * 0.01f * plusCoefficient;
}

float GetAddedPlusValueParameter(float current, float plusStateBonus) { return GetRoundedValue(current * (1 + plusStateBonus)); }
float GetPowerParameter(float basedPowerScale, float plusState) { return basedPowerScale * plusState; }

// --------------------------------------------------------------------------------- colours of agents and courses

namespace {

struct Affinity {
    AttributeType stage, gains, loses;
};
constexpr Affinity affinities[] = {
    {AttributeType::Blue, AttributeType::Yellow, AttributeType::Red},
    {AttributeType::Red, AttributeType::Blue, AttributeType::Green},
    {AttributeType::Yellow, AttributeType::Green, AttributeType::Blue},
    {AttributeType::Green, AttributeType::Red, AttributeType::Yellow},
};

} // namespace

float GetAttributeAffinityDegree(AttributeType attribute, std::span<const AttributeType> stageAttributes) {
    float degree = 0;
    for (const AttributeType stage : stageAttributes)
        for (const Affinity& affinity : affinities) {
            if (affinity.stage != stage) continue;
            if (affinity.gains == attribute) degree += ConfigDatas::attributeAffinityEffect;
            if (affinity.loses == attribute) degree -= ConfigDatas::attributeAffinityEffect;
        }
    return degree;
}

float GetConsidedAttributeAffinity(float agentParameter, float attributeAffinityDegree) {
    return (attributeAffinityDegree + 1) * agentParameter;
}

// ------------------------------------------------------------------------------------------------------------ race

float GetTopSpeedToKMH(float totalTopSpeed) { return totalTopSpeed / 50 + 180; }
int GetTopSpeedToKMHToInt(float totalTopSpeed) { return Round(GetTopSpeedToKMH(totalTopSpeed)); }
float GetHeatUpValue(float accelUp, float maxSpeedUp) { return 100 / (maxSpeedUp * 20 / accelUp); }
float GetBasicBoostValue(float accel, float grip) { return (accel + grip) * 0.001f + 10; }

int GetEventPoint(int stamina, Difficulty difficulty) {
    return Round(float(stamina * 10) * ConfigDatas::GetEventPointDifficultyFactor(difficulty));
}

float ConvertCarSpeedToKmPH(float speed) { return speed * 8; }
float ConvertKmPHToCarSpeed(float speed) { return speed * 0.125f; }
float ConvertWorldScaleToMeter(float length) { return length * 2.222222f; }
float ConvertMeterToWorldScale(float length) { return length * 0.45f; }

} // namespace game::GameMath
