#include "game/foundation/SceneObjectEx.h"

namespace game::SceneObjectEx {

Ref<SceneObject> InstanceAndSetParent(const Ref<SceneObject>& source, const Ref<SceneObject>& parent) {
    const Ref<SceneObject> copy = Instantiate(source, parent);
    copy->ResetPose();
    return copy;
}

} // namespace game::SceneObjectEx
