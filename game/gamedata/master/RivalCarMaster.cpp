#include "game/gamedata/master/RivalCarMaster.h"
#include "game/gamedata/status/ExteriorCustomState.h"

namespace game {

RivalCarMaster::RivalCarMaster() : exteriorPattern(std::make_shared<ExteriorCustomState>()) {}

void RivalCarMaster::fields(Fields& f) {
    BaseMaster::fields(f);
    f("_carId", *carId)("_zeroTo100", *zeroto100)("_exteriorPattern", *exteriorPattern);
}

} // namespace game
