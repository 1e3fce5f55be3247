#pragma once
#include "engine/sound/SoundGenerator.h"
#include "engine/sound/VorbisStream.h"
#include "engine/values/Vectors.h"
#include <AL/al.h>
#include <atomic>
#include <memory>
#include <mutex>
#include <vector>

namespace engine {

class SoundClip;

/// -1..1 as the device takes it.
short ToShort(float sample);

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
    virtual void Apply(const VoiceSettings& settings);
    virtual void Stop();
    /// For one that is given up: silent within a moment. Cut off, it would click.
    virtual void Fade();
    virtual void Pause();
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
    ~ClipVoice() override;
    void Resume() override;

private:
    std::shared_ptr<SoundBuffer> m_Buffer;
};

/// Keeps a few blocks ahead of what is heard.
class RefilledVoice : public Voice {
public:
    ~RefilledVoice() override;
    void Apply(const VoiceSettings& settings) override;
    void Stop() override;
    void Fade() override;
    void Pause() override;
    void Resume() override;
    /// On the sound thread.
    void Refill();

protected:
    struct Blocks {
        size_t count, frames;
    };
    RefilledVoice(int rate, int channels, Blocks blocks);
    /// Interleaved. Runs while `m_Mutex` is held.
    virtual void Fill(float* samples, size_t frames) = 0;
    /// Forgets what was filled ahead. Needs `m_Mutex`.
    void DropBlocks();
    std::mutex m_Mutex;                                       // `Stop` waits for a block being filled
    const int m_Rate, m_Channels;

private:
    void TakeBack(ALint count);
    std::vector<ALuint> m_Free;
    std::vector<ALuint> m_Buffers;
    std::vector<float> m_Block;
    bool m_Running = false;
};

/// Short blocks: what the game changes is heard soon.
class GeneratedVoice final : public RefilledVoice {
public:
    GeneratedVoice(std::shared_ptr<SoundGenerator> generator, int rate);
    ~GeneratedVoice() override { Stop(); }
    void position(double) override {}

private:
    void Fill(float* samples, size_t frames) override { m_Generator->Fill(samples, frames); }
    std::shared_ptr<SoundGenerator> m_Generator;
};

/// A long clip, decoded while it is heard: it begins at once and takes little memory.
class StreamedVoice final : public RefilledVoice {
public:
    explicit StreamedVoice(SoundClip& clip);
    ~StreamedVoice() override { Stop(); }
    void Apply(const VoiceSettings& settings) override;
    void position(double seconds) override;

private:
    void Fill(float* samples, size_t frames) override;
    void Swell(float* samples, size_t frames) const;
    std::string m_Packed;                                     // its own, since the clip may be destroyed meanwhile
    VorbisStream m_Stream;
    std::atomic<bool> m_Loop = false;
    bool m_IsBeginning = true;
};

} // namespace engine
