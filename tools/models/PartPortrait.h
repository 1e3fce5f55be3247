#pragma once

#include "tools/models/PartDescription.h"
#include "tools/models/Studio.h"

namespace models {

/// A picture of a part from the shop as a PNG file: only the part, from the side that shows it best, as large as `size` allows.
std::string TakePortrait(const engine::SkyFile& surroundings, const PartDescription& part, glm::ivec2 size);

}
