/*
 * Declares the component that dresses drawer slots in shared materials, the types it can ask for
 * and the word for each type.
 */
#pragma once
#include "engine/picture/drawers/Drawer.h"
#include "game/foundation/Game.h"

namespace game {

// The mesh types must stay adjacent and in this order, since GetMaterialFromType subtracts
// PureMesh from them to get an index.
enum class AttachMaterialType : int {
    PureCarbon,
    PureBlack,
    PureMetal,
    PureMesh,
    PureMesh2,
    PureMesh3,
    PureMesh4,
    WindowRim,
    UnlitBlack,
    AfterFire,
    NitrousPurgeSmoke,
    PureGlass,
    BlackResin,
    ExhaustMask
};
// One word for each enumerator, in the same order; a new type needs its word at the same position
// and a larger array size.
constexpr std::array<std::string_view, 14> EnumWords(AttachMaterialType) {
    return {"carbon",     "black",       "metal",      "mesh",        "mesh2", "mesh3", "mesh4",
            "window-rim", "unlit-black", "after-fire", "purge-smoke", "glass", "resin", "exhaust-mask"};
}

/// Gives surfaces of a part the materials that all cars share, when the car is built.
class MaterialAttacher : public Component {
public:
    void ApplyAttach();
    static Ref<Material> GetMaterialFromType(AttachMaterialType type);
    void fields(Fields& f) override;

private:
    struct MaterialAttacherSlot {
        int _index = 0;
        AttachMaterialType _type = AttachMaterialType::PureCarbon;
        bool _isAttached = false;
        void fields(Fields& f) { f("_index", _index)("_type", _type); }
    };
    // A new component starts with one entry, which puts carbon on slot 0.
    std::vector<MaterialAttacherSlot> _attachMaterials = std::vector<MaterialAttacherSlot>(1);
    Ref<Drawer> _renderer;                                    // none: the one on its object
};

} // namespace game
