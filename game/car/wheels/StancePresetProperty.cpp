/*
 * Converts between a player's shares and real stance values, and holds the preset of a car that
 * has no other.
 */
#include "game/car/wheels/StancePresetProperty.h"
#include "engine/values/Numbers.h"

namespace game {

// With F from 0.5 to 2, share 0.5 gives 1.25, and `NormalizeF(1.25)` gives 0.5 back.
float StanceRange::LerpF(float share) const { return Lerp(F.x, F.y, share); }
float StanceRange::LerpR(float share) const { return Lerp(R.x, R.y, share); }
float StanceRange::NormalizeF(float value) const { return InverseLerp(F.x, F.y, value); }
float StanceRange::NormalizeR(float value) const { return InverseLerp(R.x, R.y, value); }
bool StanceRange::isPossibleChangeF() const { return !Near(F.x, F.y); }
bool StanceRange::isPossibleChangeR() const { return !Near(R.x, R.y); }

// Built once at the first call; each caller gets the same object, so a change through the pointer
// would reach them all. Take a `Clone` to edit. Ranges not set here keep the values of the class.
const std::shared_ptr<StancePresetProperty>& StancePresetProperty::Default() {
    static const auto shared = [] {
        auto preset = std::make_shared<StancePresetProperty>();
        preset->CamberAngle = {{0, 0.1f}, {0, 0.15f}};
        preset->WheelWidth = {{0.5f, 1.5f}, {0.5f, 1.5f}};
        // Least equals most, so `isPossibleChange` is false for offset and radius.
        preset->WheelOffset = preset->WheelRadius = {Vector2(1), Vector2(1)};
        preset->CarHeight = {{1, 2}, {1, 2}};
        // At 0, `WheelManager::GetCamberAngleOffset` returns 0: camber no longer shifts the wheels
        // sideways.
        preset->camberAngleOffsetChangePower = 0;
        return preset;
    }();
    return shared;
}

// Front and rear of a range are separate entries.
void StancePresetProperty::fields(Fields& f) {
    f("m_CamberAngleF", CamberAngle.F)("m_CamberAngleR", CamberAngle.R)("m_WheelWidthF", WheelWidth.F)("m_WheelWidthR", WheelWidth.R);
    f("m_WheelOffsetF", WheelOffset.F)("m_WheelOffsetR", WheelOffset.R)("m_WheelInchF", WheelInch.F)("m_WheelInchR", WheelInch.R);
    f("m_WheelDepthF", WheelDepth.F)("m_WheelDepthR", WheelDepth.R)("m_WheelRadiusF", WheelRadius.F)("m_WheelRadiusR", WheelRadius.R);
    f("m_WheelBrakeSizeF", WheelBrakeSize.F)("m_WheelBrakeSizeR", WheelBrakeSize.R);
    f("m_TireTensionF", TireTension.F)("m_TireTensionR", TireTension.R)("m_CarHeightF", CarHeight.F)("m_CarHeightR", CarHeight.R);
    f("m_InchTensionCarHeightDifference", inchTensionCarHeightDifference);
    f("m_CamberAngleOffsetChangePower", camberAngleOffsetChangePower)("m_CamberAngleHeightChangePower", camberAngleHeightChangePower);
}

} // namespace game
