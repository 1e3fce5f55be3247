/*
 * Cuts a mesh along the line where a per-corner field crosses a level, and tells on which side a
 * face lies. Cut hands the faces to Split, which sorts their corners with SideOf, gets new corners
 * from Crossing and appends further faces with Add. Positions, normals and field grow together, so
 * one corner index serves all three.
 */
#include "tools/models/Cutting.h"
#include <unordered_map>

namespace models {

namespace {

class Cutter {
public:
    Cutter(Mesh& mesh, Field& field, float level, const Solid& surface)
        : m_Mesh(mesh), m_Field(field), m_Level(level), m_Surface(surface) {}

    void Split(size_t index);

private:
    /// 1 above the level, -1 below, 0 on the line.
    int SideOf(uint32_t corner) const;
    /// The corner where the line crosses an edge; both faces at the edge share it.
    uint32_t Crossing(uint32_t a, uint32_t b);
    void Add(Face face, std::array<uint32_t, 3> corners);

    Mesh& m_Mesh;
    Field& m_Field;
    float m_Level;
    const Solid& m_Surface;
    std::unordered_map<uint64_t, uint32_t> m_Crossings;
};

} // namespace

int Cutter::SideOf(uint32_t corner) const {
    // Corners this close count as lying on the line, which spares the mesh slivers beside them.
    constexpr float touching = 0.0004f;
    float distance = m_Field[corner] - m_Level;
    return distance > touching ? 1 : distance < -touching ? -1 : 0;
}

uint32_t Cutter::Crossing(uint32_t a, uint32_t b) {
    // With the smaller index first, the edges 7-3 and 3-7 have the same key.
    if (a > b) std::swap(a, b);
    auto [entry, isNew] = m_Crossings.try_emplace(uint64_t(a) << 32 | b, uint32_t(m_Mesh.positions.size()));
    if (isNew) {
        // Split asks only for edges whose ends lie on opposite sides, so the divisor is not zero.
        // From -1 to 3 at level 0, t is 0.25.
        float t = (m_Level - m_Field[a]) / (m_Field[b] - m_Field[a]);
        glm::vec3 at = OnSurface(m_Surface, glm::mix(m_Mesh.positions[a], m_Mesh.positions[b], t));
        m_Mesh.positions.push_back(at);
        m_Mesh.normals.push_back(Normal(m_Surface, at));
        m_Field.push_back(m_Level);
    }
    return entry->second;
}

void Cutter::Add(Face face, std::array<uint32_t, 3> corners) {
    face.corners = corners;
    m_Mesh.faces.push_back(face);
}

void Cutter::Split(size_t index) {
    // A copy, since Add may move the faces in memory.
    const Face face = m_Mesh.faces[index];
    for (size_t turn = 0; turn < 3; ++turn) {
        uint32_t a = face.corners[turn];
        uint32_t b = face.corners[(turn + 1) % 3];
        uint32_t c = face.corners[(turn + 2) % 3];
        int sideA = SideOf(a);
        int sideB = SideOf(b);
        int sideC = SideOf(c);
        // With one corner alone on its side the face becomes three; with the line through a corner
        // and the opposite edge, two. Otherwise it stays whole.
        bool bAlone = sideA * sideB < 0 && sideB * sideC < 0;
        bool throughC = sideA * sideB < 0 && sideC == 0;
        if (bAlone) {
            uint32_t ab = Crossing(a, b);
            uint32_t bc = Crossing(b, c);
            m_Mesh.faces[index].corners = {ab, b, bc};
            Add(face, {a, ab, c});
            Add(face, {ab, bc, c});
            return;
        }
        if (throughC) {
            uint32_t ab = Crossing(a, b);
            m_Mesh.faces[index].corners = {a, ab, c};
            Add(face, {ab, b, c});
            return;
        }
    }
}

void Cut(Mesh& mesh, Field& field, float level, const Solid& surface) {
    Cutter cutter(mesh, field, level, surface);
    // Counted beforehand, because the faces that Split appends need no second cut.
    size_t count = mesh.faces.size();
    for (size_t index = 0; index < count; ++index) cutter.Split(index);
}

bool Inside(const Face& face, const Field& field, float level) {
    return field[face.corners[0]] + field[face.corners[1]] + field[face.corners[2]] < 3 * level;
}

} // namespace models
