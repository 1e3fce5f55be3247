#pragma once
#include "game/foundation/Game.h"

namespace game {

/// Who met the box of an object.
struct HitCollider {
    int id = 0;                                               // of the manager that tells it
    Ref<SceneObject> sceneobject;
    Ref<BoxShape> collider;
};

/// A component that wants to know what the boxes of other objects meet.
class IHitParent {
public:
    virtual void OnTriggerEnterParent(const HitCollider& hit) = 0;

protected:
    ~IHitParent() = default;
};

/// Tells another object of what passes the box beside it, so that one component can watch many boxes.
class HitColliderManager : public Component {
public:
    Ref<SceneObject> parentObject;                            // none: nobody is told
    int id = 0;

    void OnTriggerEntered(BoxShape& other) override;
    void fields(Fields& f) override;
};

} // namespace game
