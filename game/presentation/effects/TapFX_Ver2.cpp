/*
 * Shows and hides the touch effect through animator triggers and colours it by level. After Stop
 * it waits until no particle object is active before clearing the particles, so they can fade out
 * first.
 */
#include "game/presentation/effects/TapFX_Ver2.h"
#include "engine/animation/Animator.h"
#include "engine/interface/canvas/Graphic.h"
#include "game/presentation/effects/ParticleColorChanger.h"
#include "game/presentation/effects/TimeScaleParticleSystem.h"

namespace game {

void TapFX_Ver2::SetColorLevel(float level) {
    if (_particleColorChanger) _particleColorChanger->level(level);
    if (_ring) _ring->colour(_ringGradient.At(level));
}

void TapFX_Ver2::Play() {
    // Repeated calls while playing return here, so the trigger fires once per touch.
    if (std::exchange(m_IsPlaying, true)) return;
    if (_animator) _animator->SetTrigger("Show");
}

void TapFX_Ver2::Stop() {
    if (!std::exchange(m_IsPlaying, false)) return;
    if (_animator) _animator->SetTrigger("Hide");
    // Lets OnLateUpdate begin its watch for the end of the fade.
    m_IsCleared = false;
}

void TapFX_Ver2::ClearParticles() {
    for (const auto& particles : _timeScaleParticleSystem)
        if (particles) particles->Clear();
}

/// Once the last one has faded, nothing of it is left for the next touch.
void TapFX_Ver2::OnLateUpdate() {
    // A new Play during the fade suspends the clearing until the next Stop.
    if (m_IsPlaying || m_IsCleared) return;
    const auto isShown = [](const auto& particles) { return particles && particles->object().isActive(); };
    if (std::any_of(_timeScaleParticleSystem.begin(), _timeScaleParticleSystem.end(), isShown)) return;
    ClearParticles();
    m_IsCleared = true;
}

void TapFX_Ver2::fields(Fields& f) {
    Component::fields(f);
    f("_animator", _animator)("_particleColorChanger", _particleColorChanger)("_timeScaleParticleSystem", _timeScaleParticleSystem);
    f("_ring", _ring)("_ringGradient", _ringGradient);
}

} // namespace game
