#include "engine/sound/VorbisStream.h"
#include <algorithm>
#include <cstring>

namespace engine {

/// The pages of one sound, each in its place. In a file that mixes several, or has gaps, the library can lose its way while it
/// seeks, and write beyond its memory.
static bool IsOneSound(std::string_view bytes) {
    static constexpr size_t flags = 5, sound = 14, number = 18, pieces = 26;      // in a page's head; then the pieces' lengths follow
    std::string_view first;
    for (uint32_t page = 0; !bytes.empty(); ++page) {
        if (!bytes.starts_with("OggS") || bytes.size() <= pieces) return false;
        const std::string_view lengths = bytes.substr(pieces + 1, uint8_t(bytes[pieces]));
        size_t size = pieces + 1 + lengths.size();
        for (const char length : lengths) size += uint8_t(length);
        if (page == 0) first = bytes.substr(sound, 4);
        const bool isBeginning = bytes[flags] & 2;
        if (size > bytes.size() || isBeginning != (page == 0)) return false;
        if (bytes.substr(sound, 4) != first || std::memcmp(&bytes[number], &page, 4) != 0) return false;
        bytes.remove_prefix(size);
    }
    return !first.empty();
}

VorbisStream::VorbisStream(const std::string& bytes) : m_Packed{bytes} {
    const auto read = [](void* to, size_t size, size_t count, void* from) -> size_t {
        auto& packed = *static_cast<Packed*>(from);
        const size_t length = std::min(size * count, packed.bytes.size() - packed.place);
        std::memcpy(to, packed.bytes.data() + packed.place, length);
        packed.place += length;
        return size ? length / size : 0;
    };
    const auto seek = [](void* from, ogg_int64_t offset, int origin) {
        auto& packed = *static_cast<Packed*>(from);
        const ogg_int64_t size = ogg_int64_t(packed.bytes.size());
        const ogg_int64_t start = origin == SEEK_SET ? 0 : origin == SEEK_CUR ? ogg_int64_t(packed.place) : size;
        if (start + offset < 0 || start + offset > size) return -1;
        packed.place = size_t(start + offset);
        return 0;
    };
    const auto tell = [](void* from) { return long(static_cast<Packed*>(from)->place); };
    m_Open = IsOneSound(bytes) && ov_open_callbacks(&m_Packed, &m_File, nullptr, 0, {read, seek, nullptr, tell}) == 0;
}

VorbisStream::~VorbisStream() {
    if (m_Open) ov_clear(&m_File);
}

size_t VorbisStream::frames() { return size_t(std::max<ogg_int64_t>(0, ov_pcm_total(&m_File, -1))); }

size_t VorbisStream::Read(float* samples, size_t frames) {
    size_t done = 0;
    int section = 0;
    while (done < frames) {
        float** block;
        const long count = ov_read_float(&m_File, &block, int(frames - done), &section);
        if (count == 0) break;
        if (count < 0) continue;                              // a damaged spot
        const int channels = this->channels();
        for (long i = 0; i < count; ++i)
            for (int channel = 0; channel < channels; ++channel) *samples++ = block[channel][i];
        done += size_t(count);
    }
    return done;
}

} // namespace engine
