/*
 * Gives the rim, spokes and floating cap of a wheel their meshes and paint. `Paint` runs material,
 * colours and decal through virtual methods: the rim passes them to its renderer, while the spokes
 * write them to a row of materials, one for each band of speed. `SetSpinTexture` then picks from
 * that row, so the spokes need to be painted before it has any effect. The cap keeps some settings
 * of its own material and is turned in world space, apart from the wheel's spin.
 */
#include "game/car/wheels/WheelInfo.h"
#include "engine/picture/drawers/MeshDrawer.h"
#include "engine/values/Numbers.h"
#include "game/car/surfaces/CarEdit.h"
#include "game/car/surfaces/MaterialConstValue.h"
#include "game/car/surfaces/SetPartsResources.h"

namespace game {

void WheelInfoBase::Paint(const WheelColor& paint) {
    // The material goes first: colours and decal are written into it and would be lost if it came
    // after them.
    SetMaterial(paint.source);
    SetColor(paint.color, paint.rimColor);
    SetDecal(paint.decalTex, paint.decalColor, paint.useColorDecal);
}

void WheelInfoBase::SetMaterial(const Ref<Material>& material) { _renderer.SetMaterial(material, true); }

void WheelInfoBase::SetColor(Colour color, Colour rimColor) {
    _renderer.SetMaterialColor(MaterialConstValue::Color, color);
    _renderer.SetMaterialColor(MaterialConstValue::RimColor, rimColor);
}

void WheelInfoBase::SetDecal(const Ref<Texture>& texture, Colour decalColor, bool useDecalColor) {
    _renderer.SetMaterialTexture(MaterialConstValue::DecalTex, texture);
    _renderer.SetMaterialColor(MaterialConstValue::DecalColor, decalColor);
    _renderer.SetMaterialBool(MaterialConstValue::UseColorDecal, useDecalColor);
}

void WheelInfoBase::ShowMesh(const Ref<Mesh>& mesh) {
    // Does nothing for an empty renderer or a drawer of another kind.
    if (auto* drawer = dynamic_cast<MeshDrawer*>(_renderer.renderer().get())) drawer->mesh = mesh;
}

// --------------------------------------------------------------------------------------------------------------- rim

void RimInfo::LoadMesh() {
    // `Custom` is -1 and must not reach `Get` as an index.
    if (_type != PrimitiveRim::Custom) ShowMesh(SetPartsResources::instance()->primitiveWheels.rim.Get(int(_type)));
}

void RimInfo::SetDecalSize(float scale) { _renderer.SetMaterialTextureScale(MaterialConstValue::DecalTex, {1, scale}); }

void RimInfo::fields(Fields& f) { f("_renderer", _renderer)("_type", _type)("_maxRimDepth", _maxRimDepth)("_minRimDepth", _minRimDepth); }

// ------------------------------------------------------------------------------------------------------------ spokes

static Ref<Mesh> MeshOf(PrimitiveSpork type) { return SetPartsResources::instance()->primitiveWheels.spork.Get(int(type)); }

void SporkInfo::LoadMesh() {
    if (_type != PrimitiveSpork::Custom) ShowMesh(MeshOf(_type));
}

void SporkInfo::SetRootPosition(const RimInfo& rimInfo, float currentDepth) {
    // With the rim's default limits, depth 0 gives 0.0154, 0.5 gives -0.0002 and 1 gives -0.0158.
    if (_root) _root->position({0, 0, Lerp(rimInfo.minRimDepth(), rimInfo.maxRimDepth(), currentDepth)});
}

void SporkInfo::SetRootScale(float scale) {
    if (_root) _root->scale(Vector3(scale));
}

void SporkInfo::Carry(const Ref<SceneObject>& other) const {
    if (_root && other) other->SetParent(_root);
}

void SporkInfo::InitializeSpinMaterials() {
    // Filled at first use and kept until `Destroy`. Empty entries are left out, so a band counts
    // the materials that exist.
    if (!cachedSpinMaterials.empty()) return;
    for (const auto& material : _spinMaterials)
        if (material) cachedSpinMaterials.emplace_back(material);
    // Read before `SetMaterial` copies another material over it, so that the spokes keep their own
    // mode.
    if (!cachedSpinMaterials.empty())
        cachedRimColorMode = cachedSpinMaterials.front().material()->Get<float>(MaterialConstValue::RimColorMode);
}

void SporkInfo::SetMaterial(const Ref<Material>& source) {
    if (!source) return;
    InitializeSpinMaterials();
    for (const SpinMaterial& spin : cachedSpinMaterials) {
        // The place in the row as a share: three materials get 0, 0.5 and 1. A single one gets 0,
        // as the divisor is at least 1. The address arithmetic needs `spin` to be a reference into
        // the vector.
        const float speed = float(&spin - cachedSpinMaterials.data()) / float(std::max<size_t>(cachedSpinMaterials.size() - 1, 1));
        // The copy comes first, because it would overwrite the values and textures set below.
        spin.material()->CopyFrom(*source);
        spin.material()->Set(MaterialConstValue::Spin, speed);
        spin.material()->Set(MaterialConstValue::SporkDepth, _sporkDepth);
        spin.material()->Set(MaterialConstValue::RimColorMode, cachedRimColorMode);
        spin.ApplyTextures();
    }
}

void SporkInfo::SetColor(Colour color, Colour rimColor) {
    InitializeSpinMaterials();
    for (const SpinMaterial& spin : cachedSpinMaterials) CarEdit::SetWheelColor(spin.material(), color, rimColor);
}

void SporkInfo::SetDecal(const Ref<Texture>& texture, Colour decalColor, bool useDecalColor) {
    InitializeSpinMaterials();
    for (const SpinMaterial& spin : cachedSpinMaterials) CarEdit::SetWheelDecal(spin.material(), texture, decalColor, useDecalColor);
}

void SporkInfo::SetSpinTexture(float speed) {
    // `cachedSpeed` is empty at first, so the first speed gets through even if it is 0.
    if (cachedSpinMaterials.empty() || _renderer.isNullOrIndexOutOfRange() || cachedSpeed == speed) return;
    // With three materials, speed 79 shows the first, 80 the second, and 160 or more the last. The
    // sign doesn't matter.
    const size_t band = std::min(size_t(std::abs(speed) / SpinTextureSpeedInterval), cachedSpinMaterials.size() - 1);
    _renderer.SetMaterial(cachedSpinMaterials[band].material(), false);
    cachedSpeed = speed;
}

void SporkInfo::Destroy() {
    WheelInfoBase::Destroy();
    for (SpinMaterial& spin : cachedSpinMaterials) spin.Destroy();
    // An empty row makes the next paint build it anew from `_spinMaterials`.
    cachedSpinMaterials.clear();
}

void SporkInfo::fields(Fields& f) {
    f("_renderer", _renderer)("_type", _type)("_root", _root)("_sporkDepth", _sporkDepth)("_spinMaterials", _spinMaterials);
}

// ----------------------------------------------------------------------------------------------------------- floater

void FloaterInfo::LoadMesh() {
    if (_type != PrimitiveSpork::Custom) ShowMesh(MeshOf(_type));
}

void FloaterInfo::SetMaterial(const Ref<Material>& material) {
    const auto own = _renderer.IfNonInstancedCloneMaterial();
    if (!own || !material) return;
    // Made once, from the cap's own material before anything is copied into it.
    if (!_materialCache) _materialCache.emplace(own, false);
    // Read before the copy and written back after it, so the cap keeps its mode whatever the paint
    // brings.
    const float rimColorMode = own->Get<float>(MaterialConstValue::RimColorMode);
    own->CopyFrom(*material);
    _materialCache->ApplyTextures(*own);
    own->Set(MaterialConstValue::RimColorMode, rimColorMode);
}

void FloaterInfo::UpdateFloaterSpin(const SceneObject& rootWheel) {
    if (!isEnableFloater() || !_root) return;
    const auto constants = FloaterConstDatas::instance();
    const auto* sway = constants ? constants->GetAngle(_rotateType) : nullptr;
    // Built from the wheel's forward axis alone, so the wheel's spin about that axis doesn't reach
    // the cap. With no constants or no sway the angle is 0.
    _root->worldRotation(AngleAxis(sway ? sway->GetRotation() : 0, rootWheel.forward()) * LookRotation(rootWheel.forward()));
}

void FloaterInfo::fields(Fields& f) { f("_renderer", _renderer)("_type", _type)("_rotateType", _rotateType)("_root", _root); }

} // namespace game
