/*
 * Adds emblems to the painted hood: they are set up and destroyed right after the base has done
 * its own part.
 */
#include "game/car/parts/HoodPropety.h"

namespace game {

void HoodPropety::InitializeInternal() {
    BasicBodyUseVinylPartProperty::InitializeInternal();
    InitializeEmblems();
}

void HoodPropety::DestroyMaterial() {
    BasicBodyUseVinylPartProperty::DestroyMaterial();
    DestroyEmblems();
}

void HoodPropety::fields(Fields& f) {
    BasicBodyUseVinylPartProperty::fields(f);
    f("emblemMesh", emblemMesh);
}

} // namespace game
