#include "tools/models/Surfaces.h"
#include <unordered_map>

namespace models {

namespace {

class SurfaceWriter {
public:
    explicit SurfaceWriter(const Mesh& mesh) : m_Mesh(mesh) {}

    void Add(const Face& face, VinylPart part) {
        const bool hasLine = face.line != ShutLine::None && !m_Mesh.lines.empty();
        for (uint32_t corner : face.corners) m_Surface.indices.push_back(IndexOf(corner, part, hasLine));
    }
    Surface Take(Material material) {
        m_Surface.material = material;
        return std::move(m_Surface);
    }
    bool empty() const { return m_Surface.indices.empty(); }

private:
    uint32_t IndexOf(uint32_t corner, VinylPart part, bool hasLine) {
        const uint64_t key = uint64_t(corner) << 8 | uint64_t(part) << 1 | uint64_t(hasLine);
        auto [entry, isNew] = m_Known.try_emplace(key, uint32_t(m_Surface.positions.size()));
        if (isNew) {
            m_Surface.positions.push_back(m_Mesh.positions[corner]);
            m_Surface.normals.push_back(m_Mesh.normals[corner]);
            m_Surface.coordinates.push_back(VinylPlace(part, m_Mesh.positions[corner]));
            if (!m_Mesh.lines.empty()) m_Surface.lines.push_back(hasLine ? m_Mesh.lines[corner] : 1);
        }
        return entry->second;
    }

    const Mesh& m_Mesh;
    Surface m_Surface;
    std::unordered_map<uint64_t, uint32_t> m_Known;
};

} // namespace

std::vector<Surface> SurfacesOf(const Mesh& mesh, Piece piece, const VinylRule& partOf) {
    constexpr auto materials = size_t(Material::Count);
    std::vector<SurfaceWriter> writers(materials, SurfaceWriter(mesh));
    for (const Face& face : mesh.faces)
        if (face.piece == piece) writers[size_t(face.material)].Add(face, partOf(mesh, face));
    std::vector<Surface> surfaces;
    for (size_t material = 0; material < materials; ++material)
        if (!writers[material].empty()) surfaces.push_back(writers[material].Take(Material(material)));
    return surfaces;
}

Surface PlateSurface() {
    constexpr float x = 0.165f;
    constexpr float y = 0.0825f;
    const glm::vec3 ahead(0, 0, 1);
    Surface plate{Material::Plate};
    plate.positions = {{-x, -y, 0}, {x, -y, 0}, {x, y, 0}, {-x, y, 0}};
    plate.normals = {ahead, ahead, ahead, ahead};
    plate.coordinates = {{0, 1}, {1, 1}, {1, 0}, {0, 0}};
    plate.indices = {0, 1, 2, 0, 2, 3};
    return plate;
}

} // namespace models
