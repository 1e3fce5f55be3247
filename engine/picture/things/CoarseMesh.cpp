/*
 * Coarsens a mesh by laying a grid over its bounds and moving the corners in a cell onto the first
 * one met there. `CoarseMesh` sends each triangle through `CornerMerger`, then drops it if two of
 * its corners landed on one place. The merger remembers which source corner each kept one came
 * from, so normals, colours, lights and uvs can be picked afterwards in the same order.
 */
#include "engine/picture/things/CoarseMesh.h"
#include <unordered_map>

namespace engine {

static constexpr float CellsAcross = 20;                      // of the longest side

namespace {

/// Corners that lie in one cell move to one place; those that also face alike become one.
class CornerMerger {
public:
    explicit CornerMerger(const Mesh& mesh) : m_Mesh(mesh), m_Low(mesh.bounds().low()) {
        const Vector3 size = mesh.bounds().size();
        // Cells per unit: a mesh 4 units long gets 20 / 4 = 5, so cells of 0.2. The 1e-6 avoids a
        // division by zero for a mesh without size.
        m_Scale = CellsAcross / std::max({size.x, size.y, size.z, 1e-6f});
    }

    uint32_t Merge(uint32_t corner, size_t section) {
        // Bounds can be set by hand, so a corner may lie outside them; the clamp keeps it in cells
        // 0..20.
        const glm::uvec3 cell(glm::clamp((m_Mesh.vertices()[corner] - m_Low) * m_Scale, 0.f, CellsAcross));
        const uint64_t place = cell.x | uint64_t(cell.y) << 16 | uint64_t(cell.z) << 32;
        const Vector3 normal = m_Mesh.normals().empty() ? Up : m_Mesh.normals()[corner];
        const uint64_t side = uint64_t(normal.x > 0) | uint64_t(normal.y > 0) << 1 | uint64_t(normal.z > 0) << 2;
        // The cell takes bits 0 to 47, the signs of the normal 48 to 50, the section those above.
        // Corners that differ in any of these stay apart.
        const auto [found, isNew] = m_Corners.try_emplace(place | (side | section << 3) << 48, uint32_t(m_Sources.size()));
        if (isNew) {
            m_Sources.push_back(corner);
            // The place depends on the cell alone, so sections and hard edges that met before
            // still meet.
            m_Places.push_back(m_Cells.try_emplace(place, m_Mesh.vertices()[corner]).first->second);
        }
        return found->second;
    }
    /// Of one corner of the mesh for each that was kept.
    template <class T> std::vector<T> Kept(const std::vector<T>& values) const {
        std::vector<T> kept;
        for (const uint32_t source : m_Sources)
            if (source < values.size()) kept.push_back(values[source]);
        return kept;
    }
    const std::vector<Vector3>& places() const { return m_Places; }

private:
    const Mesh& m_Mesh;
    Vector3 m_Low;
    float m_Scale;
    std::unordered_map<uint64_t, Vector3> m_Cells;
    std::unordered_map<uint64_t, uint32_t> m_Corners;
    std::vector<uint32_t> m_Sources;
    std::vector<Vector3> m_Places;
};

} // namespace

Ref<Mesh> CoarseMesh(const Mesh& mesh) {
    CornerMerger merger(mesh);
    const auto coarse = NewAsset<Mesh>();
    coarse->sectionCount(mesh.sectionCount());
    for (size_t section = 0; section < mesh.sectionCount(); ++section) {
        const std::vector<uint32_t>& all = mesh.triangles(section);
        std::vector<uint32_t> triangles;
        for (size_t i = 0; i + 2 < all.size(); i += 3) {
            if (std::max({all[i], all[i + 1], all[i + 2]}) >= mesh.vertices().size()) continue;
            const uint32_t a = merger.Merge(all[i], section), b = merger.Merge(all[i + 1], section), c = merger.Merge(all[i + 2], section);
            // Taken after all three merges, because `Merge` can grow the list and move its
            // contents.
            const Vector3 &from = merger.places()[a], &to = merger.places()[b], &last = merger.places()[c];
            if (from != to && to != last && last != from) triangles.insert(triangles.end(), {a, b, c});
        }
        coarse->triangles(std::move(triangles), section);
    }
    coarse->vertices(merger.places());
    coarse->normals(merger.Kept(mesh.normals()));
    coarse->colours(merger.Kept(mesh.colours()));
    coarse->lights(merger.Kept(mesh.lights()));
    for (size_t set = 0; set < 4; ++set) coarse->uvs(merger.Kept(mesh.uvs(set)), set);
    return coarse;
}

} // namespace engine
