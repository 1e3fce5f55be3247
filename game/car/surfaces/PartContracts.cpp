/*
 * Lets a part treat its emblem places, and its surfaces in the chosen material, as one group. The
 * calls hand the protected vectors to EmblemMesh and CarEdit or loop over them, so the elements
 * are changed in place.
 */
#include "game/car/surfaces/PartContracts.h"
#include "game/car/surfaces/CarEdit.h"

namespace game {

void IEmblemMesh::SetDefaultEmblems(const std::vector<EmblemTextureSet>* emblemTextureSets) {
    EmblemMesh::SetDefaultEmblems(emblemMesh, emblemTextureSets);
}

// Call this after SetDefaultEmblems: a replaceable emblem can also have a valid index of its own,
// and the defaults would then cover the player's design.
void IEmblemMesh::SetReplaceEmblems(const EmblemTextureSet& emblemTextureSet) {
    EmblemMesh::SetReplaceEmblems(emblemMesh, emblemTextureSet);
}

void IEmblemMesh::SetEmblemsColor(Colour color) {
    for (EmblemMesh& emblem : emblemMesh) emblem.SetColor(color);
}

const EmblemMesh* IEmblemMesh::IsContainEmblems(bool isReplaceOnly) const {
    return EmblemMesh::IsContainEmblems(emblemMesh, isReplaceOnly);
}

const EmblemMesh* IEmblemMesh::IsContainEmblemsWithoutReplaceOnly() const {
    return EmblemMesh::IsContainEmblemsWithoutReplaceOnly(emblemMesh);
}

// Calling this again is harmless, because an emblem that has its material skips the work.
void IEmblemMesh::InitializeEmblems() {
    for (EmblemMesh& emblem : emblemMesh) emblem.Initialize();
}

void IEmblemMesh::DestroyEmblems() {
    for (EmblemMesh& emblem : emblemMesh) emblem.Destroy();
}

void IReplaceMaterialMesh::SetReplaceMaterialBodyColor(const BodyColor& bodyColor) {
    CarEdit::SetPlainBodyColor(useReplaceMaterialBodyColorMesh, bodyColor);
}

void IReplaceMaterialMesh::DestroyReplaceMaterials() {
    for (auto& mesh : useReplaceMaterialBodyColorMesh) mesh.DestroyInstancedMaterial();
}

} // namespace game
