#pragma once
#include "game/gamedata/FixedRewardData.h"
#include "game/gamedata/master/BaseMaster.h"

namespace game {

class RankingRewardMaster : public BaseMaster {
public:
    static constexpr int JoinRewardMinRank = -1;              // as lowest rank: for taking part

    // Both ranks belong to it.
    Property<int> minRank;
    Property<int> maxRank;
    bool IsContainRank(int rank) const { return minRank() <= rank && rank <= maxRank(); }

    Property<std::vector<FixedRewardData>> rewards = {{{RewardType::BillingCurrency, 0}, {RewardType::Cache, 0}}};

    void fields(Fields& f) override;
};

} // namespace game
