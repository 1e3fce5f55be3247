/*
 * Reads and changes the material in one slot of a drawer. The property writers first call
 * IfNonInstancedCloneMaterial, which makes sure that the slot shows a material of its own, and
 * then write into what it returns. A null from there means that the slot does not exist, and the
 * write is dropped.
 */
#include "game/car/surfaces/MeshOnMaterial.h"
#include "game/car/surfaces/MaterialConstValue.h"

namespace game {

bool MeshOnMaterial::isNullOrIndexOutOfRange() const {
    return !_renderer || _materialIndex < 0 || size_t(_materialIndex) >= _renderer->slotCount();
}

Ref<Material> MeshOnMaterial::GetMaterial() const {
    return isNullOrIndexOutOfRange() ? nullptr : _renderer->material(size_t(_materialIndex));
}

Ref<Material> MeshOnMaterial::IfNonInstancedCloneMaterial() {
    if (isNullOrIndexOutOfRange()) return nullptr;
    const Ref<Material> shown = GetMaterial();
    // Once the slot shows the own copy, further writes go straight to it and keep what was written
    // before.
    if (shown && shown == instancedMaterial) return instancedMaterial;
    if (!instancedMaterial) instancedMaterial = NewAsset<Material>(shown ? shown->shader() : FindShader("Standard"));
    // If another material was put into the slot meanwhile, an existing copy is reused but takes
    // over that material's values, so its earlier changes give way.
    if (shown) instancedMaterial->CopyFrom(*shown);
    _renderer->SetMaterial(instancedMaterial, size_t(_materialIndex));
    return instancedMaterial;
}

void MeshOnMaterial::SetMaterial(const Ref<Material>& setMaterial, bool isApplyPropertyOnly) {
    if (isNullOrIndexOutOfRange()) return;
    // This shows the given material itself, even null, and keeps any own copy aside for the next
    // write.
    if (!isApplyPropertyOnly) return _renderer->SetMaterial(setMaterial, size_t(_materialIndex));
    if (!setMaterial) return;
    if (const auto own = IfNonInstancedCloneMaterial()) own->CopyFrom(*setMaterial);
}

void MeshOnMaterial::SetMaterialTextureScale(NameId name, Vector2 scale) {
    if (const auto own = IfNonInstancedCloneMaterial()) own->SetScale(name, scale);
}

void MeshOnMaterial::SetMaterialRenderQueue(int renderQueue) {
    if (const auto own = IfNonInstancedCloneMaterial()) own->queue(renderQueue);
}

void MeshOnMaterial::SetShader(const Ref<Shader>& shader) {
    if (const auto own = IfNonInstancedCloneMaterial()) own->shader(shader);
}

void MeshOnMaterial::DestroyInstancedMaterial() {
    Destroy(instancedMaterial);
    instancedMaterial = nullptr;
}

void MeshOnMaterial::fields(Fields& f) { f("_renderer", _renderer)("_materialIndex", _materialIndex); }

void MeshOnMaterialShadow::ApplyShadowTexture() {
    if (_shadowTexture) SetMaterialTexture(MaterialConstValue::BaseTex, _shadowTexture);
}

void MeshOnMaterialShadow::fields(Fields& f) {
    MeshOnMaterial::fields(f);
    f("_shadowTexture", _shadowTexture);
}

} // namespace game
