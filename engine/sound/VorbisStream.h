#pragma once
#include <cstdio>
#include <string>
#include <vorbis/vorbisfile.h>

namespace engine {

/// Decodes Ogg Vorbis piece by piece. The bytes must outlive it.
class VorbisStream {
public:
    explicit VorbisStream(const std::string& bytes);
    ~VorbisStream();
    VorbisStream(const VorbisStream&) = delete;

    /// False for bytes that are no such sound; nothing else may be called then.
    bool open() const { return m_Open; }
    int rate() { return int(ov_info(&m_File, -1)->rate); }
    int channels() { return ov_info(&m_File, -1)->channels; }
    size_t frames();

    /// Interleaved. Fewer than asked for only at the end.
    size_t Read(float* samples, size_t frames);
    void Seek(size_t frame) { ov_pcm_seek(&m_File, ogg_int64_t(frame)); }

private:
    struct Packed {
        const std::string& bytes;
        size_t place = 0;
    } m_Packed;
    OggVorbis_File m_File;
    bool m_Open;
};

} // namespace engine
