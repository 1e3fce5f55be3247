#pragma once
#include "tools/models/BodyShape.h"
#include "tools/models/Quality.h"

namespace models {

/// Makes what is screwed onto the body: lights, slats, mirrors, pipes.
class FittingBuilder {
public:
    FittingBuilder(const CarDescription& car, Quality quality) : m_Car(car), m_Quality(quality), m_Shape(car) {}

    Mesh Build() const;

private:
    Mesh Strip(const StripDescription& strip) const;
    Mesh Slats(const CutDescription& cut) const;
    Mesh Lens(const LensDescription& lens) const;
    Mesh Mirror() const;
    Mesh Exhaust(glm::vec3 pipe) const;

    const CarDescription& m_Car;
    Quality m_Quality;
    BodyShape m_Shape;
};

} // namespace models
