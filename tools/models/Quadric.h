#pragma once
#include <glm/glm.hpp>

namespace models {

/// Sum of squared distances to planes, each with its weight.
class Quadric {
public:
    /// The plane of all p with dot(normal, p) + offset = 0.
    void Add(glm::dvec3 normal, double offset, double weight);
    void Add(const Quadric& other);
    double At(glm::dvec3 point) const;

private:
    glm::dmat3 m_Square{0};
    glm::dvec3 m_Linear{0};
    double m_Constant = 0;
};

} // namespace models
