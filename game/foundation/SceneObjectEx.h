#pragma once
#include "game/foundation/Game.h"

namespace game::SceneObjectEx {

/// A copy of the template right at its parent: no offset, no rotation, no scale.
Ref<SceneObject> InstanceAndSetParent(const Ref<SceneObject>& source, const Ref<SceneObject>& parent);

/// The component of such a copy; with `getChildren` also one of an object below it.
template <class T> Ref<T> InstanceAndSetParent(const Ref<SceneObject>& source, const Ref<SceneObject>& parent, bool getChildren = false) {
    const Ref<SceneObject> copy = InstanceAndSetParent(source, parent);
    const Ref<T> own = copy->Get<T>();
    return own || !getChildren ? own : copy->GetBelow<T>();
}

} // namespace game::SceneObjectEx
