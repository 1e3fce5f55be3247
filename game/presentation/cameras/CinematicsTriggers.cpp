/*
 * Turns a car's entry into a volume on the course into a call on CinematicsManager, which starts
 * or ends a cinematic or a drift. The base class filters by tag and tells the derived class
 * whether it was the player. CameraCinematicsTrigger stays in use after that, as the manager calls
 * it in each frame while its camera is shown.
 */
#include "game/presentation/cameras/CinematicsTriggers.h"
#include "engine/animation/Animator.h"
#include "engine/animation/ClipPlayer.h"
#include "engine/core/Clock.h"
#include "engine/picture/drawers/MeshDrawer.h"
#include "engine/space/BoxShape.h"
#include "game/presentation/cameras/CameraFollowingTarget.h"
#include "game/presentation/cameras/CameraShaker.h"
#include "game/presentation/cameras/CinematicsManager.h"
#include "game/presentation/effects/CarSpeedEffectController.h"

namespace game {

void CinematicsTriggerBase::OnStart() {
    if (const auto seen = Get<MeshDrawer>()) Destroy(seen);
    StartFunction();
}

void CinematicsTriggerBase::OnTriggerEntered(BoxShape& other) {
    const std::string& tag = other.object().tag;
    // The manager is checked here, so the overrides of TriggerEnterFunction() use instance()
    // without a check of their own.
    if (CinematicsManager::instance() && (tag == hitTagPlayer || tag == hitTagEnemy)) TriggerEnterFunction(tag == hitTagPlayer);
}

void CameraCinematicsTrigger::StartFunction() {
    // Has to be found before a car enters, because PlayCinematics() passes it on to the shaker. It
    // stays null if the camera has none.
    if (cameraTarget) m_AnimationCameraController = cameraTarget->Get<AnimationCameraController>();
}

void CameraCinematicsTrigger::TriggerEnterFunction(bool isPlayer) {
    if (!isPlayer) return;
    // The first clip is the one that plays, though SetPlayerSpeed() sets the speed of all of them.
    if (_animation && !_animation->clips.empty()) _animation->PlayNow(_animation->clips.front()->name);
    if (_animator) _animator->SetTrigger(std::string_view(_callAnimatorTriggerName));
    CinematicsManager::instance()->PlayCinematics(this);
}

void CameraCinematicsTrigger::SetPlayerSpeed(float speed) {
    if (_animation)
        for (const auto& clip : _animation->clips) _animation->speed(clip->name, speed);
    if (_animator) _animator->SetFloat("PlayerSpeed", speed);
}

void CameraCinematicsTrigger::LateStep(const Ref<SceneObject>& car) {
    // Written before the early return, so that a camera without a controller counts as free and
    // does not keep the level of the one before.
    CarSpeedEffectController::fixableCamera() = m_AnimationCameraController ? m_AnimationCameraController->fixableLevel() : 0;
    if (!m_AnimationCameraController || !cameraTarget) return;
    SceneObject& eye = cameraTarget->object();
    // This mode carries followingTarget along with the car and does not aim the camera, while
    // LookAt aims it and moves nothing.
    if (_cinematicMode == CinematicMode::FixedCarPosition && followingTarget && car) followingTarget->worldPosition(car->worldPosition());
    if (_cinematicMode == CinematicMode::LookAt && car) eye.LookAt(car->worldPosition());
    // Comes after LookAt(), so that the roll lies on top of the new direction. The time scale
    // weighs it: 10 degrees become 5 at half speed and 0 in a pause.
    eye.rotation(eye.rotation() * AngleAxis(m_AnimationCameraController->cameraRotationZ() * Time().scale(), Forward));
}

void CameraCinematicsTrigger::fields(Fields& f) {
    Component::fields(f);
    f("cameraTarget", cameraTarget)("followingTarget", followingTarget)("_cinematicMode", _cinematicMode);
    f("_animation", _animation)("_animator", _animator)("_callAnimatorTriggerName", _callAnimatorTriggerName);
}

void CinematicsEndTrigger::TriggerEnterFunction(bool isPlayer) {
    if (isPlayer) CinematicsManager::instance()->EndCinematics();
}

void DriftCinematicsTrigger::TriggerEnterFunction(bool isPlayer) { CinematicsManager::instance()->PlayDrift(*this, isPlayer); }
void DriftCinematicsTrigger::fields(Fields& f) {
    Component::fields(f);
    f("_cinematicTurnMode", _cinematicTurnMode);
}

void DriftCinematicsEndTrigger::TriggerEnterFunction(bool isPlayer) { CinematicsManager::instance()->EndDrift(isPlayer); }

} // namespace game
