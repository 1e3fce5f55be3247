#include "engine/values/Numbers.h"
#include <algorithm>
#include <cmath>
#include <glm/gtc/noise.hpp>
#include <limits>

namespace engine {

/// Out of range gives the nearest number there is; what is not a number gives 0.
static int ToWhole(float value) {
    if (std::isnan(value)) return 0;
    return int(std::clamp(double(value), double(std::numeric_limits<int>::min()), double(std::numeric_limits<int>::max())));
}

int Round(float value) { return ToWhole(std::nearbyint(value)); }

int Floor(float value) { return ToWhole(std::floor(value)); }

int Ceil(float value) { return ToWhole(std::ceil(value)); }

bool Near(float a, float b) {
    float larger = std::max(std::abs(a), std::abs(b));
    return std::abs(a - b) < std::max(0.000001f * larger, 8 * std::numeric_limits<float>::denorm_min());
}

float Clamp01(float value) {
    if (!(value > 0)) return 0;                               // also for what is not a number
    return std::min(value, 1.f);
}

float Lerp(float a, float b, float t) { return LerpFree(a, b, Clamp01(t)); }

float LerpFree(float a, float b, float t) { return a + (b - a) * t; }

float InverseLerp(float a, float b, float value) { return a == b ? 0 : Clamp01((value - a) / (b - a)); }

float SmoothStep(float a, float b, float t) {
    t = Clamp01(t);
    return LerpFree(a, b, t * t * (3 - 2 * t));
}

float MoveTowards(float from, float to, float most) {
    if (std::abs(to - from) <= most) return to;
    return from + Sign(to - from) * most;
}

float DeltaAngle(float from, float to) {
    float way = Repeat(to - from, 360);
    return way > 180 ? way - 360 : way;
}

float SmoothDamp(float from, float target, float& speed, float seconds, float frame, float mostSpeed) {
    if (frame <= 0) return from;                              // while time stands still, the speed is kept
    seconds = std::max(seconds, 0.0001f);
    float stiffness = 2 / seconds;
    float x = stiffness * frame;
    float decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);      // e^-x, alike on every machine
    float farthest = mostSpeed * seconds;
    float gap = std::clamp(from - target, -farthest, farthest);
    float push = (speed + stiffness * gap) * frame;
    float next = from - gap + (gap + push) * decay;
    speed = (speed - stiffness * push) * decay;
    bool overshot = target > from ? next > target : target < from && next < target;
    if (!overshot) return next;
    speed = 0;
    return target;
}

float Repeat(float value, float length) {
    if (length == 0) return 0;
    return std::clamp(value - std::floor(value / length) * length, 0.f, length);
}

float PingPong(float value, float length) { return length - std::abs(Repeat(value, length * 2) - length); }

float Sign(float value) { return value < 0 ? -1 : 1; }

float Noise(float x, float y) { return 0.5f + 0.5f * glm::perlin(glm::vec2(x, y)); }

} // namespace engine
