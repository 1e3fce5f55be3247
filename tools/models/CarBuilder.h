#pragma once

#include "tools/models/CarDescription.h"
#include "tools/models/Model.h"
#include "tools/models/Quality.h"

namespace models {

/// The whole car in about 38,000 triangles (Show) or 11,000 (Race).
Model BuildCar(const CarDescription& car, Quality quality);

}
