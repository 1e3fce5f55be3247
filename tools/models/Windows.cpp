/*
 * Tells where glass lies on the body by signed distances. Front, rear and side each combine a
 * limit from the cabin, the window's own limits and the strip above the lower body by a smoothed
 * maximum, which is negative only inside them all; the minimum in `Any` then joins the windows.
 */
#include "tools/models/Windows.h"
#include <algorithm>

namespace models {

static constexpr float screenCorner = 0.04f;
static constexpr float sideCorner = 0.02f;

float Windows::OverBody(glm::vec3 p, glm::vec3 normal) const {
    constexpr float seal = 0.02f;
    return seal - DistanceAlong([this](glm::vec3 at) { return m_Shape.LowerBody(at); }, p, normal);
}

float Windows::Front(glm::vec3 p, glm::vec3 normal) const {
    // The upper edge curves back towards the sides: with a bow of 0.1, at x = 0.5 it lies 0.025 m
    // further back than at x = 0.
    float z = p.z + m_Car.screenBow * p.x * p.x;
    float between = SmoothMax(m_Shape.CabinSide(p) + m_Car.pillar, m_Car.screenTop - z, screenCorner);
    return SmoothMax(between, OverBody(p, normal), screenCorner);
}

float Windows::Rear(glm::vec3 p, glm::vec3 normal) const {
    float z = p.z - m_Car.screenBow * p.x * p.x;
    float ends = std::max(z - m_Car.rearTop, m_Car.rearEnd - z);
    return SmoothMax(SmoothMax(m_Shape.CabinSide(p) + m_Car.pillar, ends, screenCorner), OverBody(p, normal), screenCorner);
}

float Windows::Side(glm::vec3 p, glm::vec3 normal) const {
    float below = m_Shape.RoofSurface(p) + m_Car.pillar * 0.7f;
    float between = SmoothMax(below, m_Car.sideWindow.Distance({p.z, p.y}), sideCorner);
    return SmoothMax(between, OverBody(p, normal), sideCorner);
}

float Windows::Any(glm::vec3 p, glm::vec3 normal) const { return std::min({Front(p, normal), Rear(p, normal), Side(p, normal)}); }

} // namespace models
