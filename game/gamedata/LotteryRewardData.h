#pragma once
#include "game/gamedata/FixedRewardData.h"

namespace game {

/// A reward that comes with a chance of `electedNumerator` in 256.
class LotteryRewardData : public FixedRewardData {
public:
    static constexpr int RewardElectedDenominator = 256;

    LotteryRewardData() = default;
    LotteryRewardData(RewardType type, std::string id, int number, int numerator)
        : FixedRewardData(type, std::move(id), number), electedNumerator(numerator) {}
    LotteryRewardData(RewardType type, int number, int numerator) : LotteryRewardData(type, {}, number, numerator) {}

    /// One draw.
    bool GetElected() const;
    FixedRewardData ToFixedRewardData() const { return *this; }

    void fields(Fields& f);
    bool operator==(const LotteryRewardData&) const = default;

    int electedNumerator = 0;                                 // 0..256
};

} // namespace game
