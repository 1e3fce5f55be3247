#include "game/gamedata/exterior/ExteriorData.h"

namespace game {

void MaterialData::fields(Fields& f) { f("m_Material", *material); }

void Texture2DData::fields(Fields& f) { f("m_texture2D", *texture2D)("m_OnColor", *onColor); }

void TirePatternData::fields(Fields& f) {
    Texture2DData::fields(f);
    f("tileCount", *tileCount);
}

void VinylsData::fields(Fields& f) {
    f("vinylsTexture", *vinylsTexture)("tiledVinylsTexture", *tiledVinylsTexture)("tiledLevel", *tiledLevel)("useColor", *useColor);
    f("isUseColorDecal", *isUseColorDecal)("isUseColorTiledDecal", *isUseColorTiledDecal);
    f("isIgnoreNonColoredDecal", *isIgnoreNonColoredDecal)("isIgnoreNonColoredTiledDecal", *isIgnoreNonColoredTiledDecal);
}

void WheelPaintMaterialData::fields(Fields& f) {
    MaterialData::fields(f);
    f("rimMaterial", *rimMaterial);
}

void WheelRimDecalData::fields(Fields& f) {
    DecalData::fields(f);
    f("fixedRatioLevel", *fixedRatioLevel)("sporkDecalTexture", *sporkDecalTexture)("floaterDecalTexture", *floaterDecalTexture);
}

} // namespace game
