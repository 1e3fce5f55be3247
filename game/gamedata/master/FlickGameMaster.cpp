#include "game/gamedata/master/FlickGameMaster.h"

namespace game {

void FlickGameMaster::fields(Fields& f) {
    BaseMaster::fields(f);
    f("_perfectTime", *perfectTime)("_greatTime", *greatTime)("_goodTime", *goodTime);
    f("_perfectPoint", *perfectPoint)("_greatPoint", *greatPoint)("_goodPoint", *goodPoint)("_missPercentage", *missPercentage);
    f("_boostBorder", *boostBorder)("_boostPlusBorder", *boostPlusBorder);
    f("_boostDoubleBorder", *boostDoubleBorder)("_boostTripleBorder", *boostTripleBorder);
}

} // namespace game
