/*
 * Pushes a patch of faces into a mesh and walls up its outline. Sink first collects the directed
 * edges of the patch, then finds those without a counterpart and hangs two bands of wall on each,
 * and last points the patch's faces to moved copies of their corners. The original corners stay
 * where they are, for the faces around the hollow.
 */
#include "tools/models/Hollow.h"
#include <algorithm>
#include <unordered_map>
#include <unordered_set>

namespace models {

namespace {

/// Copies of corners, moved by the same offset; each is made once.
class MovedCorners {
public:
    MovedCorners(Mesh& mesh, glm::vec3 offset) : m_Mesh(mesh), m_Offset(offset) {}

    uint32_t operator()(uint32_t corner) {
        // The size is the index which the copy is about to get; for a known corner it is ignored.
        auto [entry, isNew] = m_Known.try_emplace(corner, uint32_t(m_Mesh.positions.size()));
        if (isNew) {
            m_Mesh.positions.push_back(m_Mesh.positions[corner] + m_Offset);
            m_Mesh.normals.push_back(m_Mesh.normals[corner]);
        }
        return entry->second;
    }

private:
    Mesh& m_Mesh;
    glm::vec3 m_Offset;
    std::unordered_map<uint32_t, uint32_t> m_Known;
};

} // namespace

// Keeps the direction: 1 to 2 and 2 to 1 give different keys.
static uint64_t DirectedEdge(uint32_t from, uint32_t to) { return uint64_t(from) << 32 | to; }

// The offset must not be zero, as it is normalised and its length is a divisor.
void Sink(Mesh& mesh, const std::vector<uint32_t>& floor, glm::vec3 offset, Piece piece) {
    constexpr float lip = 0.012f;
    constexpr float flattest = 0.08f;                         // cosine; where the surface runs along the offset, a wall would lie in it
    const glm::vec3 out = -glm::normalize(offset);
    std::unordered_set<uint64_t> edges;
    for (uint32_t index : floor) {
        auto [a, b, c] = mesh.faces[index].corners;
        // Neighbours with the same winding run along their common edge in opposite directions. An
        // edge whose reverse is missing here is therefore on the outline.
        edges.insert({DirectedEdge(a, b), DirectedEdge(b, c), DirectedEdge(c, a)});
    }
    // The lip is 0.012 deep, but at most half the hollow: an offset of length 0.02 gets a lip of
    // 0.01.
    MovedCorners lips(mesh, offset * std::min(lip / glm::length(offset), 0.5f));
    MovedCorners bottoms(mesh, offset);
    for (uint32_t index : floor) {
        // Copied, because adding walls below can move the faces in memory.
        auto corners = mesh.faces[index].corners;
        Material sheet = mesh.faces[index].material;
        for (size_t k = 0; k < 3; ++k) {
            uint32_t a = corners[k];
            uint32_t b = corners[(k + 1) % 3];
            bool middle = mesh.positions[a].x == 0 && mesh.positions[b].x == 0;
            bool along = glm::dot(mesh.normals[a] + mesh.normals[b], out) < 2 * flattest;
            if (middle || along || edges.contains(DirectedEdge(b, a))) continue;
            // Painted, a ledge below an opening would shine as a line thinner than a pixel.
            const bool isLedge = glm::normalize(glm::cross(mesh.positions[b] - mesh.positions[a], offset)).y > 0.6f;
            const Material edge = isLedge ? Material::BlackMatte : sheet;
            uint32_t lipA = lips(a);
            uint32_t lipB = lips(b);
            uint32_t bottomA = bottoms(a);
            uint32_t bottomB = bottoms(b);
            mesh.faces.push_back({{a, b, lipA}, piece, edge, true});
            mesh.faces.push_back({{b, lipB, lipA}, piece, edge, true});
            mesh.faces.push_back({{lipA, lipB, bottomA}, piece, Material::BlackMatte, true});
            mesh.faces.push_back({{lipB, bottomB, bottomA}, piece, Material::BlackMatte, true});
        }
        // Uses the same copies as the walls, so floor and walls share their corners.
        for (uint32_t& corner : corners) corner = bottoms(corner);
        mesh.faces[index].corners = corners;
        mesh.faces[index].piece = piece;
    }
}

} // namespace models
