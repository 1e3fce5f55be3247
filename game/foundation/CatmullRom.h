#pragma once
#include "engine/values/Vectors.h"

namespace game::CatmullRom {

/// A smooth way from `p1` (t = 0) to `p2` (t = 1) that comes from `p0` and leads on to `p3`. `t` is not clamped.
float Interpolate(float p0, float p1, float p2, float p3, float t);
engine::Vector3 Interpolate(engine::Vector3 p0, engine::Vector3 p1, engine::Vector3 p2, engine::Vector3 p3, float t);

} // namespace game::CatmullRom
