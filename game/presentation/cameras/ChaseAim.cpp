#include "game/presentation/cameras/ChaseAim.h"
#include "engine/core/Clock.h"
#include "engine/values/Numbers.h"
#include "game/car/body/IAbstractCarManager.h"
#include "game/presentation/cameras/CameraFollowing.h"

namespace game {

float ChaseAim::Eased::Follow(float wanted, float seconds) {
    if (Time().frame() > 0) value = SmoothDamp(value, wanted, speed, seconds, Time().frame());
    return value;
}

void ChaseAim::OnLateUpdate() {
    static constexpr float soft = 0.06f;                      // seconds
    const auto car = GetAbove<IAbstractCarManager>();
    const float kmPH = car ? car->GetCarSpeedKMH() : 0;
    const float ahead = m_Ahead.Follow(_aheadAtSpeed.At(kmPH) + _ahead, soft);
    object().position({m_Side.Follow(_side, 0.2f), m_Up.Follow(_up, soft), ahead});
    if (const auto lens = Get<CameraFieldOfViewController>())
        lens->additionalFieldOfView = m_FieldOfView.Follow(_fieldOfViewAtSpeed.At(kmPH) + _fieldOfView, soft);
    LookAhead(kmPH / 8, kmPH);
}

/// The camera turns half a second late. What it should see by then lies that much farther along the road. For a fast car that may be past
/// the bend: beyond `farthest` the road is taken to go on turning, a little less than it did up to there.
void ChaseAim::LookAhead(float unitsPerSecond, float kmPH) {
    static constexpr float late = 0.5f, sight = 9, farthest = 12;         // seconds, units
    static constexpr float further = 0.8f;                    // share of the turn
    float bend = 0;                                           // degrees from the car's way to the end of the sight
    if (roadAhead) {
        const auto lookFrom = [&](float from) {
            const Vector3 here = roadAhead(from), way = roadAhead(from + 1) - here, sightLine = roadAhead(from + sight) - here;
            bend = SignedAngle(way, sightLine, Up);
            return glm::length(way) > 0.1f ? LookRotation(Normalized(way) + Normalized(sightLine)) : object().worldRotation();
        };
        const float ahead = unitsPerSecond * late;
        const Quaternion here = lookFrom(0), there = lookFrom(std::min(ahead, farthest));
        object().worldRotation(ahead > farthest ? SlerpFree(here, there, 1 + further * (ahead / farthest - 1)) : there);
    } else {
        object().rotation(NoRotation);
    }
    const float lean = -std::clamp(bend / 5, -1.f, 1.f) * _leanAtSpeed.At(kmPH);
    const float roll = m_BendLean.Follow(lean, 0.3f) + m_Lean.Follow(_lean, 0.1f);
    object().rotation(object().rotation() * FromEuler({-m_Tilt.Follow(_tilt, 0.1f), m_Turn.Follow(_turn, 0.1f), roll}));
}

void ChaseAim::fields(Fields& f) {
    Component::fields(f);
    f("_aheadAtSpeed", _aheadAtSpeed)("_fieldOfViewAtSpeed", _fieldOfViewAtSpeed)("_leanAtSpeed", _leanAtSpeed);
    f("_ahead", _ahead)("_up", _up)("_side", _side)("_turn", _turn)("_tilt", _tilt)("_lean", _lean)("_fieldOfView", _fieldOfView);
}

} // namespace game
