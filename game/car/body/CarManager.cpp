/*
 * Runs a car frame by frame: it takes over pose and driving values from the targets and the
 * animation, seats the body, hands lights and smoke on, and then drives the wheels and rolls the
 * body. The order matters, because seating puts the body back into its unrolled pose and the roll
 * is added to that. The height setters only store values and ask for a new pose when something
 * differs. With the engine off the wheels get no acceleration and the roll is left out.
 */
#include "game/car/body/CarManager.h"
#include "engine/core/Clock.h"
#include "engine/values/Numbers.h"
#include "game/car/body/AnimationCarController.h"
#include "game/car/body/BodyManager.h"
#include "game/car/body/ExteriorSpaces.h"
#include "game/car/body/WheelShaftController.h"
#include "game/car/parts/BodyKitPropety.h"
#include "game/car/wheels/WheelManager.h"

namespace game {

void CarManager::worldYPosition(float height) {
    // A request that is still waiting survives: going from 0 to 1 and back before the update
    // leaves the flag set.
    updateCarHeight |= height != m_WorldYPosition;
    m_WorldYPosition = height;
}

void CarManager::SetCarHeight(float frontHeight, float rearHeight) {
    updateCarHeight |= frontHeight != CarHeightFront || rearHeight != CarHeightRear;
    CarHeightFront = frontHeight;
    CarHeightRear = rearHeight;
}

void CarManager::ForceUpdate() {
    // The wheels go first, since the body's pose is derived from their sizes and shafts. The flag
    // then keeps PlaceBody from reusing its cached pose.
    if (WheelManager) WheelManager->ForceUpdate();
    updateCarHeight = true;
    OnUpdate();
}

void CarManager::OnStart() { wheelShaftController = object().GetBelow<WheelShaftController>(Inactive::Too); }

void CarManager::Switch(bool on) {
    if (BodyManager) BodyManager->enabled(on);
    if (WheelManager) WheelManager->enabled(on);
    if (wheelShaftController) wheelShaftController->enabled(on);
    // Walks through a copy, so a callback that adds or removes entries doesn't invalidate the
    // loop.
    for (const auto& other : std::vector(CarManagerUpdate)) {
        if (!other) continue;
        if (on) other->SetEnable();
        else other->SetDisable();
    }
}

void CarManager::OnUpdate() {
    FollowTargets();
    FollowAnimation();
    if (BodyManager && WheelManager) {
        PlaceBody();
        BodyManager->SetLighting(OnNight, OnBrakeLight);
        // While time stands still, the exhaust animation does too.
        if (Time().scale() != 0) BodyManager->UpdateExhaustAnimation(StaringEngine);
    }
    if (BodyManager) {
        BodyManager->SetBlurEffect(StaringEngine && OnBlurEffect);
        BodyManager->SetExhaustSmokeSpeed(StaringEngine, StaringEngine ? Accell : 0);
    }
    if (!WheelManager) return;
    if (!StaringEngine) return SetAccellAndSteer(0, 0);
    WheelManager->SetRattingGround(RattingGround);
    SetAccellAndSteer(FinalAccel(), AccelToMove);
    if (BodyManager) RollBody();
}

void CarManager::FollowTargets() {
    if (Target) {
        object().worldPosition(Target->worldPosition());
        object().worldRotation(Target->worldRotation());
    }
    if (BodyManager && BodyManager->bodyKitPropety()) BodyManager->bodyKitPropety()->SetShadowHeight(m_WorldYPosition, object().up());
    if (RollTarget) {
        const Vector3 angles = RollTarget->angles();
        // Angles become signed: 350 degrees count as -10, a slight roll to the other side instead
        // of almost a full turn.
        bodyRoll = {DeltaAngle(0, angles.x), DeltaAngle(0, angles.z)};
    }
}

void CarManager::FollowAnimation() {
    // Without an animation FinalAccel is then simply Accell.
    AccelPower = 1;
    if (!AnimCarController) return;
    if (AnimCarController->ApplyRealAccel) Accell = AnimCarController->RealAccelLevel;
    AccelToMove = AnimCarController->AccelToMove;
    AccelTireSend = AnimCarController->AccellTireSend;
    Steer = AnimCarController->SteerLevel;
    AccelPower = AnimCarController->AccellLevel;
    // Runs after FollowTargets, so the animation's roll wins over that of RollTarget.
    bodyRoll = AnimCarController->bodyRollLevel;
    OnBrakeLight = AnimCarController->onBrakeLight;
}

// The parameter hides the member AccelToMove, so passing 0 with the engine off leaves the stored
// value alone. Steering is passed on in either case. With AccelPower 0.5, Accell 300 and
// AccelTireSend 2 the wheels get 300.
void CarManager::SetAccellAndSteer(float AccellLevel, float AccelToMove) {
    WheelManager->Accel = AccelTireSend * AccellLevel;
    WheelManager->AccelToMove = AccelToMove;
    WheelManager->SetSteer(Steer);
}

void CarManager::fields(Fields& f) {
    Component::fields(f);
    f("Target", Target)("RollTarget", RollTarget)("AnimCarController", AnimCarController)("BodyManager", BodyManager);
    f("WheelManager", WheelManager)("exteriorSpaces", exteriorSpaces)("CarHeightFront", CarHeightFront)("CarHeightRear", CarHeightRear);
    f("Accell", Accell)("AccelToMove", AccelToMove)("AccelTireSend", AccelTireSend)("Steer", Steer)("OnNight", OnNight);
    f("OnBlurEffect", OnBlurEffect)("OnBrakeLight", OnBrakeLight)("StaringEngine", StaringEngine)("RattingGround", RattingGround);
    f("AccelPower", AccelPower)("m_WorldYPosition", m_WorldYPosition)("tireSmokeColor", tireSmokeColor);
}

} // namespace game
