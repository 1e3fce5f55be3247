#include "engine/values/Random.h"
#include <cmath>

namespace engine {

int Random::Range(int low, int high) {
    if (low == high) return low;
    int64_t span = int64_t(high) - low;
    int64_t steps = int64_t(Bits() % uint64_t(std::abs(span)));
    return int(span > 0 ? low + steps : low - steps);
}

float Random::Range(float low, float high) {
    constexpr uint64_t Last = (1 << 24) - 1;                  // as many steps as a float tells apart
    return std::lerp(low, high, float(Bits() & Last) / float(Last));
}

Vector2 Random::InCircle() {
    while (true) {
        float x = Range(-1.f, 1.f);
        float y = Range(-1.f, 1.f);
        if (x * x + y * y <= 1) return {x, y};
    }
}

Vector3 Random::InSphere() {
    while (true) {
        float x = Range(-1.f, 1.f);
        float y = Range(-1.f, 1.f);
        float z = Range(-1.f, 1.f);
        if (x * x + y * y + z * z <= 1) return {x, y, z};
    }
}

Vector3 Random::OnSphere() {
    while (true) {
        Vector3 point = InSphere();
        if (glm::dot(point, point) > 0.0001f) return Normalized(point);
    }
}

Random& Dice() {
    static Random dice(1);
    return dice;
}

} // namespace engine
