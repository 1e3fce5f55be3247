#include "game/net/boot/TitleCar.h"
#include "engine/picture/drawers/MeshDrawer.h"
#include "engine/picture/things/Material.h"

namespace game {

void TitleCar::OnCreated() {
    const auto car = Instantiate(m_Model, Ref<SceneObject>(&object()));
    for (const auto& own : object().children()) {
        const auto anchor = own == car ? nullptr : car->Child(own->name);
        if (!anchor) continue;
        own->worldPosition(anchor->worldPosition());
        own->worldRotation(anchor->worldRotation());
    }
    for (const auto& drawer : car->GetAllBelow<MeshDrawer>()) {
        for (size_t slot = 0; slot < drawer->slotCount(); ++slot) {
            const auto material = drawer->material(slot);
            const bool isPainted = material && (material->name.ends_with("Paint") || material->name.ends_with("PaintPlain"));
            if (isPainted) drawer->ownMaterial(slot)->Set("_Color", m_Paint);
        }
    }
}

void TitleCar::fields(Fields& f) {
    Component::fields(f);
    f("m_Model", m_Model)("m_Paint", m_Paint);
}

} // namespace game
