/*
 * Scales a wheel's brake, turns its disc and colours its pads; a size is only stored when it is
 * set, so `SetObjectDirection` has to follow before it shows.
 */
#include "game/car/wheels/BrakePropety.h"
#include "engine/values/Numbers.h"
#include "game/car/surfaces/MaterialConstValue.h"
#include "game/car/surfaces/SetPartsResources.h"

namespace game {

void BrakePropety::OnStart() {
    if (DiskMesh) DiskMesh->SetMaterial(SetPartsResources::instance()->sharedMaterials.brakeDisc.Get());
}

void BrakePropety::SetObjectDirection(float direction) {
    object().scale(Vector3(1));
    // Size 0.5 with a `m_MaxSize` of 1.5 gives 1.25. The x scale stays 1 for disc and pads, and
    // only the disc's z takes the mirroring sign.
    const float size = Lerp(1, m_MaxSize, m_Size);
    if (DiskRoot) DiskRoot->scale({1, size, size * direction});
    if (PadMesh && PadMesh->object().parent()) PadMesh->object().parent()->scale({1, size, size});
}

void BrakePropety::SetDiskRotation(const Quaternion& rotation) {
    if (DiskRoot) DiskRoot->rotation(rotation);
}

void BrakePropety::SetPadColor(Colour colour) {
    if (!PadMesh) return;
    // Goes in before `ownMaterial` is asked for, so that a drawer without a material can be
    // coloured too.
    if (!PadMesh->material()) PadMesh->SetMaterial(SetPartsResources::instance()->sharedMaterials.brakePad.Get());
    if (const auto own = PadMesh->ownMaterial()) own->Set(MaterialConstValue::Color, colour);
}

void BrakePropety::fields(Fields& f) {
    Component::fields(f);
    f("DiskRoot", DiskRoot)("PadMesh", PadMesh)("DiskMesh", DiskMesh)("m_MaxSize", m_MaxSize);
}

} // namespace game
