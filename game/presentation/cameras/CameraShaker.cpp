/*
 * Moves a target by a random offset in each frame and takes the offset back once the picture is
 * done. CameraShakerReceiver chooses the strength at order 400, just before CameraShaker uses it
 * at order 410. The receiver and the cinematic's controller are kept per run, so other code
 * reaches them through static methods.
 */
#include "game/presentation/cameras/CameraShaker.h"
#include "engine/core/Clock.h"

namespace game {

float CameraShakerStaticSetting::maxCameraShakingDistance() {
    const auto setting = instance();
    return setting ? setting->_maxCameraShakingDistance : 2.5f;
}

void CameraShaker::OnEnabled() { Start(PutBackAfterEachPicture()); }

FrameTask CameraShaker::PutBackAfterEachPicture() {
    // PutBack() is the step of the loop, so it follows each wait and does not run before the
    // first.
    for (;; PutBack()) co_await EndOfFrame();
}

void CameraShaker::PutBack() {
    // The flag is cleared at once, so a second call does nothing and cannot overwrite a position
    // set in between.
    if (std::exchange(m_IsMoved, false) && target) target->position(m_CachedPosition);
}

void CameraShaker::OnLateUpdate() {
    // An offset still in place has to go before the position is cached, or the shakes would add up
    // and carry the target away.
    PutBack();
    if (Time().scale() == 0 || !target || _value <= 0) return;
    m_CachedPosition = target->position();
    // With 2.5 units and a value of 0.4 the random point is scaled by 1. The depth stays as it
    // was.
    const Vector2 way = m_Dice.InCircle() * CameraShakerStaticSetting::maxCameraShakingDistance() * _value;
    target->position(m_CachedPosition + Vector3(way, 0));
    m_IsMoved = true;
}

void CameraShaker::fields(Fields& f) {
    Component::fields(f);
    f("target", target)("_value", _value);
}

void AnimationCameraController::fields(Fields& f) {
    Component::fields(f);
    f("_cameraShakeValue", _cameraShakeValue)("_cameraRotationZ", _cameraRotationZ)("_fixableLevel", _fixableLevel);
}

static PerRun<Ref<CameraShakerReceiver>> shakerReceiver;
static PerRun<Ref<AnimationCameraController>> shakingCinematic;
Ref<CameraShakerReceiver> CameraShakerReceiver::instance() { return *shakerReceiver; }
Ref<AnimationCameraController> CameraShakerReceiver::animationCameraController() { return *shakingCinematic; }
void CameraShakerReceiver::animationCameraController(const Ref<AnimationCameraController>& controller) { *shakingCinematic = controller; }

void CameraShakerReceiver::OnCreated() { *shakerReceiver = this; }

void CameraShakerReceiver::OnLateUpdate() {
    const auto shaker = Get<CameraShaker>();
    if (!shaker) return;
    const float cinematic = animationCameraController() ? animationCameraController()->cameraShakeValue() : 0;
    // The strongest counts, not the sum: 0.2, 0.5 and 0.3 give 0.5.
    shaker->value(std::max({_masterValue, cinematic, _enabledSpeedValue ? _speedValue : 0}));
}

void CameraShakerReceiver::fields(Fields& f) {
    Component::fields(f);
    f("_masterValue", _masterValue)("_speedValue", _speedValue)("_enabledSpeedValue", _enabledSpeedValue);
}

} // namespace game
