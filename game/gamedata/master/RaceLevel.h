#pragma once
#include "game/foundation/Property.h"
#include "game/gamedata/LotteryRewardData.h"

namespace game {

/// One difficulty of a stage.
class RaceLevel {
public:
    Property<int> useGas;                                     // stamina that a race costs
    Property<int> rewardExp;
    Property<int> rewardMoney;

    // Seconds. The rival takes the bronze time.
    Property<float> goldGoalTime;
    Property<float> silverGoalTime;
    Property<float> bronzeGoalTime;
    /// For a race just run: a time equal to a goal misses it, and 0 is no time.
    TrophyType GetTrophyFromGoalTime(float time) const;

    Property<std::vector<LotteryRewardData>> clearRewards;
    /// For the best rank in the curves, when it is an exterior part that the player lacks.
    Property<FixedRewardData> bonusReward;

    void fields(Fields& f);
};

} // namespace game
