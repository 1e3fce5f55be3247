/*
 * Turns surroundings into a run of bytes and back, and works out the matt light for a direction.
 * Read takes the fields one after another through a cursor that checks what is left, while Write
 * appends them in the same order; a change to one must be made in the other. The size comes before
 * the levels because it tells how long each of them is.
 */
#include "engine/picture/device/SkyFile.h"
#include <algorithm>
#include <cstring>
#include <stdexcept>

namespace engine {

// The file: mark, width, height, diffuse, key direction, key colour, then the levels. Little-endian like all our machines.
static constexpr std::array<char, 4> skyFileMark{'S', 'K', 'Y', '1'};
static constexpr int largestSkyWidth = 8192;

namespace {

class SkyBytes {
public:
    explicit SkyBytes(std::span<const std::byte> bytes) : m_Rest(bytes) {}

    // Checks before it copies, so a short file throws without being read past its end. The bytes
    // stay the caller's and must outlive this object.
    void Take(void* target, size_t size) {
        if (size > m_Rest.size()) {
            throw std::runtime_error("sky file is cut short");
        }
        std::memcpy(target, m_Rest.data(), size);
        m_Rest = m_Rest.subspan(size);
    }

private:
    std::span<const std::byte> m_Rest;
};

}

static void AppendSkyBytes(std::vector<std::byte>& bytes, const void* source, size_t size) {
    const auto* first = static_cast<const std::byte*>(source);
    bytes.insert(bytes.end(), first, first + size);
}

// A side never falls below 1: a width of 8 gives 1 at level 3 and also at level 5.
int SkyFile::Width(int level) const { return std::max(width >> level, 1); }

int SkyFile::Height(int level) const { return std::max(height >> level, 1); }

SkyFile::Colour SkyFile::Diffuse(Direction normal) const {
    auto [x, y, z] = normal;
    // Must keep the order of the factors in diffuse, and takes the normal to be of length 1.
    // Straight up (0, 1, 0) gives factors 0 and 1 added, 6 and 8 subtracted.
    const float shapes[] = {1, y, z, x, x * y, y * z, 3 * z * z - 1, x * z, x * x - y * y};
    Colour sum{};
    for (size_t i = 0; i < diffuse.size(); ++i) {
        for (size_t channel = 0; channel < sum.size(); ++channel) {
            sum[channel] += diffuse[i][channel] * shapes[i];
        }
    }
    return sum;
}

SkyFile SkyFile::Read(std::span<const std::byte> bytes) {
    SkyBytes source(bytes);
    std::array<char, 4> mark;
    source.Take(mark.data(), mark.size());
    if (mark != skyFileMark) {
        throw std::runtime_error("not a sky file");
    }
    SkyFile sky;
    int32_t size[2];
    source.Take(size, sizeof size);
    // Checked before the levels are given room, so that a broken size cannot ask for a huge amount
    // of memory.
    if (size[0] < 1 || size[0] > largestSkyWidth || size[1] < 1 || size[1] > largestSkyWidth) {
        throw std::runtime_error("sky file has an impossible size");
    }
    sky.width = size[0];
    sky.height = size[1];
    source.Take(sky.diffuse.data(), sizeof sky.diffuse);
    source.Take(sky.keyDirection.data(), sizeof sky.keyDirection);
    source.Take(sky.keyColour.data(), sizeof sky.keyColour);
    for (int i = 0; i < levelCount; ++i) {
        std::vector<uint16_t>& level = sky.levels[i];
        // Four half floats for each pixel: at 1024 by 512, level 1 has 512 * 256 * 4 = 524288 of
        // them.
        level.resize(size_t(sky.Width(i)) * sky.Height(i) * 4);
        source.Take(level.data(), level.size() * sizeof level[0]);
    }
    return sky;
}

std::vector<std::byte> SkyFile::Write() const {
    std::vector<std::byte> bytes;
    AppendSkyBytes(bytes, skyFileMark.data(), skyFileMark.size());
    const int32_t size[] = {width, height};
    AppendSkyBytes(bytes, size, sizeof size);
    AppendSkyBytes(bytes, diffuse.data(), sizeof diffuse);
    AppendSkyBytes(bytes, keyDirection.data(), sizeof keyDirection);
    AppendSkyBytes(bytes, keyColour.data(), sizeof keyColour);
    // The lengths of the levels are not written. Read works them out from the size, so each level
    // must hold just Width * Height * 4 values.
    for (const std::vector<uint16_t>& level : levels) {
        AppendSkyBytes(bytes, level.data(), level.size() * sizeof level[0]);
    }
    return bytes;
}

} // namespace engine
