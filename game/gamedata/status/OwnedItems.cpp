#include "game/gamedata/status/OwnedItems.h"
#include "game/gamedata/status/StatusDataBase.h"

namespace game {

template <> ListStateBase<AgentState>& OwnedItems() { return StatusDataBase::current()->agentState; }
template <> ListStateBase<PerformancePartsState>& OwnedItems() { return StatusDataBase::current()->performanceState; }

template <class State> static std::vector<int> LockedItems() {
    std::vector<int> locked;
    const auto& owned = OwnedItems<State>();
    for (int i = 0; i < owned.Length(); ++i)
        if (owned[i]->isLock()) locked.push_back(i);
    return locked;
}

template <> std::vector<int> KeptItems<AgentState>() {
    std::vector<int> kept = LockedItems<AgentState>();
    for (const auto& deck : StatusDataBase::current()->agentDeckState)
        for (const int index : deck->GetIdToIndexArray()) kept.push_back(index);
    return kept;
}

template <> std::vector<int> KeptItems<PerformancePartsState>() {
    std::vector<int> kept = LockedItems<PerformancePartsState>();
    for (const auto& car : StatusDataBase::current()->carState)
        for (const auto& pattern : car->performanceCustomStates)
            for (const auto& part : pattern->AllStateToArray()) kept.push_back(OwnedItems<PerformancePartsState>().IndexOf(part));
    return kept;
}

} // namespace game
