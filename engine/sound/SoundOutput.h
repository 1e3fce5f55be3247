#pragma once
#include "engine/core/Engine.h"
#include "engine/sound/Voice.h"
#include <AL/alc.h>
#include <thread>

namespace engine {

class SoundClip;

/// The device that mixes all voices.
class SoundOutput {
public:
    /// None when there is no device, or none is wanted.
    static std::unique_ptr<SoundOutput> Open(SoundMode mode);
    ~SoundOutput();

    static constexpr double longestWhole = 20;                // seconds; longer flat sounds are decoded while they are heard
    std::shared_ptr<Voice> Play(SoundClip& clip, bool is3D);
    std::shared_ptr<Voice> Generate(std::shared_ptr<SoundGenerator> generator);
    void Listen(Vector3 position, const Quaternion& rotation);
    void Echo(float strength, float seconds);
    void Mute(bool muted);
    /// False once the device is gone, unplugged for example: from then on nothing is heard.
    bool isConnected() const;

    /// When recording: mixes that many seconds.
    void Advance(double seconds);
    std::vector<float> TakeRecording() { return std::exchange(m_Recording, {}); }

private:
    SoundOutput(ALCdevice* device, ALCcontext* context, bool records);
    std::shared_ptr<Voice> Keep(std::shared_ptr<RefilledVoice> voice);
    void RefillAll();

    static constexpr int Rate = 44100;
    ALCdevice* m_Device;
    ALCcontext* m_Context;
    bool m_Records;
    double m_Owed = 0;
    std::vector<float> m_Recording;
    std::mutex m_Mutex;                                       // guards the list below
    std::vector<std::weak_ptr<RefilledVoice>> m_Refilled;
    std::jthread m_Thread;                                    // fills them
};

} // namespace engine
