/*
 * Copies a mesh into one vertex buffer, corner by corner, and one index buffer that holds its
 * sections in a row, then draws single sections from them. Update must run before Draw: it leaves
 * behind the vertex array, the range of each section and the width of the indices, which Draw
 * relies on.
 */
#include "engine/picture/device/MeshBuffer.h"
#include "engine/picture/Pictures.h"
#include "engine/picture/things/Mesh.h"
#include <cstring>
#include <epoxy/gl.h>

namespace engine {

// Places of the corners' values in `Common.glsl`.
enum MeshPlace : GLuint { PlacePosition, PlaceNormal, PlaceColour, PlaceLight, PlaceUv };

namespace {

// Lays the values of each corner side by side.
class CornerPacker {
public:
    explicit CornerPacker(size_t corners) : m_Corners(corners) {}

    // Only the address of the values is kept, so they must outlive Pack. An empty list switches
    // its place off, because the vertex array is used again and an earlier version of the mesh may
    // have switched it on.
    template <class T> void Add(GLuint place, GLint parts, GLenum type, bool isShare, const std::vector<T>& values) {
        if (values.empty()) {
            glDisableVertexAttribArray(place);
            return;
        }
        const auto* bytes = reinterpret_cast<const char*>(values.data());
        // The stride so far is the offset of this field: after positions of 12 bytes and normals
        // of 8, the next field begins at 20. Surplus values are cut off; where there are too few,
        // the remaining corners keep the zeros that Pack starts with.
        m_Fields.push_back({place, parts, type, isShare, m_Stride, sizeof(T), bytes, std::min(values.size(), m_Corners)});
        m_Stride += sizeof(T);
    }
    std::vector<char> Pack() const {
        std::vector<char> bytes(m_Stride * m_Corners);
        for (const Field& field : m_Fields) {
            for (size_t i = 0; i < field.count; ++i)
                std::memcpy(bytes.data() + i * m_Stride + field.offset, field.values + i * field.size, field.size);
            glEnableVertexAttribArray(field.place);
            const auto* offset = reinterpret_cast<const void*>(field.offset);
            // The stride is final only after the last Add, so the places are described here. The
            // driver notes the buffer bound at this moment, so both array and buffer must be bound
            // before Pack.
            glVertexAttribPointer(field.place, field.parts, field.type, field.isShare, GLsizei(m_Stride), offset);
        }
        return bytes;
    }

private:
    struct Field {
        GLuint place;
        GLint parts;
        GLenum type;
        bool isShare;                                         // whole numbers that mean 0..1 or -1..1
        size_t offset, size;
        const char* values;
        size_t count;
    };
    size_t m_Corners, m_Stride = 0;
    std::vector<Field> m_Fields;
};

} // namespace

void MeshBuffer::Update(const Mesh& mesh) {
    // The array reads as none after its context has ended, so an unchanged mesh is brought over
    // again in the next one.
    if (m_Array && m_Version == mesh.version()) return;
    m_Version = mesh.version();
    ++ThePictures().counts.uploadedMeshes;
    const GLenum usage = mesh.changesOften ? GL_STREAM_DRAW : GL_STATIC_DRAW;

    glBindVertexArray(m_Array.Make());
    glBindBuffer(GL_ARRAY_BUFFER, m_Vertices.Make());
    std::vector<std::array<int16_t, 4>> normals;              // fine enough for reflections, at half the size
    normals.reserve(mesh.normals().size());
    for (const Vector3& normal : mesh.normals()) {
        // Without the clamp a slightly too long normal would not fit: 1.01 gives 33094, above the
        // 32767 that 16 bits hold.
        const Vector3 scaled = glm::clamp(normal, -1.f, 1.f) * 32767.f;
        normals.push_back({int16_t(scaled.x), int16_t(scaled.y), int16_t(scaled.z), 0});
    }
    CornerPacker packer(mesh.vertices().size());
    packer.Add(PlacePosition, 3, GL_FLOAT, false, mesh.vertices());
    packer.Add(PlaceNormal, 3, GL_SHORT, true, normals);
    packer.Add(PlaceColour, 4, GL_UNSIGNED_BYTE, true, mesh.colours());
    packer.Add(PlaceLight, 4, GL_UNSIGNED_BYTE, true, mesh.lights());
    for (GLuint set = 0; set < 4; ++set) packer.Add(PlaceUv + set, 2, GL_FLOAT, false, mesh.uvs(set));
    const std::vector<char> bytes = packer.Pack();
    glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(bytes.size()), bytes.data(), usage);

    // With 65536 corners the highest index is 65535, which still fits 16 bits.
    m_SmallIndices = mesh.vertices().size() <= 0x10000;
    m_Sections.clear();
    std::vector<uint32_t> corners;
    for (size_t section = 0; section < mesh.sectionCount(); ++section) {
        const auto& triangles = mesh.triangles(section);
        const bool isSound =
            std::all_of(triangles.begin(), triangles.end(), [&](uint32_t corner) { return corner < mesh.vertices().size(); });
        // An index beyond the corners empties the whole section, but its entry stays so that later
        // sections keep their numbers. Incomplete triangles are dropped: 8 indices become 6.
        m_Sections.push_back({corners.size(), isSound ? triangles.size() / 3 * 3 : 0});
        if (isSound) corners.insert(corners.end(), triangles.begin(), triangles.begin() + ptrdiff_t(m_Sections.back().count));
    }
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, m_Triangles.Make());
    if (m_SmallIndices) {
        const std::vector<uint16_t> small(corners.begin(), corners.end());
        glBufferData(GL_ELEMENT_ARRAY_BUFFER, GLsizeiptr(small.size() * sizeof small[0]), small.data(), usage);
    } else {
        glBufferData(GL_ELEMENT_ARRAY_BUFFER, GLsizeiptr(corners.size() * sizeof corners[0]), corners.data(), usage);
    }
}

void MeshBuffer::Draw(size_t section) const {
    if (section >= m_Sections.size() || m_Sections[section].count == 0) return;
    const Range range = m_Sections[section];
    glBindVertexArray(m_Array.get());
    // The offset is in bytes: a section that begins at index 300 lies at 600 with small indices,
    // at 1200 with large ones.
    glDrawElements(GL_TRIANGLES, GLsizei(range.count), m_SmallIndices ? GL_UNSIGNED_SHORT : GL_UNSIGNED_INT,
                   reinterpret_cast<const void*>(range.first * (m_SmallIndices ? 2 : 4)));
    Pictures::Counts& counts = ThePictures().counts;
    ++counts.draws;
    counts.triangles += uint32_t(range.count / 3);
}

} // namespace engine
