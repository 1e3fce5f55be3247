#pragma once
#include "game/foundation/Game.h"

namespace game {

/// Values by which an animation drives a car. Whoever moves the car reads them each frame.
class AnimationCarController : public Component {
public:
    bool ApplyRealAccel = false;
    float RealAccelLevel = 100;
    float AccellLevel = 1, AccellTireSend = 1, AccelToMove = 1;
    float SteerLevel = 0;
    Vector2 bodyRollLevel{0};
    bool onBrakeLight = false;

    float GetRealAccel() const { return ApplyRealAccel ? RealAccelLevel : 1; }
    void fields(Fields& f) override;
};

} // namespace game
