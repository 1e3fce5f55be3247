#pragma once
#include "tools/models/BodyShape.h"
#include "tools/models/Quality.h"

namespace models {

/// Makes what is seen through the windows: lining, seats, dashboard and steering wheel.
class InteriorBuilder {
public:
    InteriorBuilder(const CarDescription& car, Quality quality) : m_Car(car), m_Quality(quality), m_Shape(car) {}

    Mesh Build() const;

private:
    /// The inner side of doors, pillars and roof, with a floor and a shelf behind the seats.
    Mesh Lining() const;
    Mesh Furniture() const;
    Mesh SteeringWheel() const;

    const CarDescription& m_Car;
    Quality m_Quality;
    BodyShape m_Shape;
};

} // namespace models
