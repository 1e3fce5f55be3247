#include "game/foundation/CatmullRom.h"

namespace game::CatmullRom {

template <class T> static T Hermite(T p0, T p1, T p2, T p3, float t) {
    const T leave = (p2 - p0) * 0.5f, arrive = (p3 - p1) * 0.5f;
    const float t2 = t * t, t3 = t2 * t;
    return p1 * (2 * t3 - 3 * t2 + 1) + leave * (t3 - 2 * t2 + t) + p2 * (3 * t2 - 2 * t3) + arrive * (t3 - t2);
}

float Interpolate(float p0, float p1, float p2, float p3, float t) { return Hermite(p0, p1, p2, p3, t); }
engine::Vector3 Interpolate(engine::Vector3 p0, engine::Vector3 p1, engine::Vector3 p2, engine::Vector3 p3, float t) {
    return Hermite(p0, p1, p2, p3, t);
}

} // namespace game::CatmullRom
