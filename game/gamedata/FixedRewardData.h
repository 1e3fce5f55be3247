#pragma once
#include "engine/core/Fields.h"
#include "game/gamedata/Assortement.h"

namespace game {

/// What is given, which one, and how many.
class FixedRewardData {
public:
    FixedRewardData() = default;
    FixedRewardData(RewardType type, std::string id, int number) : _rewardType(type), _rewardId(std::move(id)), _rewardNumber(number) {}
    FixedRewardData(RewardType type, int number) : FixedRewardData(type, {}, number) {}

    RewardType rewardType() const { return _rewardType; }
    void rewardType(RewardType type) { _rewardType = type; }
    const std::string& rewardId() const { return _rewardId; }
    void rewardId(std::string id) { _rewardId = std::move(id); }
    int rewardNumber() const { return _rewardNumber; }
    void rewardNumber(int number) { _rewardNumber = number; }
    /// False for rewards that are only counted.
    bool isUsingId() const { return !_rewardId.empty(); }

    void fields(Fields& f);
    bool operator==(const FixedRewardData&) const = default;

private:
    RewardType _rewardType = RewardType::BillingCurrency;
    std::string _rewardId;
    int _rewardNumber = 0;
};

} // namespace game
