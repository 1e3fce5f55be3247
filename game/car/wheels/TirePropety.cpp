/*
 * Shapes a tyre through the blend weights of its skinned mesh, scales the rim's seat to match, and
 * writes decal and tread direction to the tyre's own material. The radius and width it reports
 * follow its world scale, so they change with whatever scales its parents.
 */
#include "game/car/wheels/TirePropety.h"
#include "engine/values/Numbers.h"
#include "game/car/surfaces/MaterialConstValue.h"

namespace game {

void TirePropety::OnStart() {
    if (TireModule) TireModule->fixedBounds = {Vector3(0), Vector3(0.166f, 0.166f, 0.102f) / 2.f};  // of every shape it can take
}

void TirePropety::SetInch(float size) {
    // At most one of the two is above 0, and at size 0.5 both are 0. Size 0.75 gives `fuller` 0.5:
    // shape 0 at 50 and a rim scale of 1.381463. Size 0.25 gives `flatter` 0.5: shape 2 at 50 and
    // 1.021748.
    const float fuller = Clamp01(size * 2 - 1), flatter = Clamp01(1 - size * 2);
    if (TireModule) {
        TireModule->weight(0, fuller * 100);
        TireModule->weight(2, flatter * 100);
    }
    if (!wheelHouse) return;
    const float scale = size >= 0.5f ? Lerp(CenterWheelSize, MaxWheelSize, fuller) : Lerp(CenterWheelSize, MinWheelSize, flatter);
    wheelHouse->scale({scale, scale, 1});
}

void TirePropety::SetTension(float tension) {
    if (TireModule) TireModule->weight(1, Clamp01(tension) * 100);
}

void TirePropety::SetTireDecal(const Ref<Texture>& decal, Colour decalColor, bool useColorDecal, float tirePatternCount) {
    const auto material = TireModule ? TireModule->ownMaterial() : nullptr;
    if (!material) return;
    material->Set(MaterialConstValue::DecalTex, decal);
    material->Set(MaterialConstValue::DecalColor, decalColor);
    material->Set(MaterialConstValue::UseColorDecal, useColorDecal ? 1.f : 0.f);
    material->Set(MaterialConstValue::TileCount, tirePatternCount);
}

void TirePropety::isInvertTire(bool invert) {
    // The flag starts as false, so a first call with false leaves the material's value alone.
    if (!TireModule || invert == preIsInvertTire) return;
    preIsInvertTire = invert;
    if (const auto material = TireModule->ownMaterial()) material->Set(MaterialConstValue::IsInvert, invert ? -1.f : 1.f);
}

float TirePropety::tireRadius() const { return object().worldScale().y * TireRadius; }
// `abs`, because a mirrored parent can make the x scale negative.
float TirePropety::tireWidth() const { return std::abs(object().worldScale().x * TireWidth); }

void TirePropety::fields(Fields& f) {
    Component::fields(f);
    f("TireModule", TireModule)("wheelHouse", wheelHouse);
}

} // namespace game
