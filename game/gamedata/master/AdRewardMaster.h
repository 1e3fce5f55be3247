#pragma once
#include "game/gamedata/FixedRewardData.h"
#include "game/gamedata/master/BaseMaster.h"
#include <optional>

namespace game {

/// Rewards for watched adverts, one after the other.
class AdRewardMaster : public BaseMaster {
public:
    Property<std::vector<FixedRewardData>> rewards;
    Property<std::string> shopImageId;

    // `gettedCount`: how many the player has had.
    bool IsCompletedGetRewards(int gettedCount) const { return gettedCount >= int(rewards().size()); }
    std::optional<FixedRewardData> TryGetNextReward(int gettedCount) const;

    void fields(Fields& f) override;
};

} // namespace game
