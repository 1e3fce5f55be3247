#pragma once
#include "engine/sound/Listener.h"
#include "engine/sound/SoundSource.h"
#include "game/car/audio/EngineSynth.h"

namespace game {

/// Lets a car without a driver sound like one with a gearbox: a clip writes its speed.
class CarAudioController : public Component {
public:
    static constexpr float maxSpeed = 10000;

    void OnStart() override;
    void OnLateUpdate() override;
    void fields(Fields& f) override;

private:
    float currentSpeed = 0;                                   // 0..10,000
    float maxPitch = 2;
    Ref<EngineSynth> engineSynth;
    Ref<SoundSource> playbackAudioSource;                     // only without a synthesiser
    Ref<LowPass> lowPassFilter;
};

} // namespace game
