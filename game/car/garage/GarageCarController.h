#pragma once
#include "engine/animation/Animator.h"
#include "engine/sound/SoundSource.h"
#include "game/car/Forward.h"
#include "game/gamedata/GameBehaviour.h"

namespace game {

/// Brings the car in the garage to life. Its animator plays idling, revving and burnout; what the clips write goes to the
/// car, its sounds and the smoke of its tyres.
class GarageCarController : public GameBehaviour {
public:
    const Ref<Animator>& animator() const;

    void SetCarManager(const Ref<CarManager>& carManager);
    void SetCarEngineAudio(const Ref<SoundClip>& audioClip);
    void PlayCarEngineAudio();
    void StopCarEngineAudio();
    void StartBurnout();
    void StopBurnout();
    void SetTireSmokeColor(Colour c);
    /// Loud ones also throw flames.
    void PlayAfterFire();

    void OnStart() override;
    void OnLateUpdate() override;
    void fields(Fields& f) override;
    void operations(Operations& o) override;

private:
    Ref<SoundSource> m_CarAudioSource, m_SkidAudioSource, m_AfterFireAudioSource;
    Ref<CarManager> m_CarManager;
    Ref<AnimationCarController> m_AnimatonCarController;
    float m_StartBurnoutThreshold = 0.9f, m_AfterFireVolumeThreshold = 0.9f;
    float m_OnBurnout = 0, m_OverrideVolume = 1;              // written by the clips

    Ref<WheelManager> wheelManager;
    std::array<Ref<BurnoutSmoke>, 4> burnoutSmokes;           // front left and right, rear left and right
    float preBurnout = 0;
    Colour m_TireSmokeColor = Colour::White;
    mutable Ref<Animator> m_Animator;
};

} // namespace game
