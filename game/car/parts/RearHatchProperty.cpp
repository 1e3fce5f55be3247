/*
 * Sets up the hatch in order: the painted body first, then the emblems and the number plate. The
 * wish for the wing's place is only loaded here and handed out.
 */
#include "game/car/parts/RearHatchProperty.h"

namespace game {

void RearHatchProperty::InitializeInternal() {
    BasicBodyUseVinylPartProperty::InitializeInternal();
    InitializeEmblems();
    _rearNumberPlate.Initialize();
}

void RearHatchProperty::DestroyMaterial() {
    BasicBodyUseVinylPartProperty::DestroyMaterial();
    DestroyEmblems();
}

void RearHatchProperty::fields(Fields& f) {
    BasicBodyUseVinylPartProperty::fields(f);
    f("emblemMesh", emblemMesh)("_rearNumberPlate", _rearNumberPlate)("_overrideRearSpoilerPosition", _overrideRearSpoilerPosition);
}

} // namespace game
