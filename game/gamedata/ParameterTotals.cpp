#include "game/gamedata/ParameterTotals.h"
#include "game/gamedata/ConfigDatas.h"
#include "game/gamedata/GameMath.h"
#include "game/gamedata/master/AgentMasters.h"
#include "game/gamedata/master/CarMasters.h"
#include "game/gamedata/status/AgentStates.h"
#include "game/gamedata/status/CarState.h"
#include "game/gamedata/status/PartsStates.h"

namespace game::GameMath {

/// Where the row sets no value: one step for each level, and the worth of a new one for each plus value.
template <class State> static int WorthByGrowth(int rarity, const State& state) {
    const int base = ConfigDatas::GetRarityCorrectBasedCache(rarity);
    return base + 50 * state.level() + base * state.plusValue() - 50;
}

template <class States> static int SumOfExp(const States& materials) {
    int sum = 0;
    for (const auto& state : materials) {
        const auto row = state->GetMaster();
        if (row) sum += row->materialExp() != -1 ? row->materialExp() : WorthByGrowth(row->rarity(), *state);
    }
    return sum;
}

int GetGetExp(const Agents& materials) { return SumOfExp(materials); }
int GetGetExp(const std::vector<std::shared_ptr<PerformancePartsState>>& materials) { return SumOfExp(materials); }

int GetSellCache(const Agents& agents) {
    int sum = 0;
    for (const auto& agent : agents) {
        const auto row = agent->GetMaster();
        if (row) sum += row->sellPrice() != -1 ? row->sellPrice() : WorthByGrowth(row->rarity(), *agent);
    }
    return sum;
}

int GetSyntheticCache(const IStateLevel& based, int materialsCount) { return materialsCount * 10 * based.level(); }

DriveParameters GetConsidedCar(const DriveParameters& parameters, const Ref<CarMaster>& car) {
    if (!car) return {};
    return {
        .topSpeed = GetRoundedValue(car->topSpeedScale() * parameters.topSpeed),
        .acceleration = GetRoundedValue(car->accelerationScale() * parameters.acceleration),
        .grip = GetRoundedValue(car->gripScale() * parameters.grip),
        .recovery = GetRoundedValue(car->recoveryScale() * parameters.recovery),
    };
}

DriveParameters GetTotalParameters(const Agents& agents, const PerformanceCustomState& parts, const Ref<CarMaster>& car,
                                   std::span<const AttributeType> stageAttributes) {
    DriveParameters sum;
    for (const auto& agent : agents) {
        const Ref<AgentMaster> row = agent ? agent->GetMaster() : nullptr;
        if (row) sum += agent->GetDriveParameters(true) * (1 + GetAttributeAffinityDegree(row->attribute(), stageAttributes));
    }
    sum += parts.GetDriveParameters(true);
    return GetConsidedCar(sum, car);
}

DriveParameters GetTotalParameters(const Agents& agents, const CarState& car, std::span<const AttributeType> stageAttributes) {
    const auto parts = car.currentSelectPerformanceCustomState();
    return GetTotalParameters(agents, parts ? *parts : PerformanceCustomState(), car.GetMaster(), stageAttributes);
}

float GetTotalAbilityValue(const Agents& agents) {
    float sum = 0;
    for (const auto& agent : agents) {
        if (!agent) continue;
        const DriveParameters parameters = agent->GetDriveParameters(false);
        sum += parameters.topSpeed + parameters.acceleration + parameters.grip + parameters.recovery;
    }
    return sum;
}

} // namespace game::GameMath
