#pragma once
#include "game/gamedata/LotteryRewardData.h"
#include "game/gamedata/master/RowValue.h"

namespace game {

/// One difficulty of a stage.
class RaceLevel {
public:
    RowValue<int> useGas;                                     // stamina that a race costs
    RowValue<int> rewardExp;
    RowValue<int> rewardMoney;

    // Seconds. The rival takes the bronze time.
    RowValue<float> goldGoalTime;
    RowValue<float> silverGoalTime;
    RowValue<float> bronzeGoalTime;
    /// For a race just run: a time equal to a goal misses it, and 0 is no time.
    TrophyType GetTrophyFromGoalTime(float time) const;

    RowValue<std::vector<LotteryRewardData>> clearRewards;
    /// For the best rank in the curves, when it is an exterior part that the player lacks.
    RowValue<FixedRewardData> bonusReward;

    void fields(Fields& f);
};

} // namespace game
