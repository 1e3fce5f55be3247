#pragma once
#include <glm/glm.hpp>
#include <vector>

namespace models {

/// A closed flat shape with rounded corners, as seen from one side of the car.
class Outline {
public:
    Outline() = default;
    /// `corners` in order round the shape, metres; `radius` is how far from a corner its rounding begins.
    Outline(const std::vector<glm::vec2>& corners, float radius);

    /// Distance to the edge in metres, negative inside.
    float Distance(glm::vec2 point) const;
    glm::vec2 low() const { return m_Low; }
    glm::vec2 high() const { return m_High; }

private:
    std::vector<glm::vec2> m_Line;
    glm::vec2 m_Low{};
    glm::vec2 m_High{};
};

} // namespace models
