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

/// Faces within `reach` of the joint between two panels. The joint itself is drawn when the car is: a groove in the sheet metal
/// would fall apart into dots as soon as it is narrower than a pixel.
enum class ShutLine : uint8_t { None, Inside, Outside, InsideLeft, OutsideLeft };   // the last two only on the car's left side
inline constexpr float shutLineReach = 0.02f;

struct Face {
    std::array<uint32_t, 3> corners;
    Piece piece = Piece::Body;
    Material material = Material::Paint;
    bool formed = false;                                      // bent after the surface was made: its normals come from the faces
    VinylRegion region = VinylRegion::ByNormal;
    ShutLine line = ShutLine::None;
};

/// Triangles that share their corners. Metres; x to the left, y up, z forward, the ground at y = 0.
struct Mesh {
    std::vector<glm::vec3> positions;
    std::vector<glm::vec3> normals;
    std::vector<Face> faces;
    std::vector<float> lines;                                 // of the corners: way to the next shut line, as a share of its reach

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
