#include "game/gamedata/master/ExchangeRewardMaster.h"

namespace game {

void ExchangeRewardMaster::fields(Fields& f) {
    BaseMaster::fields(f);
    f("_reward", *reward)("_requiredExchangePoint", *requiedExchangePoint);
    f("_exchangeCountLimit", *exchangeCountLimit)("_isResetByMonth", *isResetByMonth);
}

} // namespace game
