#include "game/gamedata/master/ExteriorPartsMaster.h"

namespace game {

void ExteriorPartsMaster::fields(Fields& f) {
    PartsMaster::fields(f);
    f("_shortName", _shortName)("_afterMarketLogoId", *afterMarketLogoId);
    f("_exchangePoint", *exchangePoint)("_shortNameMulti", *shortName);
}

} // namespace game
