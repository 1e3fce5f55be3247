#pragma once
#include "engine/core/Engine.h"
#include "engine/sound/SoundSource.h"

namespace engine {

class Listener;
class SoundOutput;

/// Advances all sources on the clock of the frames and keeps the device, if there is one, in step with them.
class Sounds : public Service {
public:
    explicit Sounds(SoundMode mode);
    ~Sounds() override;

    void Join(SoundSource& source);
    void Hear(Listener& listener);
    /// None without a device.
    std::shared_ptr<Voice> VoiceFor(SoundSource& source);

    bool hasDevice() const { return m_Output != nullptr; }
    Ref<Listener> listener() const { return m_Listener; }
    /// What was mixed since the last call: 44,100 stereo frames a second. Only when recording.
    std::vector<float> TakeRecording();

    void OnPhase(Phase phase) override;
    void OnPause(bool paused) override;
    void OnRestart() override;

private:
    void Place(SoundSource& source);
    void PlaceEcho();

    std::unique_ptr<SoundOutput> m_Output;
    std::vector<Ref<SoundSource>> m_Sources;
    Ref<Listener> m_Listener;
    double m_Last = 0;
};

void AddSoundServices(Engine& engine);

} // namespace engine
