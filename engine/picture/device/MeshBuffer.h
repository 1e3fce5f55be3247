#pragma once
#include "engine/picture/device/GpuName.h"
#include <cstddef>
#include <vector>

namespace engine {

class Mesh;

/// A mesh as the driver keeps it.
class MeshBuffer {
public:
    /// Brings the mesh to the driver if it has changed.
    void Update(const Mesh& mesh);
    void Draw(size_t section) const;

private:
    struct Range {
        size_t first = 0, count = 0;                          // of corners
    };
    GpuName m_Array{GpuName::Kind::VertexArray}, m_Vertices{GpuName::Kind::Buffer}, m_Triangles{GpuName::Kind::Buffer};
    std::vector<Range> m_Sections;
    uint32_t m_Version = 0;                                   // of the mesh that it holds
    bool m_SmallIndices = false;
};

} // namespace engine
