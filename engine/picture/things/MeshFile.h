#pragma once
#include "engine/picture/things/Mesh.h"
#include <span>

namespace engine {

/// A large mesh of many sections as a small file that is shown as it is, without normals. Each section has corners of its own.
/// Places come out in steps of a thousandth of a unit, the same in all sections, so that neighbours leave no gap.
struct MeshFile {
    struct Corner {
        Vector3 place{0};
        Colour8 colour, light;
        Vector2 uv{0};
        bool operator==(const Corner&) const = default;
    };
    struct Section {
        std::vector<Corner> corners;
        std::vector<uint32_t> triangles;                      // three corners of this section each
    };
    std::vector<Section> sections;

    std::string Write() const;
    /// Throws `std::runtime_error` for what is no such file.
    static Ref<Mesh> Read(std::string_view bytes);
};

} // namespace engine
