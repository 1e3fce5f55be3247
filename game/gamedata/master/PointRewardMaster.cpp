#include "game/gamedata/master/PointRewardMaster.h"
#include "game/gamedata/status/PointRewardState.h"

namespace game {

int PointRewardMaster::GetRequiredEventPoints(int, int acquisitionsCount) const {
    return isInitialAchievement() ? achievedPoint() : achievedPoint() + acquisitionsCount * repeatedReceovePoint();
}

bool PointRewardMaster::IsPossibleGetReward(int currentEventPoint, const PointRewardState* rewardState, bool isGotReturnFalse) const {
    if (rewardState && isGotReturnFalse && rewardState->isGot()) return false;
    return currentEventPoint >= GetRequiredEventPoints(currentEventPoint, rewardState ? rewardState->acquisitionsCount() : 0);
}

void PointRewardMaster::fields(Fields& f) {
    BaseMaster::fields(f);
    f("_achievedPoint", *achievedPoint)("_repeatedReceovePoint", *repeatedReceovePoint);
    f("_nextEventRewardId", *nextEventRewardId)("_ignoreShowRewardList", *ignoreShowRewardList);
    f("_description", _description)("_rewards", *rewards);
}

} // namespace game
