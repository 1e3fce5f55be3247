/*
 * Puts sprites and bump maps on the emblem places of car parts, and fits number plates with a mesh
 * and a material. Initialize gives a place its own copy of the shared emblem material, and
 * SetTextures writes a bump map only into that copy, so Initialize has to come first.
 * SetDefaultEmblems and SetReplaceEmblems pick places from a span and pass each one on to
 * SetTextures. A place without a drawer is left alone throughout.
 */
#include "game/car/surfaces/Emblems.h"
#include "game/car/surfaces/MaterialConstValue.h"
#include "game/car/surfaces/SetPartsResources.h"

namespace game {

void EmblemMesh::Initialize() {
    // An existing copy ends the call, so a second one neither makes another material nor loses the
    // bump map that was set since.
    if (!_renderer || instancedMaterial) return;
    const Ref<Material> before = _renderer->material(), emblem = SetPartsResources::instance()->sharedMaterials.emblem.Get();
    if (!emblem) return;
    instancedMaterial = Copy(emblem);
    // The bump map of the material shown so far moves into the copy, which would otherwise keep
    // the shared material's one.
    if (before) instancedMaterial->Set(MaterialConstValue::BumpMap, before->Get<Ref<Texture>>(MaterialConstValue::BumpMap));
    _renderer->SetMaterial(instancedMaterial);
}

void EmblemMesh::SetTextures(const EmblemTextureSet& textureSet) {
    if (!_renderer) return;
    _renderer->enabled(bool(textureSet.m_Sprite));
    // Without a sprite the drawer is only switched off; its last sprite and bump map stay in
    // place.
    if (!textureSet.m_Sprite) return;
    _renderer->sprite = textureSet.m_Sprite;
    if (instancedMaterial) instancedMaterial->Set(MaterialConstValue::BumpMap, textureSet.m_BumpMap);
}

void EmblemMesh::SetColor(Colour color) {
    if (_renderer) _renderer->colour = color;
}

void EmblemMesh::Destroy() {
    engine::Destroy(instancedMaterial);
    instancedMaterial = nullptr;
}

void EmblemMesh::SetDefaultEmblems(std::span<EmblemMesh> meshes, const std::vector<EmblemTextureSet>* textureSets) {
    for (EmblemMesh& mesh : meshes) {
        // An index outside the list leaves the mesh as it is. With two sets, 0 and 1 are applied,
        // while 2 and the custom index -1 are passed over. The sign is tested before the cast, as
        // -1 would turn into a huge size_t.
        if (!textureSets) mesh.SetTextures(EmblemTextureSet::Nothing);
        else if (mesh._emblemIndex >= 0 && size_t(mesh._emblemIndex) < textureSets->size())
            mesh.SetTextures((*textureSets)[size_t(mesh._emblemIndex)]);
    }
}

void EmblemMesh::SetReplaceEmblems(std::span<EmblemMesh> meshes, const EmblemTextureSet& textureSet) {
    // The default set changes nothing, while an empty set without the flag still goes through and
    // hides the replaceable emblems.
    if (textureSet.useDefault) return;
    for (EmblemMesh& mesh : meshes)
        if (mesh._isPossibleReplace) mesh.SetTextures(textureSet);
}

template <class F> static const EmblemMesh* FindEmblem(std::span<const EmblemMesh> meshes, F fits) {
    const auto found = std::find_if(meshes.begin(), meshes.end(), fits);
    return found == meshes.end() ? nullptr : &*found;
}

const EmblemMesh* EmblemMesh::IsContainEmblems(std::span<const EmblemMesh> meshes, bool isReplaceOnly) {
    return FindEmblem(meshes, [&](const EmblemMesh& mesh) { return !isReplaceOnly || mesh._isPossibleReplace; });
}

const EmblemMesh* EmblemMesh::IsContainEmblemsWithoutReplaceOnly(std::span<const EmblemMesh> meshes) {
    return FindEmblem(meshes, [](const EmblemMesh& mesh) { return !mesh._isPossibleReplace; });
}

void EmblemMesh::fields(Fields& f) { f("_renderer", _renderer)("_emblemIndex", _emblemIndex)("_isPossibleReplace", _isPossibleReplace); }

// -------------------------------------------------------------------------------------------------------- number plate

void NumberPlateMesh::Initialize() {
    if (!_renderer) return;
    if (const auto plate = SetPartsResources::instance()->defaultParts.plate.Get(0)) _renderer->mesh = plate;
    _renderer->Component::object().scale(Vector3(1));
}

void NumberPlateMesh::SetNumberMaterial(const Ref<Material>& material) {
    if (_renderer) _renderer->SetMaterial(material);
}

void NumberPlateMesh::SetActivePlate(bool isActive) {
    if (_renderer) _renderer->enabled(isActive);
}

} // namespace game
