#pragma once
#include "engine/core/Engine.h"
#include "engine/sound/SoundSource.h"

namespace engine {

class Listener;
class SoundOutput;
class Voice;

/// Advances all sources on the clock of the frames and keeps the device, if there is one, in step with them.
class Sounds : public Service {
public:
    explicit Sounds(SoundMode mode);
    ~Sounds() override;

    void Join(SoundSource& source);
    void Hear(Listener& listener);
    /// Begins to play the source's clip or generator; without a device it gets no voice.
    void GiveVoice(SoundSource& source);
    /// From a source that stops.
    void TakeVoice(std::shared_ptr<Voice> voice);

    /// The one enabled last of those that are active; none without any.
    Ref<Listener> listener() const;
    /// What was mixed since the last call: 44,100 stereo frames a second. Only when recording.
    std::vector<float> TakeRecording();

    void OnPhase(Phase phase) override;
    void OnPause(bool paused) override;
    void OnRestart() override;

private:
    void LoseOutput();
    void FindOutput();
    void Place(SoundSource& source);
    void PlaceEcho(const Ref<Listener>& ears);

    std::unique_ptr<SoundOutput> m_Output;
    std::vector<std::pair<std::shared_ptr<Voice>, double>> m_Fading;      // with the time at which each is silent
    std::vector<Ref<SoundSource>> m_Sources;
    std::vector<Ref<Listener>> m_Listeners;                   // in the order in which they were enabled
    double m_Last = 0;
    bool m_IsLost = false;                                    // there was a device
    double m_LookAgainAt = 0;
};

void AddSoundServices(Engine& engine);

} // namespace engine
