#pragma once
#include "tools/courses/Spot.h"
#include <functional>
#include <map>
#include <string>

namespace courses {

using Maker = std::function<void(const Spot&, Dice&)>;
using Makers = std::map<std::string, Maker>;

/// Everything that can stand beside or above a road, by the names that descriptions use.
namespace Landmarks {

bool Knows(const std::string& kind);
void Build(const std::string& kind, const Spot&, Dice);

// By theme.
const Makers& Gates();                                        // above the road
const Makers& Wayside();                                      // small things at its edge
const Makers& Houses();
const Makers& Works();                                        // harbour, factories, railway
const Makers& Sights();                                       // large things that are seen from afar

}

// What things are made of.
inline const vec3 steel(0.34f, 0.35f, 0.38f), darkSteel(0.10f, 0.10f, 0.11f), concrete(0.30f, 0.29f, 0.27f), stone(0.20f, 0.195f, 0.185f),
    wood(0.13f, 0.075f, 0.04f), vermilion(0.62f, 0.06f, 0.03f), black(0.03f), white(0.6f);
// What lights are like.
inline const vec3 warm(1, 0.62f, 0.28f), cold(0.75f, 0.87f, 1), sodium(1, 0.5f, 0.15f), redLight(1, 0.06f, 0.04f);

} // namespace courses
