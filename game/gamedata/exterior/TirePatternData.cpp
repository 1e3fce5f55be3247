#include "game/gamedata/exterior/TirePatternData.h"

namespace game {

void TirePatternData::fields(Fields& f) {
    Texture2DData::fields(f);
    f("tileCount", *tileCount);
}

} // namespace game
