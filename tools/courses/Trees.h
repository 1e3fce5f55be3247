#pragma once
#include "tools/courses/Scenery.h"
#include <string>

namespace courses {

/// How a kind of tree grows.
struct TreeKind {
    using Grow = void (*)(Solid&, vec3 foot, float height, bool isFine, Dice&);
    Grow grow;                                                // `isFine`: as it looks from near
    float low, high;                                          // units
    float share = 1;                                          // of the places where a closed forest has one
    float crown = 0.2f;                                       // its half width by the tree's height
    float spacing = 0;                                        // units between planted ones in a row; 0: they grow anywhere
};
/// None for an unknown name.
const TreeKind* FindTree(const std::string& name);

} // namespace courses
