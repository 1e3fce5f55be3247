#pragma once
#include "tools/models/Mesh.h"

namespace props {

/// A slice with bevelled edges: an outline in (z, y), seen from the side, as wide as told. It bulges everywhere.
struct Block {
    std::vector<glm::vec2> outline;
    float width = 1, bevel = 0.02f, round = 0;                // `round`: how far from a corner of the outline its rounding begins
    float narrow = 0;                                         // metres that it is narrower at its top
};
models::Mesh MakeBlock(const Block&);

} // namespace props
