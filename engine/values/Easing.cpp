#include "engine/values/Easing.h"
#include "engine/values/Numbers.h"
#include <cmath>

namespace engine {

float Ease(Easing easing, float t) {
    t = Clamp01(t);
    float rest = 1 - t;
    switch (easing) {
    case Easing::Linear: return t;
    case Easing::InQuad: return t * t;
    case Easing::OutQuad: return 1 - rest * rest;
    case Easing::InOutQuad: return t < 0.5f ? 2 * t * t : 1 - 2 * rest * rest;
    case Easing::InCubic: return t * t * t;
    case Easing::OutCubic: return 1 - rest * rest * rest;
    case Easing::InOutCubic: return t < 0.5f ? 4 * t * t * t : 1 - 4 * rest * rest * rest;
    case Easing::OutBack: return 1 - rest * rest * (2.70158f * rest - 1.70158f);      // swings a tenth too far
    case Easing::OutExpo: return t < 1 ? 1 - std::exp2(-10 * t) : 1;
    }
    return t;
}

} // namespace engine
