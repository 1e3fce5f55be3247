#pragma once
#include "game/foundation/Property.h"
#include "game/gamedata/status/ListStateBase.h"
#include "game/gamedata/status/StateBase.h"

namespace game {

/// Tells that the player has had a reward for a rank.
class RankingRewardState : public StateBase<RankingRewardMaster> {
public:
    explicit RankingRewardState(std::string id = {}) : StateBase(std::move(id)) {}
    void Reset() override {}
};

class RankingRewardListState : public ListStateBase<RankingRewardState> {
public:
    Property<int> rank;

    /// Moves the rank on and names the rewards that are reached for the first time on the way.
    std::vector<std::string> CheckRankAndGetRewards(int addRank);

    void fields(Fields& f);
};

} // namespace game
