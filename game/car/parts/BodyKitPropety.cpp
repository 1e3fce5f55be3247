/*
 * Sets up the shell with the pieces fixed to it, passes lights, plates and trim colour on to them,
 * and answers in world space where its underside, ends and roof are. Initialisation finds the neon
 * flash and the box that later calls use; both may be absent. Shadow and neon are reached through
 * GetBillbordProjection of their setup components, and either of these may be missing too.
 */
#include "game/car/parts/BodyKitPropety.h"
#include "game/car/effects/BillboardProjectionAutoSetup.h"
#include "game/car/effects/Neon.h"
#include "game/car/parts/ExhaustPropety.h"
#include "game/car/surfaces/MaterialConstValue.h"

namespace game {

void BodyKitPropety::InitializeInternal() {
    BasicBodyUseVinylPartProperty::InitializeInternal();
    _frontNumberPlate.Initialize();
    _rearNumberPlate.Initialize();
    InitializeEmblems();
    InitializeNeon();
    if (shadowBillboard) shadowBillboard->GetBillbordProjection();
    box = object().Get<BoxShape>();
    for (const auto& exhaust : m_UniqueExhaust)
        if (exhaust) exhaust->Initialize();
}

void BodyKitPropety::InitializeNeon() {
    if (!underNeonBillboard) return;
    neonFlash = underNeonBillboard->Get<game::NeonFlash>();
    const auto projection = underNeonBillboard->GetBillbordProjection();
    // The flash is joined only to an under-neon projection; with another kind, or without a flash,
    // the two stay apart.
    if (auto* neon = dynamic_cast<UnderNeonBillboard*>(projection.get()); neon && neonFlash) neonFlash->SetUnderNeonBillboard(neon);
}

void BodyKitPropety::OnEnableInternal() {
    // The lamps' SSAO is made when the effect is first found on, and after that only switched. So
    // turning the effect on later needs no new initialisation, just another run of this hook.
    if (CarLightSSAO::OnSSAO() && fogLampSSAO.empty()) fogLampSSAO = CarLightSSAO::Generate(fogLampMesh);
    for (CarLightSSAO& lamp : fogLampSSAO) lamp.enabled(CarLightSSAO::OnSSAO());
}

void BodyKitPropety::OnDestroyed() {
    BasicBodyUseVinylPartProperty::OnDestroyed();
    for (CarLightSSAO& lamp : fogLampSSAO) lamp.Dispose();
}

void BodyKitPropety::SetFogLighting(bool isLighting) {
    // An empty optional equals neither true nor false, so the first call gets through even when it
    // asks for darkness, and replaces how the model came.
    if (isLighting == onLight) return;
    onLight = isLighting;
    const float glow = isLighting ? 1 : 0;
    for (MeshOnMaterial& lamp : fogLampMesh) lamp.SetMaterialFloat(MaterialConstValue::Shininess, glow);
    for (CarLightSSAO& lamp : fogLampSSAO) lamp.lighting(glow);
}

void BodyKitPropety::SetBasedTransformForUniqueExhaust(const Ref<SceneObject>& based) {
    for (const auto& exhaust : m_UniqueExhaust)
        if (exhaust) exhaust->basedTransform(based);
}

void BodyKitPropety::SetNumberPlate(const Ref<Material>& material) {
    _frontNumberPlate.SetNumberMaterial(material);
    _rearNumberPlate.SetNumberMaterial(material);
}

void BodyKitPropety::SetShadowHeight(float worldY, Vector3 up) {
    for (const auto& setup : {shadowBillboard, underNeonBillboard}) {
        if (!setup) continue;
        const auto projection = setup->GetBillbordProjection();
        projection->groundHeight(worldY);
        projection->groundPlane(object().worldPosition(), up);
    }
}

void BodyKitPropety::SetShadowWidth(float width) {
    if (!shadowBillboard) return;
    if (auto* shadow = dynamic_cast<ShadowBillboard*>(shadowBillboard->GetBillbordProjection().get()))
        shadow->SetAdditionalBillboardSize(width, 0);
}

// --- measures ------------------------------------------------------------------------------------------------------------

Vector3 BodyKitPropety::GetUnderHeightPosition(bool isVisual) const {
    // With the default of -1 the visual height falls back to m_UnderHeight, while -0.05 is still
    // taken as a real height.
    const float height = isVisual && m_VisualUnderHeight >= -0.1f ? m_VisualUnderHeight : m_UnderHeight;
    return object().worldPosition() + object().up() * (height * object().worldScale().y);
}

Vector3 BodyKitPropety::GetEdgeUnderHeightPosition(bool isRear) const {
    const Vector3 middle = GetUnderHeightPosition(false);
    if (!box) return middle;
    // With a box centre at 0.1 and a length of 4 the front end is at 2.1 and the rear at -1.9,
    // before the scale.
    const float z = box->centre.z + box->size.z * (isRear ? -0.5f : 0.5f);
    return middle + object().forward() * (z * object().worldScale().z);
}

Vector3 BodyKitPropety::GetRoofWorldPosition(float defaultX, float defaultZ) const {
    // Without a marker the height is 0. With one it gives the height, and x and z as well only if
    // roofXZPositionApply is set.
    if (!roofHeight) return {defaultX, 0, defaultZ};
    const Vector3 marker = roofHeight->worldPosition();
    return roofXZPositionApply ? marker : Vector3(defaultX, marker.y, defaultZ);
}

Vector3 BodyKitPropety::GetRoofLocalScale(SceneObject& roofParent) const {
    const Vector3 present = roofParent.scale();
    if (!manualRoofscoupScale) return present;
    const Vector3 wanted = manualRoofscoupScale->scale(), world = manualRoofscoupScale->worldScale();
    const Vector3 space = roofParent.parent() ? roofParent.parent()->worldScale() : Vector3(1);
    Vector3 scale = present;
    // Dividing by the parent's world scale gives the local scale at which the scoop gets the
    // marker's world size: 1.5 in a space of 0.5 needs 3. An axis that is 0 in the marker or the
    // parent keeps its present scale, which also avoids dividing by zero.
    for (int axis = 0; axis < 3; ++axis)
        if (wanted[axis] != 0 && space[axis] != 0) scale[axis] = world[axis] / space[axis];
    return scale;
}

// --- colours ---------------------------------------------------------------------------------------------------------------

void BodyKitPropety::SetTrimColor(Colour color) {
    BasicBodyUseVinylPartProperty::SetTrimColor(color);
    for (const auto& exhaust : m_UniqueExhaust)
        if (exhaust) exhaust->SetTrimColor(color);
}

bool BodyKitPropety::IsUseTrimColor() const {
    // A fixed exhaust with trim is enough, since SetTrimColor reaches it too.
    return BasicBodyUseVinylPartProperty::IsUseTrimColor() ||
           std::any_of(m_UniqueExhaust.begin(), m_UniqueExhaust.end(),
                       [](const auto& exhaust) { return exhaust && exhaust->IsUseTrimColor(); });
}

void BodyKitPropety::DestroyMaterial() {
    BasicBodyUseVinylPartProperty::DestroyMaterial();
    DestroyEmblems();
    DestroyReplaceMaterials();
    for (MeshOnMaterial& lamp : fogLampMesh) lamp.DestroyInstancedMaterial();
}

void BodyKitPropety::fields(Fields& f) {
    BasicBodyUseVinylPartProperty::fields(f);
    f("useReplaceMaterialBodyColorMesh", useReplaceMaterialBodyColorMesh)("exhaustChild", exhaustChild);
    f("_frontNumberPlate", _frontNumberPlate)("_rearNumberPlate", _rearNumberPlate)("fogLampMesh", fogLampMesh);
    f("m_UniqueExhaust", m_UniqueExhaust)("emblemMesh", emblemMesh)("m_CarHeight", m_CarHeight);
    f("frontWheelOffset", frontWheelOffset)("rearWheelOffset", rearWheelOffset)("rearSpoilerBodyWidth", rearSpoilerBodyWidth);
    f("useCenterExhaust", useCenterExhaust)("roofHeight", roofHeight)("roofXZPositionApply", roofXZPositionApply);
    f("manualRoofscoupScale", manualRoofscoupScale)("m_UnderHeight", m_UnderHeight)("m_VisualUnderHeight", m_VisualUnderHeight);
    f("underNeonBillboard", underNeonBillboard)("shadowBillboard", shadowBillboard);
}

} // namespace game
