/*
 * Switches the race between the chase camera and cameras along the course, and passes drifts on to
 * the cars. Triggers call PlayCinematics() and EndCinematics(), which move the active flag between
 * camera targets and tell the race through its callbacks. While the chase is not active, the
 * updates hand the player's speed and car to the current trigger.
 */
#include "game/presentation/cameras/CinematicsManager.h"
#include "game/presentation/cameras/CameraFollowingTarget.h"
#include "game/presentation/cameras/CameraShaker.h"
#include "game/presentation/cameras/CinematicsTriggers.h"
#include "game/presentation/effects/CarSpeedEffectController.h"

namespace game {

static void RunAll(const std::vector<std::function<void()>>& actions) {
    // Empty entries are skipped, since calling an empty std::function throws.
    for (const auto& action : actions)
        if (action) action();
}

bool CinematicsManager::isTpsCameraView() const { return mainCameraTarget && mainCameraTarget->isActive(); }

void CinematicsManager::PlayCinematics(const Ref<CameraCinematicsTrigger>& trigger) {
    m_CurrentTrigger = trigger;
    if (startCinematics) startCinematics();
    CarSpeedEffectController::SetEffectEnabled(false);
    RunAll(PlayCinematinAction);
    // A trigger without a camera leaves the view and the source of the shake as they were. The
    // callbacks have already run by then.
    if (!trigger->cameraTarget) return;
    trigger->cameraTarget->SetActiveThis();
    CameraShakerReceiver::animationCameraController(trigger->animationCameraController());
}

void CinematicsManager::EndCinematics() {
    m_CurrentTrigger = nullptr;
    // Binds the view to the car again, as LateStep() wrote the cinematic's own level here.
    CarSpeedEffectController::fixableCamera() = 1;
    if (mainCameraTarget) mainCameraTarget->SetActiveThis();
    CameraShakerReceiver::animationCameraController(nullptr);
    if (endCinematics) endCinematics();
    CarSpeedEffectController::SetEffectEnabled(true);
    RunAll(EndCinematinAction);
}

void CinematicsManager::PlayDrift(const DriftCinematicsTrigger& trigger, bool isPlayer) {
    // An unset car is passed over, so a race without a rival needs no special case.
    if (const auto& car = isPlayer ? playerCar : rivalCar) car->StartDrift(trigger.cinematicTurnMode());
}
void CinematicsManager::EndDrift(bool isPlayer) {
    if (const auto& car = isPlayer ? playerCar : rivalCar) car->EndDrift();
}

void CinematicsManager::OnStart() { CarSpeedEffectController::fixableCamera() = 1; }

void CinematicsManager::OnUpdate() {
    // With the default of 150, a car at 75 km/h plays the clips at 0.5 of their own speed.
    if (!isTpsCameraView() && m_CurrentTrigger && playerCar)
        m_CurrentTrigger->SetPlayerSpeed(playerCar->GetCarSpeedKMH() / _certianCarSpeed);
}

void CinematicsManager::OnLateUpdate() {
    // Without a player car the trigger still gets its step, with null, and leaves out what needs
    // the car.
    if (!isTpsCameraView() && m_CurrentTrigger) m_CurrentTrigger->LateStep(playerCar ? playerCar->instancedCarRoot() : nullptr);
}

void CinematicsManager::fields(Fields& f) {
    Component::fields(f);
    f("mainCameraTarget", mainCameraTarget)("_certianCarSpeed", _certianCarSpeed);
}

} // namespace game
