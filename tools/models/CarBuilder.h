#pragma once
#include "tools/models/CarDescription.h"
#include "tools/models/Mesh.h"
#include "tools/models/Model.h"
#include "tools/models/Quality.h"

namespace models {

/// Makes a car in any quality. The body, which takes longest, is shaped once.
class CarBuilder {
public:
    explicit CarBuilder(const CarDescription& car);

    /// The whole car in about 40,000 triangles (Show) or 11,000 (Race).
    Model Build(Quality quality) const;

private:
    Mesh Body(Quality quality) const;
    /// A pair of wheels and the calipers beside them; `axleName` is F or R.
    std::vector<Node> Wheels(const AxleDescription& axle, char axleName, Quality quality) const;

    const CarDescription& m_Car;
    Mesh m_HalfBody;                                          // the left half in the better quality
    float m_Share;                                            // of a whole body's triangles
};

Model BuildCar(const CarDescription& car, Quality quality);

} // namespace models
