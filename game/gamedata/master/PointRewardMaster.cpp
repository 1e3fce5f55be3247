#include "game/gamedata/master/PointRewardMaster.h"

namespace game {

int PointRewardMaster::GetRequiredEventPoints(int, int acquisitionsCount) const {
    return isInitialAchievement() ? achievedPoint() : achievedPoint() + acquisitionsCount * repeatedReceovePoint();
}

void PointRewardMaster::fields(Fields& f) {
    BaseMaster::fields(f);
    f("_achievedPoint", *achievedPoint)("_repeatedReceovePoint", *repeatedReceovePoint);
    f("_nextEventRewardId", *nextEventRewardId)("_ignoreShowRewardList", *ignoreShowRewardList);
    f("_description", _description)("_rewards", *rewards);
}

} // namespace game
