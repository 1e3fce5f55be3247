#pragma once
#include "engine/core/Fields.h"
#include <glm/glm.hpp>
#include <vector>

namespace models {

/// A function of one length, drawn by points. Straight between the points, rounded at them; its curvature never jumps,
/// so that surfaces made from it reflect without kinks.
class Curve {
public:
    /// `softness` is the half length of the rounding at a point.
    explicit Curve(float softness = 0.25f) : m_Soft(softness) {}

    float operator()(float position) const;
    float Slope(float position) const;

    /// Draws the curve anew: `points` (position, value) in ascending order, metres, and its softness.
    void fields(engine::Fields& f);

private:
    void Draw();

    std::vector<glm::vec2> m_Points;
    float m_Soft;
    float m_Start = 0;
    std::vector<float> m_Samples = std::vector<float>(4, 0.f);   // one a centimetre
};

} // namespace models
