#pragma once
#include "game/foundation/Limited.h"
#include "game/foundation/Property.h"
#include "game/gamedata/ConfigDatas.h"
#include "game/gamedata/status/ListStateBase.h"
#include "game/gamedata/status/StateBase.h"

namespace game {

/// Whether the player has had a reward for points.
class PointRewardState : public StateBase<PointRewardMaster> {
public:
    explicit PointRewardState(std::string id = {}) : StateBase(std::move(id)) {}

    Property<bool> isGot;
    Property<int> acquisitionsCount;

    void Reset() override;
    void fields(Fields& f);
};

/// Points that the player gathers, and the chain of rewards that they reach. Resetting takes back the rewards, not the points.
class PointRewardListState : public ListStateBase<PointRewardState> {
public:
    Limited<0, ConfigDatas::maxHaveGeneralicCountmaxHaveCacheCount> point;

    Property<std::string> currentRewardId;                    // the last one reached
    bool isEmptyCurrentReward() const { return currentRewardId().empty(); }

    // `header` is the word that the identifiers of this chain hold.

    /// Empty when nothing follows.
    std::string GetNextRewardId(std::string_view header) const;
    /// Points in all that the next reward needs; 0 when nothing follows.
    int GetNextRewardEventPoint(std::string_view header) const;
    /// Puts the reward that is reached into the present box and names it. Each call reaches one at most: further ones follow
    /// with the next points.
    std::vector<std::string> AddPointAndGetRewards(std::string_view header, int points);

    void fields(Fields& f);

private:
    int NeededPoints(const PointRewardMaster& row) const;
};

} // namespace game
