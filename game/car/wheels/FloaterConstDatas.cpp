/*
 * Turns a looping curve into the angle, at this moment, by which a floating cap sways.
 */
#include "game/car/wheels/FloaterConstDatas.h"
#include "engine/core/Clock.h"
#include "engine/values/Numbers.h"

namespace game {

float FloaterConstDatas::FloaterRotate::GetRotation() const {
    const float length = _animation.length();
    // `fmod` keeps the sign, so `Repeat` lifts negative times: length 2 and time -7 give -1, then
    // 1. An empty curve is read at 0.
    return _animation.At(length > 0 ? Repeat(float(std::fmod(Time().now() * _speedMultiply, length)), length) : 0);
}

const FloaterConstDatas::FloaterRotate* FloaterConstDatas::GetAngle(FloaterRotateType type) const {
    switch (type) {
    case FloaterRotateType::CenterGravity: return &m_CenterGravity;
    case FloaterRotateType::BottomGravity: return &m_BottomGravity;
    default: return nullptr;
    }
}

} // namespace game
