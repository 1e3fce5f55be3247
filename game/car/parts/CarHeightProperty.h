#pragma once
#include "game/foundation/Game.h"

namespace game {

/// How high a body stands and how far it may lean, for the height levels 0 (lowest), 1, 2 (normal) and 3 (raised).
class CarHeightProperty {
public:
    float GetHeight(float level) const;
    /// Turns about the sideways and the lengthwise axis, and the lift that goes with them. `level` is -1..1 for each axis.
    Vector3 GetRoll(Vector2 level, float height) const;
    CarHeightProperty Clone() const { return *this; }

    void fields(Fields& f);

private:
    float m_RiftupCarHeight = 0, m_NormalCarHeight = 0, m_LowdownCarHeight = 0, m_LowriderCarHeight = 0;
    Vector4 m_RiftupRoll{0}, m_NormalRoll{0}, m_LowdownRoll{0}, m_LowriderRoll{0};      // most turns, then most lifts
};

} // namespace game
