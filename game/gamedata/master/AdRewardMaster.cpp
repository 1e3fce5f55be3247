#include "game/gamedata/master/AdRewardMaster.h"

namespace game {

std::optional<FixedRewardData> AdRewardMaster::TryGetNextReward(int gettedCount) const {
    if (IsCompletedGetRewards(gettedCount)) return {};
    return rewards().at(size_t(gettedCount));
}

void AdRewardMaster::fields(Fields& f) {
    BaseMaster::fields(f);
    f("m_Rewards", *rewards)("m_ShopImageId", *shopImageId);
}

} // namespace game
