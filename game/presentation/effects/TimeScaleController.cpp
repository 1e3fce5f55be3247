/*
 * Sets the game's speed from a field every frame, and separately tells animators when that speed
 * crosses a threshold.
 */
#include "game/presentation/effects/TimeScaleController.h"
#include "engine/animation/Animator.h"
#include "engine/core/Clock.h"

namespace game {

void TimeScaleController::OnStart() { m_CachedFixedDeltaTime = Time().fixedStep(); }

void TimeScaleController::OnLateUpdate() {
    // Shrinks the fixed step along with time: 0.02 at half speed becomes 0.01. At 0 the last step
    // is kept, as a step must not be zero.
    if (_timeScale > 0) Time().fixedStep(m_CachedFixedDeltaTime * _timeScale);
    Time().scale(_timeScale);
}

void TimeScaleController::fields(Fields& f) {
    Component::fields(f);
    f("_timeScale", _timeScale);
}

void SlowMotionEffectController::OnLateUpdate() {
    const bool isSlow = Time().scale() <= _timeScaleThreshold;
    // Animators are told only about a change, not every frame.
    if (isSlow == m_IsOnEffect) return;
    m_IsOnEffect = isSlow;
    for (const auto& animator : _animators) {
        if (!animator) continue;
        animator->SetBool("OnEffect", isSlow);
        animator->SetTrigger("Changed");
    }
}

void SlowMotionEffectController::fields(Fields& f) {
    Component::fields(f);
    f("_timeScaleThreshold", _timeScaleThreshold)("_animators", _animators);
}

} // namespace game
