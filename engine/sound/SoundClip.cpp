/*
 * Holds a sound as a packed Ogg Vorbis file, as plain samples, or both. Decode reads only the key
 * data of the file; the samples are unpacked when first asked for and can be dropped and unpacked
 * again.
 */
#include "engine/sound/SoundClip.h"
#include "engine/core/Log.h"
#include "engine/sound/VorbisStream.h"

namespace engine {

SoundClip::~SoundClip() = default;

Ref<SoundClip> SoundClip::Decode(const std::string& name, std::string bytes) {
    VorbisStream stream(bytes);
    if (!stream.open()) {
        Log(LogKind::Error, "The sound " + name + " cannot be read.");
        return nullptr;
    }
    const auto clip = NewAsset<SoundClip>();
    clip->name = name;
    clip->m_Rate = stream.rate();
    clip->m_Channels = stream.channels();
    clip->m_Frames = stream.frames();
    // Moved last, when the stream that reads from these bytes has answered everything.
    clip->m_Packed = std::move(bytes);
    return clip;
}

Ref<SoundClip> SoundClip::Make(std::string name, int rate, int channels, std::vector<float> samples) {
    if (rate <= 0 || channels <= 0) throw std::invalid_argument("a sound needs a rate and channels");
    const auto clip = NewAsset<SoundClip>();
    clip->name = std::move(name);
    clip->m_Rate = rate;
    clip->m_Channels = channels;
    // An incomplete last frame does not count: 7 stereo samples make 3 frames.
    clip->m_Frames = samples.size() / size_t(channels);
    clip->m_Samples = std::move(samples);
    return clip;
}

const std::vector<float>& SoundClip::samples() {
    if (m_Samples.empty() && !m_Packed.empty()) {
        m_Samples.resize(m_Frames * size_t(m_Channels));
        // Cut to what the stream really delivered, which may be less than it announced.
        m_Samples.resize(VorbisStream(m_Packed).Read(m_Samples.data(), m_Frames) * size_t(m_Channels));
    }
    return m_Samples;
}

void SoundClip::Release() {
    buffer = nullptr;
    // Clips made at run time have no file to come back from, so they keep their samples.
    if (!m_Packed.empty()) m_Samples = std::vector<float>();  // `{}` would keep the memory
}

} // namespace engine
