#include "game/gamedata/exterior/WheelRimDecalData.h"

namespace game {

void WheelRimDecalData::fields(Fields& f) {
    DecalData::fields(f);
    f("fixedRatioLevel", *fixedRatioLevel)("sporkDecalTexture", *sporkDecalTexture)("floaterDecalTexture", *floaterDecalTexture);
}

} // namespace game
