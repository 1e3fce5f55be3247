/*
 * Packs a mesh of several sections into bytes and builds one drawable mesh from such bytes.
 * Writing turns the floats of each section into whole steps and passes them on as one list for
 * each coordinate; reading takes the lists back while moving along the bytes. Both sides must go
 * through the lists in the same order, for nothing in the bytes tells one list from the next.
 * Reading joins the corners of all sections into one set and shifts the triangles to match.
 */
#include "engine/picture/things/MeshFile.h"
#include <cstring>
#include <stdexcept>

namespace engine {

// The file: mark, number of sections, then for each one its numbers of corners and of triangles' corners and the lists. A list holds
// how each number differs from the one before, first all lowest bytes, then the next ones: that packs best.
static constexpr std::string_view meshFileMark = "MSH1";
// Rounding to these steps moves a place by at most half a step: 0.3 becomes 307 and comes back as
// 307 / 1024 = 0.2998.
static constexpr float PlaceSteps = 1024, UvSteps = 4096;     // a unit

namespace {

class NumberWriter {
public:
    void Number(uint32_t value) { bytes.append(reinterpret_cast<const char*>(&value), sizeof value); }
    template <class F> void List(size_t count, F number) {
        std::vector<uint32_t> steps(count);
        int32_t last = 0;
        for (size_t i = 0; i < count; ++i) {
            // Subtracting as unsigned wraps round where signed numbers could overflow, as packed
            // colours may; the reader's sum wraps back the same way.
            const int32_t value = number(i), step = int32_t(uint32_t(value) - uint32_t(last));
            // Steps of 3 and -3 become 6 and 5: the lowest bit holds the sign, so the upper bytes
            // of short steps are zero both ways.
            steps[i] = uint32_t(step) << 1 ^ uint32_t(step >> 31);        // small numbers stay small whatever their sign
            last = value;
        }
        for (int shift = 0; shift < 32; shift += 8)
            for (const uint32_t step : steps) bytes += char(step >> shift);
    }
    std::string bytes;
};

class NumberReader {
public:
    explicit NumberReader(std::string_view bytes) : m_Rest(bytes) {}
    uint32_t Number() {
        uint32_t value;
        std::memcpy(&value, Take(sizeof value).data(), sizeof value);
        return value;
    }
    /// `put` is given each number and its place in the list.
    template <class F> void List(size_t count, F put) {
        const std::string_view bytes = Take(count * 4);
        uint32_t last = 0;
        for (size_t i = 0; i < count; ++i) {
            // Byte `plane` of number i lies at plane * count + i: with three numbers, the bytes of
            // the first are at 0, 3, 6 and 9.
            const auto byte = [&](size_t plane) { return uint32_t(uint8_t(bytes[plane * count + i])) << plane * 8; };
            const uint32_t step = byte(0) | byte(1) | byte(2) | byte(3);
            // Undoes the writer's folding: 5 has its lowest bit set, so 5 >> 1 = 2 has all its
            // bits flipped, which is -3.
            last += step >> 1 ^ (0 - (step & 1));
            put(i, int32_t(last));
        }
    }
    size_t left() const { return m_Rest.size(); }

private:
    // Single numbers and lists both come through here, so this one check keeps them within the
    // bytes.
    std::string_view Take(size_t size) {
        if (size > m_Rest.size()) throw std::runtime_error("a mesh file is cut short");
        const std::string_view taken = m_Rest.substr(0, size);
        m_Rest.remove_prefix(size);
        return taken;
    }
    std::string_view m_Rest;
};

} // namespace

// Takes the four bytes as one number, so that a run of equal colours becomes steps of zero.
static int32_t Packed(Colour8 colour) {
    int32_t value;
    static_assert(sizeof colour == sizeof value);
    std::memcpy(&value, &colour, sizeof value);
    return value;
}

std::string MeshFile::Write() const {
    NumberWriter file;
    file.bytes = meshFileMark;
    file.Number(uint32_t(sections.size()));
    for (const auto& [corners, triangles] : sections) {
        file.Number(uint32_t(corners.size()));
        file.Number(uint32_t(triangles.size()));
        // Values are rounded before their differences are taken, so errors don't add up along a
        // list. The result must fit into 32 bits, which for places means about two million units
        // either way.
        const auto steps = [](float value, float count) { return int32_t(std::lround(value * count)); };
        for (int axis = 0; axis < 3; ++axis) file.List(corners.size(), [&](size_t i) { return steps(corners[i].place[axis], PlaceSteps); });
        for (int axis = 0; axis < 2; ++axis) file.List(corners.size(), [&](size_t i) { return steps(corners[i].uv[axis], UvSteps); });
        file.List(corners.size(), [&](size_t i) { return Packed(corners[i].colour); });
        file.List(corners.size(), [&](size_t i) { return Packed(corners[i].light); });
        file.List(triangles.size(), [&](size_t i) { return int32_t(triangles[i]); });
    }
    return std::move(file.bytes);
}

Ref<Mesh> MeshFile::Read(std::string_view bytes) {
    if (!bytes.starts_with(meshFileMark)) throw std::runtime_error("this is no mesh file");
    NumberReader file(bytes.substr(meshFileMark.size()));
    std::vector<Vector3> places;
    std::vector<Vector2> uvs;
    std::vector<Colour8> colours, lights;
    // A section takes at least eight bytes, so a true number is not cut by this. A false one takes
    // no more memory than the size of the file allows, and then reading runs out of bytes and
    // throws.
    std::vector<std::vector<uint32_t>> triangles(std::min<size_t>(file.Number(), bytes.size()));
    for (auto& section : triangles) {
        const size_t first = places.size(), count = file.Number(), corners = file.Number();
        // Each corner and each index takes several bytes, so a larger number than there are bytes
        // left must be false. This has to come before the lists grow.
        if (count > file.left() || corners > file.left()) throw std::runtime_error("a mesh file is cut short");
        places.resize(first + count), uvs.resize(first + count), colours.resize(first + count), lights.resize(first + count);
        section.resize(corners);
        for (int axis = 0; axis < 3; ++axis)
            file.List(count, [&](size_t i, int32_t value) { places[first + i][axis] = float(value) / PlaceSteps; });
        for (int axis = 0; axis < 2; ++axis)
            file.List(count, [&](size_t i, int32_t value) { uvs[first + i][axis] = float(value) / UvSteps; });
        file.List(count, [&](size_t i, int32_t value) { std::memcpy(&colours[first + i], &value, sizeof value); });
        file.List(count, [&](size_t i, int32_t value) { std::memcpy(&lights[first + i], &value, sizeof value); });
        file.List(corners, [&](size_t i, int32_t value) {
            // Seen as unsigned, a negative index is huge and fails here too. The rest count from
            // the section's own first corner: index 3 becomes 103 if 100 corners came before.
            if (size_t(uint32_t(value)) >= count) throw std::runtime_error("a mesh file has triangles without corners");
            section[i] = uint32_t(first) + uint32_t(value);
        });
    }
    const auto mesh = NewAsset<Mesh>();
    mesh->vertices(std::move(places));
    mesh->uvs(std::move(uvs));
    mesh->colours(std::move(colours));
    mesh->lights(std::move(lights));
    mesh->sectionCount(triangles.size());
    for (size_t i = 0; i < triangles.size(); ++i) mesh->triangles(std::move(triangles[i]), i);
    return mesh;
}

} // namespace engine
