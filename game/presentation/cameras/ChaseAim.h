#pragma once
#include "engine/values/Curve.h"
#include "game/presentation/Forward.h"

namespace game {

/// What the chase camera runs after, below the car's container. It keeps the car at its size as the camera falls behind, looks into
/// a bend before the car turns, and adds what clips write: softly, so that one of them may follow another at any time.
class ChaseAim : public Component {
public:
    static constexpr int order = 50;                          // after the car, before the camera

    /// Set by the race: the middle of the road so many units before the car.
    std::function<Vector3(float ahead)> roadAhead;

    void OnLateUpdate() override;
    void fields(Fields& f) override;

private:
    /// A value on its soft way to another.
    struct Eased {
        float value = 0, speed = 0;
        float Follow(float wanted, float seconds);
    };
    void LookAhead(float unitsPerSecond, float kmPH);

    // By the car's speed in km/h.
    Curve _aheadAtSpeed, _fieldOfViewAtSpeed;                 // units before the car; degrees more than at rest
    Curve _leanAtSpeed;                                       // degrees, in a bend

    // Written by clips.
    float _ahead = 0, _up = 0, _side = 0;                     // units; to the right
    float _turn = 0, _tilt = 0, _lean = 0;                    // degrees: to the right, upwards, of the horizon
    float _fieldOfView = 0;                                   // degrees

    Eased m_Ahead, m_Up, m_Side, m_Turn, m_Tilt, m_Lean, m_FieldOfView, m_BendLean;
};

} // namespace game
