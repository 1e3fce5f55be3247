#pragma once
#include "game/foundation/Game.h"

namespace game {

/// Lets a racing car wander a little, as if somebody drove it.
class NaturalCar : public Component {
public:
    void OnStart() override;
    void OnUpdate() override;
    void fields(Fields& f) override;

private:
    Ref<SceneObject> carTransform;
    Vector3 defaultPos{0};
    float angleY = 0;                                         // degrees
    float horizontalDriftPos = 0;
};

} // namespace game
