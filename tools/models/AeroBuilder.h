#pragma once
#include "tools/models/BodyShape.h"
#include "tools/models/Quality.h"

namespace models {

/// Makes what guides the air: splitter and skirts, wing, roof spoiler, roof scoop.
class AeroBuilder {
public:
    AeroBuilder(const CarDescription& car, Quality quality) : m_Car(car), m_Quality(quality), m_Shape(car) {}

    Mesh Build() const;

private:
    Mesh Blade(const BladeDescription& blade) const;
    std::vector<glm::vec2> Path(const BladeDescription& blade) const;
    static Mesh EndPlate(const BladeDescription& blade, glm::vec2 at, glm::vec2 along);
    Mesh RoofSpoiler() const;

    const CarDescription& m_Car;
    Quality m_Quality;
    BodyShape m_Shape;
};

} // namespace models
