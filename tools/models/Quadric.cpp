#include "tools/models/Quadric.h"

namespace models {

void Quadric::AddPlane(glm::dvec3 normal, double offset, double weight) {
    m_Square += weight * glm::outerProduct(normal, normal);
    m_Linear += weight * offset * normal;
    m_Constant += weight * offset * offset;
}

void Quadric::AddNormals(const std::array<glm::dvec3, 3>& places, const std::array<glm::dvec3, 3>& normals, double weight) {
    constexpr double flattest = 2e-7;                         // twice the area of a sliver, whose slopes would be noise
    const glm::dvec3 a = places[1] - places[0], b = places[2] - places[0], up = glm::cross(a, b);
    const double size2 = glm::dot(up, up);
    if (size2 < flattest * flattest) return;
    const glm::dvec3 alongA = glm::cross(b, up) / size2, alongB = glm::cross(up, a) / size2;
    for (int i = 0; i < 3; ++i) {
        const glm::dvec3 slope = alongA * (normals[1][i] - normals[0][i]) + alongB * (normals[2][i] - normals[0][i]);
        const double start = normals[0][i] - glm::dot(slope, places[0]);
        AddPlane(slope, start, weight);
        m_Slopes[i] += weight * slope;
        m_Normal[i] += weight * start;
    }
    m_Weight += weight;
}

void Quadric::Add(const Quadric& other) {
    m_Square += other.m_Square;
    m_Linear += other.m_Linear;
    m_Constant += other.m_Constant;
    m_Slopes += other.m_Slopes;
    m_Normal += other.m_Normal;
    m_Weight += other.m_Weight;
}

double Quadric::At(glm::dvec3 place, glm::dvec3 normal) const {
    const double planes = glm::dot(place, m_Square * place) + 2 * glm::dot(m_Linear, place) + m_Constant;
    return planes + m_Weight * glm::dot(normal, normal) - 2 * glm::dot(normal, place * m_Slopes + m_Normal);
}

} // namespace models
