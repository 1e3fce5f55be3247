/*
 * Gathers quads and ribbons in four lists and hands them to one mesh that it owns. A round is
 * `Begin`, then the `Add` calls, then `Finish`. Triangles count corners from the start of the
 * lists, so all four are cleared together.
 */
#include "engine/picture/things/BillboardMesh.h"

namespace engine {

BillboardMesh::~BillboardMesh() { Destroy(m_Mesh); }

void BillboardMesh::Begin() {
    m_Places.clear();
    m_Colours.clear();
    m_Uvs.clear();
    m_Corners.clear();
}

void BillboardMesh::AddQuad(Vector3 place, Vector3 right, Vector3 up, Colour8 colour) {
    const auto first = uint32_t(m_Places.size());
    for (const Vector2& corner : {Vector2(0, 0), Vector2(0, 1), Vector2(1, 1), Vector2(1, 0)}) {
        // Turns 0..1 into -1..1: corner (0, 1) lands at place - right + up.
        m_Places.push_back(place + right * (corner.x * 2 - 1) + up * (corner.y * 2 - 1));
        m_Colours.push_back(colour);
        m_Uvs.push_back(corner);
    }
    for (const uint32_t corner : {0, 1, 2, 0, 2, 3}) m_Corners.push_back(first + corner);
}

void BillboardMesh::AddRibbon(std::span<const Knot> knots, Vector3 eye) {
    if (knots.size() < 2) return;
    for (size_t i = 0; i < knots.size(); ++i) {
        const Knot& knot = knots[i];
        // From the knot before to the one after; an end has only one neighbour. Of three knots the
        // middle takes 2 - 0, the last 2 - 1.
        const Vector3 way = knots[std::min(i + 1, knots.size() - 1)].place - knots[i ? i - 1 : 0].place;
        const Vector3 side = Normalized(glm::cross(way, eye - knot.place)) * (knot.width / 2);
        const auto first = uint32_t(m_Places.size());
        for (const float edge : {1.f, -1.f}) {
            m_Places.push_back(knot.place + side * edge);
            m_Colours.push_back(knot.colour);
            m_Uvs.emplace_back(knot.along, (edge + 1) / 2);
        }
        if (i == 0) continue;
        // Ties this pair of corners to the previous one: first = 2 gives 0, 1, 2 and 2, 1, 3.
        for (const int corner : {-2, -1, 0, 0, -1, 1}) m_Corners.push_back(uint32_t(int(first) + corner));
    }
}

Mesh* BillboardMesh::Finish() {
    if (m_Corners.empty()) return nullptr;
    if (!m_Mesh) {
        m_Mesh = NewAsset<Mesh>();
        m_Mesh->changesOften = true;
    }
    // The setters get copies, so the lists here keep their memory.
    m_Mesh->vertices(m_Places);
    m_Mesh->colours(m_Colours);
    m_Mesh->uvs(m_Uvs);
    m_Mesh->triangles(m_Corners);
    return m_Mesh.get();
}

} // namespace engine
