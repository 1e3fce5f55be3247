#pragma once
#include "engine/core/Fields.h"
#include <glm/glm.hpp>
#include <vector>

namespace models {

/// A closed flat shape with rounded corners, as seen from one side of the car.
class Outline {
public:
    /// `radius` is how far from a corner its rounding begins.
    explicit Outline(float radius = 0.04f) : m_Radius(radius) {}

    /// Distance to the edge in metres, negative inside.
    float Distance(glm::vec2 point) const;
    glm::vec2 low() const { return m_Low; }
    glm::vec2 high() const { return m_High; }

    /// Draws the shape anew: `outline`, its corners in order, metres, and their `radius`.
    void fields(engine::Fields& f);

private:
    void Draw();

    std::vector<glm::vec2> m_Corners;
    float m_Radius;
    std::vector<glm::vec2> m_Line;
    glm::vec2 m_Low{};
    glm::vec2 m_High{};
};

} // namespace models
