#pragma once
#include "tools/models/CarDescription.h"
#include "tools/models/Solid.h"

namespace models {

/// The closed outer skin before anything is cut into it. Like a clay model it is made of few large, calm surfaces
/// (side, top, nose, tail, roof, side windows) that meet in roundings.
class BodyShape {
public:
    explicit BodyShape(const CarDescription& car);

    /// All distances in metres, negative inside.
    float Distance(glm::vec3 p) const;
    float LowerBody(glm::vec3 p) const;
    float Cabin(glm::vec3 p) const;
    float RoofSurface(glm::vec3 p) const;
    float CabinSide(glm::vec3 p) const;

    /// Distance to a wheel's opening, seen from the side.
    static float Arch(const AxleDescription& axle, glm::vec3 p);
    /// Distance to a cut's outline, seen from its side; front and rear end at their axles.
    float Flat(const CutDescription& cut, glm::vec3 p) const;

    /// The skin's point that lies at `at` when looked at from a side of the car, and then `depth` metres further in.
    glm::vec3 Find(View view, glm::vec2 at, float depth) const;
    /// The direction in which a view looks.
    static glm::vec3 Direction(View view);

private:
    float Ridges(View view, glm::vec3 p, float across) const;
    float Side(glm::vec3 p) const;
    float Top(glm::vec3 p) const;
    float OwnLowerBody(glm::vec3 p) const;
    /// How much of a part's own shape shows: none where it meets other pieces, so that all parts of a car fit each other.
    float ShareOfChange(glm::vec3 p) const;

    const CarDescription& m_Car;
    std::shared_ptr<const BodyShape> m_Original;
};

} // namespace models
