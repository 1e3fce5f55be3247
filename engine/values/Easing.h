#pragma once
#include <cstdint>

namespace engine {

enum class Easing : uint8_t { Linear, InQuad, OutQuad, InOutQuad, InCubic, OutCubic, InOutCubic, OutBack, OutExpo };

/// `t` and the result run from 0 to 1; OutBack swings beyond.
float Ease(Easing easing, float t);

} // namespace engine
