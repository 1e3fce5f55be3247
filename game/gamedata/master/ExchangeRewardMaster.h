#pragma once
#include "game/gamedata/FixedRewardData.h"
#include "game/gamedata/master/BaseMaster.h"

namespace game {

/// What the exchange shop sells.
class ExchangeRewardMaster : public BaseMaster {
public:
    static constexpr int UnlimitedExchangeCount = -1;

    Property<FixedRewardData> reward;
    Property<int> requiedExchangePoint;                       // price of one
    Property<int> exchangeCountLimit = UnlimitedExchangeCount;
    bool isUnlimitedExchangeCount() const { return exchangeCountLimit() == UnlimitedExchangeCount; }
    Property<bool> isResetByMonth;                            // the limit

    void fields(Fields& f) override;
};

} // namespace game
