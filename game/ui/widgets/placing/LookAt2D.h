#pragma once
#include "game/foundation/Game.h"

namespace game {

/// Turns an object in the plane of the screen so that its upper side points at another one.
class LookAt2D : public Component {
public:
    static void LookAt(SceneObject& object, Vector3 target);

    void OnLateUpdate() override;
    void fields(Fields& f) override;

private:
    Ref<SceneObject> m_LookTarget;
    bool m_AutoDisable = true;                                // only once
};

} // namespace game
