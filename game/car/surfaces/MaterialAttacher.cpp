/*
 * Puts shared materials into chosen slots of a drawer. ApplyAttach walks the entries and asks
 * GetMaterialFromType for each material, which SetPartsResources loads on first use.
 */
#include "game/car/surfaces/MaterialAttacher.h"
#include "game/car/surfaces/SetPartsResources.h"

namespace game {

void MaterialAttacher::ApplyAttach() {
    if (!_renderer) _renderer = Get<Drawer>();
    if (!_renderer) return;
    for (MaterialAttacherSlot& slot : _attachMaterials) {
        // An entry is done once only. One whose index is out of range, such as 2 on a drawer with
        // two slots, stays unmarked and is tried again on the next call.
        if (slot._isAttached || slot._index < 0 || size_t(slot._index) >= _renderer->slotCount()) continue;
        _renderer->SetMaterial(GetMaterialFromType(slot._type), size_t(slot._index));
        slot._isAttached = true;
    }
}

Ref<Material> MaterialAttacher::GetMaterialFromType(AttachMaterialType type) {
    using enum AttachMaterialType;
    auto& shared = SetPartsResources::instance()->sharedMaterials;
    switch (type) {
    case PureCarbon: return shared.carbon.Get(false);
    case PureBlack: return shared.blackPaint.Get();
    case PureMetal: return shared.metal.Get();
    case PureMesh:
    case PureMesh2:
    case PureMesh3:
    // The four mesh types follow one another in the enum, so the difference is the array index:
    // PureMesh3 is 5, less 3 gives 2.
    case PureMesh4: return shared.mesh.Get(int(type) - int(PureMesh));
    case WindowRim: return shared.windowRim.Get();
    case PureGlass: return shared.clearGlass.Get();
    case BlackResin: return shared.blackResin.Get();
    case ExhaustMask: return shared.exhaustMask.Get();
    default: return shared.blackUnlit.Get();
    }
}

void MaterialAttacher::fields(Fields& f) {
    Component::fields(f);
    f("_attachMaterials", _attachMaterials)("_renderer", _renderer);
}

} // namespace game
