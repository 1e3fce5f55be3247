#include "tools/models/Quadric.h"

namespace models {

void Quadric::Add(glm::dvec3 normal, double offset, double weight) {
    m_Square += weight * glm::outerProduct(normal, normal);
    m_Linear += weight * offset * normal;
    m_Constant += weight * offset * offset;
}

void Quadric::Add(const Quadric& other) {
    m_Square += other.m_Square;
    m_Linear += other.m_Linear;
    m_Constant += other.m_Constant;
}

double Quadric::At(glm::dvec3 point) const { return glm::dot(point, m_Square * point) + 2 * glm::dot(m_Linear, point) + m_Constant; }

} // namespace models
