/*
 * Bends a progress, clamped to 0..1, along the chosen curve.
 */
#include "engine/values/Easing.h"
#include "engine/values/Numbers.h"
#include <cmath>

namespace engine {

float Ease(Easing easing, float t) {
    t = Clamp01(t);
    float rest = 1 - t;
    switch (easing) {
    case Easing::Linear: return t;
    case Easing::OutQuad: return 1 - rest * rest;
    case Easing::InCubic: return t * t * t;
    case Easing::OutCubic: return 1 - rest * rest * rest;
    // At 1 the formula would stop near 0.999, so the end is set exactly.
    case Easing::OutExpo: return t < 1 ? 1 - std::exp2(-10 * t) : 1;
    }
    return t;
}

} // namespace engine
