#include "game/gamedata/master/RaceLevel.h"
#include "engine/values/Numbers.h"

namespace game {

TrophyType RaceLevel::GetTrophyFromGoalTime(float time) const {
    if (Near(time, 0)) return TrophyType::None;
    if (time < goldGoalTime()) return TrophyType::Gold;
    if (time < silverGoalTime()) return TrophyType::Silver;
    if (time < bronzeGoalTime()) return TrophyType::Bronz;
    return TrophyType::None;
}

void RaceLevel::fields(Fields& f) {
    f("_useGas", *useGas)("_rewardExp", *rewardExp)("_rewardMoney", *rewardMoney);
    f("_goldGoalTime", *goldGoalTime)("_silverGoalTime", *silverGoalTime)("_bronzeGoalTime", *bronzeGoalTime);
    f("_clearRewards", *clearRewards)("_bonusReward", *bonusReward);
}

} // namespace game
