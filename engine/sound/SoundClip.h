#pragma once
#include "engine/assets/Asset.h"

namespace engine {

/// Sound data: interleaved floats of -1..1.
class SoundClip : public Asset {
public:
    /// Ogg Vorbis; none and a log entry for anything else.
    static Ref<SoundClip> Decode(const std::string& name, std::string bytes);
    static Ref<SoundClip> Make(std::string name, int rate, int channels, std::vector<float> samples);

    double length() const { return m_Rate ? double(m_Frames) / m_Rate : 0; }      // seconds
    int rate() const { return m_Rate; }                       // frames a second
    int channels() const { return m_Channels; }
    /// Decoded anew after `Release`.
    const std::vector<float>& samples();
    /// The file it came from; empty for clips made at run time.
    const std::string& packed() const { return m_Packed; }
    /// Frees the sound data; the next play brings it back.
    void Release();

    ~SoundClip() override;

    /// The output's own copy, for the engine.
    std::shared_ptr<class SoundBuffer> buffer;

private:
    std::string m_Packed;                                     // Ogg Vorbis
    std::vector<float> m_Samples;
    size_t m_Frames = 0;
    int m_Rate = 0, m_Channels = 0;
};

} // namespace engine
