#pragma once
#include "game/gamedata/FixedRewardData.h"
#include "game/gamedata/master/BaseMaster.h"

namespace game {

class PointRewardState;

/// A reward for gathered points. Each names the next; the last names itself.
class PointRewardMaster : public BaseMaster, public IDescription {
public:
    Property<int> achievedPoint;                              // for the first time
    Property<int> repeatedReceovePoint = -1;                  // more for each further time; -1: it comes once
    bool isInitialAchievement() const { return repeatedReceovePoint() == -1; }
    /// For the time after `acquisitionsCount` receipts.
    int GetRequiredEventPoints(int currentEventPoint, int acquisitionsCount) const;
    /// `rewardState` may be none. With `isGotReturnFalse` one that was received is never possible.
    bool IsPossibleGetReward(int currentEventPoint, const PointRewardState* rewardState, bool isGotReturnFalse) const;

    Property<std::string> nextEventRewardId;
    Property<bool> ignoreShowRewardList;
    std::string description() const override { return _description; }

    Property<std::vector<FixedRewardData>> rewards = std::vector<FixedRewardData>(1);
    const FixedRewardData& reward() const { return rewards().at(0); }

    void fields(Fields& f) override;

private:
    std::string _description;
};

} // namespace game
