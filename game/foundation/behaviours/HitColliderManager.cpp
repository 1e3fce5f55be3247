#include "game/foundation/behaviours/HitColliderManager.h"
#include "engine/space/BoxShape.h"

namespace game {

void HitColliderManager::OnTriggerEntered(BoxShape& other) {
    if (!parentObject) return;
    const HitCollider hit{id, Ref<SceneObject>(&other.object()), Ref<BoxShape>(&other)};
    parentObject->Each<IHitParent>([&](IHitParent& parent) { parent.OnTriggerEnterParent(hit); });
}

void HitColliderManager::fields(Fields& f) {
    Component::fields(f);
    f("parentObject", parentObject)("id", id);
}

} // namespace game
