#include "engine/sound/SoundClip.h"
#include "engine/core/Log.h"
#include <cstring>
#include <vorbis/vorbisfile.h>

namespace engine {

namespace {

struct PackedSound {
    const std::string& bytes;
    size_t place = 0;
};

size_t ReadPacked(void* to, size_t size, size_t count, void* from) {
    auto& packed = *static_cast<PackedSound*>(from);
    const size_t length = std::min(size * count, packed.bytes.size() - packed.place);
    std::memcpy(to, packed.bytes.data() + packed.place, length);
    packed.place += length;
    return size ? length / size : 0;
}

int SeekPacked(void* from, ogg_int64_t offset, int origin) {
    auto& packed = *static_cast<PackedSound*>(from);
    const ogg_int64_t start = origin == SEEK_SET ? 0 : origin == SEEK_CUR ? ogg_int64_t(packed.place) : ogg_int64_t(packed.bytes.size());
    if (start + offset < 0 || start + offset > ogg_int64_t(packed.bytes.size())) return -1;
    packed.place = size_t(start + offset);
    return 0;
}

long TellPacked(void* from) { return long(static_cast<PackedSound*>(from)->place); }

/// An opened Vorbis stream that closes itself.
class VorbisStream {
public:
    explicit VorbisStream(const std::string& bytes) : m_Packed{bytes} {
        m_Open = ov_open_callbacks(&m_Packed, &m_File, nullptr, 0, {ReadPacked, SeekPacked, nullptr, TellPacked}) == 0;
    }
    ~VorbisStream() {
        if (m_Open) ov_clear(&m_File);
    }
    VorbisStream(const VorbisStream&) = delete;
    bool open() const { return m_Open; }
    const vorbis_info& info() { return *ov_info(&m_File, -1); }
    size_t frames() { return size_t(std::max<ogg_int64_t>(0, ov_pcm_total(&m_File, -1))); }

    std::vector<float> Samples() {
        const int channels = info().channels;
        std::vector<float> samples;
        samples.reserve(frames() * size_t(channels));
        int section = 0;
        for (float** block; const long count = ov_read_float(&m_File, &block, 4096, &section);) {
            if (count < 0) continue;                          // a damaged spot
            for (long i = 0; i < count; ++i)
                for (int channel = 0; channel < channels; ++channel) samples.push_back(block[channel][i]);
        }
        return samples;
    }

private:
    PackedSound m_Packed;
    OggVorbis_File m_File;
    bool m_Open;
};

} // namespace

SoundClip::~SoundClip() = default;

Ref<SoundClip> SoundClip::Decode(const std::string& name, std::string bytes) {
    VorbisStream stream(bytes);
    if (!stream.open()) {
        Log(LogKind::Error, "The sound " + name + " cannot be read.");
        return nullptr;
    }
    const auto clip = NewAsset<SoundClip>();
    clip->name = name;
    clip->m_Rate = int(stream.info().rate);
    clip->m_Channels = stream.info().channels;
    clip->m_Frames = stream.frames();
    clip->m_Packed = std::move(bytes);
    return clip;
}

Ref<SoundClip> SoundClip::Make(std::string name, int rate, int channels, std::vector<float> samples) {
    if (rate <= 0 || channels <= 0) throw std::invalid_argument("a sound needs a rate and channels");
    const auto clip = NewAsset<SoundClip>();
    clip->name = std::move(name);
    clip->m_Rate = rate;
    clip->m_Channels = channels;
    clip->m_Frames = samples.size() / size_t(channels);
    clip->m_Samples = std::move(samples);
    return clip;
}

const std::vector<float>& SoundClip::samples() {
    if (m_Samples.empty() && !m_Packed.empty()) m_Samples = VorbisStream(m_Packed).Samples();
    return m_Samples;
}

void SoundClip::Release() {
    buffer = nullptr;
    if (!m_Packed.empty()) m_Samples = {};
}

} // namespace engine
