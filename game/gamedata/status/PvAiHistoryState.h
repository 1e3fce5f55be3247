#pragma once
#include "game/foundation/Property.h"
#include "game/gamedata/status/AgentState.h"
#include "game/gamedata/status/ArrayListStateBase.h"

namespace game {

/// A rival of a battle, and how it ended.
class PvAiHistoryState : public StatePrimitive {
public:
    PvAiHistoryState() { Reset(); }
    /// Without the overall power, which belongs to the battle.
    PvAiHistoryState(const PvAiHistoryState& other);
    PvAiHistoryState& operator=(const PvAiHistoryState&) = delete;

    Property<std::string> userName;
    Property<int> userLevel;
    Property<int> comprehensivePower;
    std::shared_ptr<AgentState> mainAgent;
    Property<bool> isWin;                                     // of the player

    void Reset() override;
    void DeSerializedReflesh() override;
    void fields(Fields& f);
};

/// The oldest first.
using PvAiHistoryListState = ArrayListStateBase<PvAiHistoryState>;

} // namespace game
