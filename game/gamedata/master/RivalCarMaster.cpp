#include "game/gamedata/master/RivalCarMaster.h"
#if __has_include("game/gamedata/status/ExteriorCustomState.h")
#include "game/gamedata/status/ExteriorCustomState.h"

namespace game {

RivalCarMaster::RivalCarMaster() : exteriorPattern(std::make_shared<ExteriorCustomState>()) {}

void RivalCarMaster::fields(Fields& f) {
    BaseMaster::fields(f);
    f("_carId", *carId)("_zeroTo100", *zeroto100)("_exteriorPattern", *exteriorPattern);
}

} // namespace game
#else
namespace game {
RivalCarMaster::RivalCarMaster() {}
void RivalCarMaster::fields(Fields& f) {
    BaseMaster::fields(f);
    f("_carId", *carId)("_zeroTo100", *zeroto100);
}
}
#endif
