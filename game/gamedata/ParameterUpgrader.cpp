#include "game/gamedata/ParameterUpgrader.h"
#include "game/gamedata/ConfigDatas.h"
#include "game/gamedata/GameMath.h"
#include "game/gamedata/master/AgentMasters.h"
#include "game/gamedata/master/CarMasters.h"
#include "game/gamedata/ParameterTotals.h"
#include "game/gamedata/status/AgentStates.h"

namespace game {

template <class State> void ParameterUpgrader<State>::SetExp(const Materials& materials) {
    SetExp(GameMath::GetGetExp(materials));
    plusValue = int(std::ranges::count_if(materials, [&](const auto& material) { return material->id() == based->id(); }));
}

template <class State> void ParameterUpgrader<State>::SetExp(int powerUpItemSCount, int powerUpItemMCount, int powerUpItemLCount) {
    SetExp(powerUpItemSCount * ConfigDatas::GetPowerUpItemExp(PowerUpItemType::Small) +
           powerUpItemMCount * ConfigDatas::GetPowerUpItemExp(PowerUpItemType::Middle) +
           powerUpItemLCount * ConfigDatas::GetPowerUpItemExp(PowerUpItemType::Large));
}

template <class State> void ParameterUpgrader<State>::SetExp(int gained) {
    exp = gained;
    plusValue = 0;
}

template <class State> int ParameterUpgrader<State>::MaxLevel() const {
    const auto row = based->GetMaster();
    return row ? row->maxLevel() : based->level();
}

template <class State> int ParameterUpgrader<State>::GetAttainedLevel() const {
    return std::min(GameMath::GetAttainedLevel(based->level(), exp, based->exp()), MaxLevel());
}

template <class State> int ParameterUpgrader<State>::GetAttainedExp() const {
    const int attained = GetAttainedLevel();
    return attained < MaxLevel() ? exp + based->exp() - GameMath::GetLevelToLevelNeedExp(based->level(), attained) : 0;
}

template <class State> void ParameterUpgrader<State>::OnUpgrade() {
    const int level = GetAttainedLevel(), left = GetAttainedExp();
    based->level(level);
    based->exp(left);
    based->plusValue(based->plusValue() + plusValue);
}

template class ParameterUpgrader<AgentState>;
template class ParameterUpgrader<PerformancePartsState>;

} // namespace game
