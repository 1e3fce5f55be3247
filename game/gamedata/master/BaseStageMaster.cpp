#include "game/gamedata/master/BaseStageMaster.h"
#include "game/gamedata/ConfigIds.h"

namespace game {

RaceType BaseStageMaster::raceType() const { return ConfigDatas::GetRaceTypeFromId(id()); }

} // namespace game
