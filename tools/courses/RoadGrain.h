#pragma once
#include <string>

namespace courses {

/// A picture of what all roads share: grain (red) and puddles (green). It repeats.
std::string MakeRoadGrain();

} // namespace courses
