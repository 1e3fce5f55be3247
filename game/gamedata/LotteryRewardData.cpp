#include "game/gamedata/LotteryRewardData.h"
#include "engine/values/Random.h"

namespace game {

bool LotteryRewardData::GetElected() const { return Dice().Range(0, RewardElectedDenominator) < electedNumerator; }

void LotteryRewardData::fields(Fields& f) {
    FixedRewardData::fields(f);
    f("electedNumerator", electedNumerator);
}

} // namespace game
