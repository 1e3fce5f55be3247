/*
 * Blends heights and leaning limits between neighbouring levels, so that 2.5 lies halfway between
 * normal and raised.
 */
#include "game/car/parts/CarHeightProperty.h"
#include "engine/values/Numbers.h"

namespace game {

float CarHeightProperty::GetHeight(float level) const {
    if (level < 1) return Lerp(m_LowriderCarHeight, m_LowdownCarHeight, level);
    if (level < 2) return Lerp(m_LowdownCarHeight, m_NormalCarHeight, level - 1);
    return Lerp(m_NormalCarHeight, m_RiftupCarHeight, level - 2);
}

Vector3 CarHeightProperty::GetRoll(Vector2 level, float height) const {
    Vector4 most = Lerp(m_NormalRoll, m_RiftupRoll, height - 2);
    if (height >= 0 && height < 1) most = Lerp(m_LowriderRoll, m_LowdownRoll, height);
    else if (height >= 1 && height < 2) most = Lerp(m_LowdownRoll, m_NormalRoll, height - 1);

    const Vector2 turn = level * Vector2(most);
    const auto lift = [](float highest, float share) { return std::max(0.f, highest * share); };
    // Each lift grows with the share of its turn, and the larger of the two wins rather than their
    // sum. At level (0.5, 1) with limits 4, 6, 0.1 and 0.04 the turns are 2 and 6, the lifts 0.05
    // and 0.04, and the result lifts by 0.05.
    return {turn, std::max(lift(most.z, InverseLerp(0, most.x, std::abs(turn.x))), lift(most.w, InverseLerp(0, most.y, std::abs(turn.y))))};
}

void CarHeightProperty::fields(Fields& f) {
    f("m_RiftupCarHeight", m_RiftupCarHeight)("m_NormalCarHeight", m_NormalCarHeight)("m_LowdownCarHeight", m_LowdownCarHeight);
    f("m_LowriderCarHeight", m_LowriderCarHeight)("m_RiftupRoll", m_RiftupRoll)("m_NormalRoll", m_NormalRoll);
    f("m_LowdownRoll", m_LowdownRoll)("m_LowriderRoll", m_LowriderRoll);
}

} // namespace game
