#pragma once
#include "tools/models/Pieces.h"
#include <array>
#include <cstdint>
#include <functional>
#include <glm/glm.hpp>
#include <vector>

namespace models {

/// Part of the vinyl's picture that covers a face; see VinylLayout.h.
enum class VinylRegion : uint8_t { ByNormal, Side, Top, Front, Rear };

struct Face {
    std::array<uint32_t, 3> corners;
    Piece piece = Piece::Body;
    Material material = Material::Paint;
    bool formed = false;   // bent after the surface was made: its normals come from the faces
    VinylRegion region = VinylRegion::ByNormal;
};

/// Triangles that share their corners. Metres; x to the left, y up, z forward, the ground at y = 0.
struct Mesh {
    std::vector<glm::vec3> positions;
    std::vector<glm::vec3> normals;
    std::vector<Face> faces;

    void Append(const Mesh& other);
    void Tag(Piece piece, Material material);
    /// Removes faces, and the corners that no face uses any more.
    void Remove(const std::function<bool(const Face&)>& unwanted);
    glm::vec3 Centre(const Face& face) const;
    /// Not of length 1 but twice the face's area.
    glm::vec3 FlatNormal(const Face& face) const;
    /// A copy on the other side of the plane x = 0.
    Mesh Mirrored() const;
    void Transform(const glm::mat4& rigid);
    /// Normals from the faces, for what was bent or built face by face. Edges sharper than `angle` degrees stay sharp.
    void Smooth(float angle);
};

} // namespace models
