#pragma once
#include "game/gamedata/Assortement.h"
#include <span>

/// The formulas that screens, save data and race share. Drive parameters are whole numbers, carried as floats.
namespace game::GameMath {

/// To the nearest whole number, halves to the even one.
float GetRoundedValue(float value);

// ------------------------------------------------------------------------------------- levels of agents and parts

/// Experience that leads from this level to the next.
int GetNeedExp(int level);
/// Experience from the start of one level to the start of another; 0 when that is no higher.
int GetLevelToLevelNeedExp(int minLevel, int maxLevel);
/// The level after `gettedExp` was added; not limited. Exactly what a level needs does not yet lead beyond it.
int GetAttainedLevel(int currentLevel, int gettedExp, int currentExp);
/// A drive parameter at a level between the first and the highest.
float GetCurrentValue(float min, float max, int initLevel, int maxLevel, int level);

// ------------------------------------------------------------------------------------------------------ plus value

/// Share by which the plus value raises a parameter: 0.15 = 15 %.
float GetPlusValueRate(int rarity, int plusValue, float plusCoefficient);
float GetAddedPlusValueParameter(float current, float plusStateBonus);
float GetPowerParameter(float basedPowerScale, float plusState);

// --------------------------------------------------------------------------------- colours of agents and courses

/// By how much an agent is worth more on a course of these colours, or less: -0.5 = half.
float GetAttributeAffinityDegree(AttributeType attribute, std::span<const AttributeType> stageAttributes);
float GetConsidedAttributeAffinity(float agentParameter, float attributeAffinityDegree);

// ------------------------------------------------------------------------------------------------------------ race

float GetTopSpeedToKMH(float totalTopSpeed);
int GetTopSpeedToKMHToInt(float totalTopSpeed);
float GetHeatUpValue(float accelUp, float maxSpeedUp);
float GetBasicBoostValue(float accel, float grip);
int GetEventPoint(int stamina, Difficulty difficulty);

// The race counts speed in units of 8 km/h and lengths in units of 2.2 metres.

float ConvertCarSpeedToKmPH(float speed);
float ConvertKmPHToCarSpeed(float speed);
float ConvertWorldScaleToMeter(float length);
float ConvertMeterToWorldScale(float length);

} // namespace game::GameMath
