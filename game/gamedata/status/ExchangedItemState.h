#pragma once
#include "game/foundation/Property.h"
#include "game/gamedata/status/ListStateBase.h"
#include "game/gamedata/status/StateBase.h"

namespace game {

/// How often the player took something from the exchange shop this month.
class ExchangedItemState : public StateBase<ExchangeRewardMaster> {
public:
    explicit ExchangedItemState(std::string id = {}) : StateBase(std::move(id)) {}

    Property<int> exchangedCount;

    void Reset() override { exchangedCount(0); }
    void fields(Fields& f);
};
using ExchangedItemListState = ListStateBase<ExchangedItemState>;

} // namespace game
