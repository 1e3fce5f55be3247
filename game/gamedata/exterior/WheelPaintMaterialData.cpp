#include "game/gamedata/exterior/WheelPaintMaterialData.h"

namespace game {

void WheelPaintMaterialData::fields(Fields& f) {
    MaterialData::fields(f);
    f("rimMaterial", *rimMaterial);
}

} // namespace game
