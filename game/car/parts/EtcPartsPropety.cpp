/*
 * Passes body colours, window smoke and stickers to CarEdit, each with the meshes concerned, and
 * frees those meshes' own materials in DestroyMaterial.
 */
#include "game/car/parts/EtcPartsPropety.h"
#include "game/car/surfaces/CarEdit.h"

namespace game {

void EtcPartsPropety::InitializeInternal() {
    BasicBodyUseVinylPartProperty::InitializeInternal();
    InitializeEmblems();
}

void EtcPartsPropety::SetRearHatchColor(const BodyColor& bodyColor) { CarEdit::SetBodyColor(rearHatchMesh, bodyColor); }

// The colouring takes a run of meshes, so the single mirror mesh goes in as a run of one.
void EtcPartsPropety::SetSideMirrorColor(const BodyColor& bodyColor) { CarEdit::SetPlainBodyColor({&mirrorMesh, 1}, bodyColor); }

void EtcPartsPropety::SetSmoke(const Ref<Material>& source, Colour smokeColor, const Sticker& front, const Sticker& rear) {
    CarEdit::SetSmoke(fWindowMesh, source, smokeColor, front.texture, front.color, front.useColor);
    CarEdit::SetSmoke(rWindowMesh, source, smokeColor, rear.texture, rear.color, rear.useColor);
    // Side windows take the smoke but no sticker, hence no texture and a clear colour with its use
    // switched off.
    CarEdit::SetSmoke(sideWindowMesh, source, smokeColor, nullptr, Colour::Clear, false);
}

void EtcPartsPropety::DestroyMaterial() {
    BasicBodyUseVinylPartProperty::DestroyMaterial();
    DestroyEmblems();
    for (MeshOnMaterial* mesh : {&fWindowMesh, &rWindowMesh, &sideWindowMesh}) mesh->DestroyInstancedMaterial();
    // A second loop, because these two are of another mesh type.
    for (MeshOnMaterialShadow* mesh : {&rearHatchMesh, &mirrorMesh}) mesh->DestroyInstancedMaterial();
}

void EtcPartsPropety::fields(Fields& f) {
    BasicBodyUseVinylPartProperty::fields(f);
    f("fWindowMesh", fWindowMesh)("rWindowMesh", rWindowMesh)("sideWindowMesh", sideWindowMesh)("rearHatchMesh", rearHatchMesh);
    f("mirrorMesh", mirrorMesh)("emblemMesh", emblemMesh);
}

} // namespace game
