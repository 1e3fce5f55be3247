#include "game/gamedata/FixedRewardData.h"

namespace game {

void FixedRewardData::fields(Fields& f) {
    f("_rewardType", _rewardType, {"rewardType"})("_rewardId", _rewardId, {"rewardId"})("_rewardNumber", _rewardNumber, {"rewardNumber"});
}

} // namespace game
