#include "game/gamedata/exterior/VinylsData.h"

namespace game {

void VinylsData::fields(Fields& f) {
    f("vinylsTexture", *vinylsTexture)("tiledVinylsTexture", *tiledVinylsTexture)("tiledLevel", *tiledLevel)("useColor", *useColor);
    f("isUseColorDecal", *isUseColorDecal)("isUseColorTiledDecal", *isUseColorTiledDecal);
    f("isIgnoreNonColoredDecal", *isIgnoreNonColoredDecal)("isIgnoreNonColoredTiledDecal", *isIgnoreNonColoredTiledDecal);
}

} // namespace game
