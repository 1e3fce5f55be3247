#pragma once
#include <cstdint>

namespace engine {

enum class Easing : uint8_t { Linear, OutQuad, InCubic, OutCubic, OutExpo };

/// `t` and the result run from 0 to 1.
float Ease(Easing easing, float t);

} // namespace engine
