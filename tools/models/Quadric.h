#pragma once
#include <array>
#include <glm/glm.hpp>

namespace models {

/// How far a corner with its normal lies from all faces that it stands for: from their planes, and from the normals that they
/// show at its place. Both are squared and weighted.
class Quadric {
public:
    /// The plane of all p with dot(normal, p) + offset = 0.
    void AddPlane(glm::dvec3 normal, double offset, double weight);
    /// Normals that run evenly over a face.
    void AddNormals(const std::array<glm::dvec3, 3>& places, const std::array<glm::dvec3, 3>& normals, double weight);
    void Add(const Quadric& other);
    double At(glm::dvec3 place, glm::dvec3 normal) const;

private:
    glm::dmat3 m_Square{0};
    glm::dvec3 m_Linear{0};
    double m_Constant = 0;
    glm::dmat3 m_Slopes{0};                                   // of the normals' x, y and z, a column each
    glm::dvec3 m_Normal{0};
    double m_Weight = 0;
};

} // namespace models
