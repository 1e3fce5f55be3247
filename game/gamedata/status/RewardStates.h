#pragma once
#include "game/foundation/Limited.h"
#include "game/foundation/Property.h"
#include "game/gamedata/ConfigDatas.h"
#include "game/gamedata/ConfigIds.h"
#include "game/gamedata/status/ListStates.h"

namespace engine {
class JsonNode;
}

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

    // As the server knows them.
    JsonNode GetJson() const;
    void SetJson(const JsonNode& node);

    void fields(Fields& f);

private:
    int NeededPoints(const PointRewardMaster& row) const;
};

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

/// The player's progress in the running event.
class EventState : public StatePrimitive {
public:
    PointRewardListState rewards;

    int eventPoint() const { return rewards.point(); }
    void eventPoint(int points) { rewards.point(points); }
    const std::string& currentRewardId() const { return rewards.currentRewardId(); }
    void currentRewardId(std::string id) { rewards.currentRewardId(std::move(id)); }

    // See `PointRewardListState`.
    std::string nextRewardId() const { return rewards.GetNextRewardId(ConfigDatas::ID::Header::events); }
    int GetNextRewardEventPoint() const { return rewards.GetNextRewardEventPoint(ConfigDatas::ID::Header::events); }
    std::vector<std::string> AddEventPointAndGetRewards(int points) {
        return rewards.AddPointAndGetRewards(ConfigDatas::ID::Header::events, points);
    }

    void Reset() override { rewards.Reset(); }
    void DeSerializedReflesh() override { rewards.DeSerializedReflesh(); }
    void fields(Fields& f) { f("m_Rewards", rewards); }
};

} // namespace game
