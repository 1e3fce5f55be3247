#pragma once
#include "tools/models/BodyShape.h"

namespace models {

/// Where a car has glass. Each function tells a point of the left skin, with its normal, how far it is from a window's edge:
/// metres, negative inside.
class Windows {
public:
    explicit Windows(const CarDescription& car) : m_Car(car), m_Shape(car) {}

    float Front(glm::vec3 p, glm::vec3 normal) const;
    float Rear(glm::vec3 p, glm::vec3 normal) const;
    float Side(glm::vec3 p, glm::vec3 normal) const;
    float Any(glm::vec3 p, glm::vec3 normal) const;

private:
    /// Glass ends above the lower body.
    float OverBody(glm::vec3 p, glm::vec3 normal) const;

    const CarDescription& m_Car;
    BodyShape m_Shape;
};

} // namespace models
