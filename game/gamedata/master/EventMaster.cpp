#include "game/gamedata/master/EventMaster.h"

namespace game {

void EventMaster::fields(Fields& f) {
    PeriodMaster::fields(f);
    f("_themeColor", *themeColor);
}

} // namespace game
