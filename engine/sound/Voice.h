#pragma once
#include "engine/sound/SoundGenerator.h"
#include "engine/values/Vectors.h"
#include <AL/al.h>
#include <atomic>
#include <memory>
#include <mutex>
#include <vector>

namespace engine {

struct VoiceSettings {
    float volume = 1, pitch = 1;
    bool loop = false, is3D = false;
    float nearDistance = 1, farDistance = 100;
    Vector3 position{0};                                      // of a flat sound: x is its pan
    float cutOff = 0;                                         // Hz; 0 lets everything through
};

/// One sound on the device. It falls silent with its last holder.
class Voice {
public:
    virtual ~Voice();
    void Apply(const VoiceSettings& settings);
    virtual void Stop();
    void Pause();
    virtual void Resume();
    virtual void position(double seconds);

protected:
    Voice();
    ALuint m_Source = 0;
    ALuint m_Filter = 0;
    VoiceSettings m_Settings;
    bool m_Applied = false;
};

/// The sound data as the device holds it: as it is, and as one channel for sounds that lie somewhere.
class SoundBuffer {
public:
    SoundBuffer(const std::vector<float>& samples, int rate, int channels);
    ~SoundBuffer();
    SoundBuffer(const SoundBuffer&) = delete;
    ALuint flat = 0, single = 0;
};

class ClipVoice final : public Voice {
public:
    explicit ClipVoice(std::shared_ptr<SoundBuffer> buffer);
    void Resume() override;

private:
    std::shared_ptr<SoundBuffer> m_Buffer;
};

/// Keeps a few short blocks ahead of what is heard.
class GeneratedVoice final : public Voice {
public:
    GeneratedVoice(std::shared_ptr<SoundGenerator> generator, int rate);
    ~GeneratedVoice() override;
    void Stop() override;
    void Resume() override;
    void position(double) override {}
    /// On the sound thread.
    void Refill();

private:
    static constexpr size_t BlockFrames = 512;
    static constexpr size_t Blocks = 4;
    std::shared_ptr<SoundGenerator> m_Generator;
    std::vector<ALuint> m_Free;
    std::vector<ALuint> m_Buffers;
    std::vector<float> m_Block;
    int m_Rate;
    std::mutex m_Mutex;                                       // `Stop` waits for a block being filled
    bool m_Running = false;
};

} // namespace engine
