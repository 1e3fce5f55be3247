/*
 * Binds the values that an animation writes to their names, after the fields of the base
 * component.
 */
#include "game/car/body/AnimationCarController.h"

namespace game {

void AnimationCarController::fields(Fields& f) {
    Component::fields(f);
    f("ApplyRealAccel", ApplyRealAccel)("RealAccelLevel", RealAccelLevel)("AccellLevel", AccellLevel)("AccellTireSend", AccellTireSend);
    f("SteerLevel", SteerLevel)("bodyRollLevel", bodyRollLevel)("AccelToMove", AccelToMove)("onBrakeLight", onBrakeLight);
}

} // namespace game
