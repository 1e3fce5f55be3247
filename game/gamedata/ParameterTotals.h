#pragma once
#include "engine/core/Object.h"
#include "game/gamedata/Assortement.h"
#include "game/gamedata/DriveParameters.h"
#include "game/gamedata/master/Forward.h"
#include <span>

namespace game {

class AgentState;
class CarState;
class IStateLevel;
class PerformanceCustomState;
class PerformancePartsState;
using Agents = std::vector<std::shared_ptr<AgentState>>;      // empty slots of a deck are none

} // namespace game

/// The formulas over what the player owns: what it is worth, and what it adds up to in a race.
namespace game::GameMath {

using engine::Ref;

// ------------------------------------------------------------------------------------------------------- worth

/// Experience that these give when they are used up.
int GetGetExp(const Agents& materials);
int GetGetExp(const std::vector<std::shared_ptr<PerformancePartsState>>& materials);
/// Cash for selling these.
int GetSellCache(const Agents& agents);
/// Cash that it costs to use up so many others for this one.
int GetSyntheticCache(const IStateLevel& based, int materialsCount = 1);

// -------------------------------------------------------------------------------------------------- drive parameters

/// By the car's own factors, in whole numbers. Without a row there is no car: nothing.
DriveParameters GetConsidedCar(const DriveParameters& parameters, const Ref<CarMaster>& car);

/// What a car has in a race, plus values included. Without course colours agents count as they are.
DriveParameters GetTotalParameters(const Agents& agents, const PerformanceCustomState& parts, const Ref<CarMaster>& car,
                                   std::span<const AttributeType> stageAttributes = {});
/// With the car's selected parts.
DriveParameters GetTotalParameters(const Agents& agents, const CarState& car, std::span<const AttributeType> stageAttributes = {});

/// The strength of a deck as one number, without plus values.
float GetTotalAbilityValue(const Agents& agents);

} // namespace game::GameMath
