#include "game/gamedata/master/PartsMaster.h"

namespace game {

void PartsMaster::fields(Fields& f) {
    BaseMaster::fields(f);
    f("_rarity", _rarity)("_thumbnailId", _thumbnailId)("_gachaDropRate", _gachaDropRate);
}

} // namespace game
