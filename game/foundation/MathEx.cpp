#include "game/foundation/MathEx.h"
#include "engine/values/Numbers.h"
#include <cmath>

namespace game::MathEx {

int Loop(int value, int min, int max) {
    if (max <= min) return min;
    const int length = max - min;
    const int beyond = (value - min) % length;
    return min + (beyond < 0 ? beyond + length : beyond);
}

int To5DigitInt(float value) { return engine::Round(value * 10000); }
float To01DigitFloat(int value) { return float(value) * 0.0001f; }

float RoundToFloatDigit(float value, int digit) {
    const float scale = std::pow(10.f, float(digit));
    return std::nearbyint(value * scale) / scale;
}

} // namespace game::MathEx
