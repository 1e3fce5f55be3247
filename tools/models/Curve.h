#pragma once
#include <glm/glm.hpp>
#include <vector>

namespace models {

/// A function of one length, drawn by points. Straight between the points, rounded at them; its curvature never jumps,
/// so that surfaces made from it reflect without kinks.
class Curve {
public:
    Curve() = default;
    /// `points` (position, value) in ascending order, metres; `softness` is the half length of the rounding at a point.
    Curve(const std::vector<glm::vec2>& points, float softness);

    float operator()(float position) const;
    float Slope(float position) const;

private:
    float m_Start = 0;
    std::vector<float> m_Samples = std::vector<float>(4, 0.f);   // one a centimetre
};

} // namespace models
