#pragma once
#include "game/foundation/Game.h"

namespace game {

/// Keeps its object in the middle of four wheels and as level as they stand.
class SuspensionManager : public Component {
public:
    void OnUpdate() override;
    void fields(Fields& f) override;

private:
    std::vector<Ref<SceneObject>> _targets = std::vector<Ref<SceneObject>>(4);
    Ref<SceneObject> _forwardTarget;
};

} // namespace game
