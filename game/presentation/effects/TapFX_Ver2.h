#pragma once
#include "engine/values/Curve.h"
#include "game/presentation/Forward.h"

namespace engine {
class Graphic;
}

namespace game {

/// What glows below the finger on the pedal.
class TapFX_Ver2 : public Component {
public:
    void SetColorLevel(float level);                          // 0..1
    void Play();
    void Stop();

    void OnStart() override { ClearParticles(); }
    void OnLateUpdate() override;
    void fields(Fields& f) override;

private:
    void ClearParticles();

    Ref<Animator> _animator;
    Ref<ParticleColorChanger> _particleColorChanger;
    std::vector<Ref<TimeScaleParticleSystem>> _timeScaleParticleSystem;
    Ref<Graphic> _ring;                                       // round the finger
    Gradient _ringGradient;                                   // over the level
    bool m_IsPlaying = false, m_IsCleared = false;
};

} // namespace game
