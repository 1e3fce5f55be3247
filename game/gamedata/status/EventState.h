#pragma once
#include "game/gamedata/ConfigIds.h"
#include "game/gamedata/status/PointRewardState.h"

namespace game {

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
