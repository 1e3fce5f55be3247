/*
 * Turns a list of corners into a closed line with rounded corners and tells how far a point is
 * from it. Reading the fields draws the line and its box anew, and Distance works only on these,
 * so an outline needs its corners before it can be asked.
 */
#include "tools/models/Outline.h"
#include <algorithm>
#include <cmath>

namespace models {

void Outline::fields(engine::Fields& f) {
    f("outline", m_Corners)("radius", m_Radius);
    if (!m_Corners.empty()) Draw();
}

void Outline::Draw() {
    constexpr int segments = 6;
    size_t count = m_Corners.size();
    m_Line.clear();
    for (size_t i = 0; i < count; ++i) {
        glm::vec2 at = m_Corners[i];
        // Adding count first keeps the unsigned index from wrapping below zero at corner 0.
        glm::vec2 before = m_Corners[(i + count - 1) % count] - at;
        glm::vec2 after = m_Corners[(i + 1) % count] - at;
        // Half a side at most, so neighbouring roundings cannot overlap. On a side of 0.05 m a
        // radius of 0.04 would take 0.8 of it and is held to 0.025 m.
        glm::vec2 from = at + before * std::min(0.5f, m_Radius / glm::length(before));
        glm::vec2 to = at + after * std::min(0.5f, m_Radius / glm::length(after));
        for (int k = 0; k <= segments; ++k) {
            float t = float(k) / segments;
            // A quadratic curve that starts and ends on the two sides and is pulled towards the
            // corner.
            m_Line.push_back(glm::mix(glm::mix(from, at, t), glm::mix(at, to, t), t));
        }
    }
    m_Low = m_Line[0];
    m_High = m_Line[0];
    for (glm::vec2 point : m_Line) {
        m_Low = glm::min(m_Low, point);
        m_High = glm::max(m_High, point);
    }
}

float Outline::Distance(glm::vec2 point) const {
    constexpr float farAway = 0.1f;                           // from here on the distance to the box does
    glm::vec2 outside = glm::max(glm::max(m_Low - point, point - m_High), glm::vec2(0));
    if (glm::length(outside) > farAway) return glm::length(outside);
    float nearest = 1e9f;
    bool inside = false;
    glm::vec2 previous = m_Line.back();
    for (glm::vec2 corner : m_Line) {
        glm::vec2 edge = previous - corner;
        glm::vec2 to = point - corner;
        float length2 = glm::dot(edge, edge);
        // Two roundings that meet in the middle of a side leave the same point twice, an edge
        // without length.
        float along = length2 > 0 ? std::clamp(glm::dot(to, edge) / length2, 0.f, 1.f) : 0.f;
        glm::vec2 away = to - edge * along;
        nearest = std::min(nearest, glm::dot(away, away));
        bool crosses = (corner.y > point.y) != (previous.y > point.y);
        // Each edge crossed on the way to the right flips the answer. The division is only reached
        // when the edge's ends differ in height.
        if (crosses && point.x < edge.x * to.y / edge.y + corner.x) inside = !inside;
        previous = corner;
    }
    return inside ? -std::sqrt(nearest) : std::sqrt(nearest);
}

} // namespace models
