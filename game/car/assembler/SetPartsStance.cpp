/*
 * Sets how the car stands: height, wheel geometry and the width of its shadow. A stance preset
 * holds ranges and the axles in Res hold the settings within them; the apply methods only record
 * these, and WheelBoxSetup_Generate turns them into real values. The preset travels through the
 * wheel manager, so StanceSetup_Generate has to run first whenever the preset has changed.
 */
#include "game/car/assembler/SetPartsSteps.h"
#include "game/car/body/BodyManager.h"
#include "game/car/body/CarManager.h"
#include "game/car/parts/BodyKitPropety.h"
#include "game/car/wheels/WheelManager.h"
#include "game/gamedata/AssetListManager.h"
#include "game/gamedata/exterior/ExteriorUtility.h"

// How the car stands.
namespace game {

using Own = Status::PartsResources;

FrameTask SetParts::StanceApplyData(std::string id) {
    // Set before anything else, so a default or none id, or one whose asset is not found, leaves
    // the standard stance in place.
    Res.stanceProperty = StancePresetProperty::Default();
    if (!ExteriorUtility::IsDefaultOrNone(id)) {
        const auto requiest = AssetListManager::stancePresetData->GetDataAsync(id);
        co_await Finished(requiest);
        if (requiest->asset()) Res.stanceProperty = requiest->asset()->stancePreset;
    }
    // Stored even when no asset was found, so the choice itself is not lost.
    Res.customizeState->stance = id;
}

// The live value has the default filled in, while the stored integer is made from the raw value,
// so a default is still known as one later.
void SetParts::ApplySetting(float value, BodyPosition position, float defaultValue, OfAxles<int> stored, float Axle::* live) {
    EachAxle(position, [&](Axle& axle, size_t index) {
        axle.*live = ExteriorUtility::IsDefault(value) ? defaultValue : value;
        (*Res.customizeState).*stored[index] = ExteriorUtility::Convert5Digit(value);
    });
}

void SetParts::CarHeightApplyData(float value, BodyPosition position) {
    ApplySetting(value, position, defaults().CarHeight, {&Look::carHeight_F, &Look::carHeight_R}, &Axle::CarHeight);
}
void SetParts::TireWidthApplyData(float value, BodyPosition position) {
    ApplySetting(value, position, defaults().WheelWidth, {&Look::wheel_Width_F, &Look::wheel_Width_R}, &Axle::WheelWidth);
}
// Camber, offset, radius and tyre tension have one default for all cars; height, width, depth,
// inch and brake size take theirs from the car.
void SetParts::CamberAngleApplyData(float value, BodyPosition position) {
    ApplySetting(value, position, Own::CamberAngle, {&Look::wheel_CamberAngle_F, &Look::wheel_CamberAngle_R}, &Axle::CamberAngle);
}
void SetParts::TireOffsetApplyData(float value, BodyPosition position) {
    ApplySetting(value, position, Own::WheelOffset, {&Look::wheel_Offset_F, &Look::wheel_Offset_R}, &Axle::Offset);
}
void SetParts::WheelDepthApplyData(float value, BodyPosition position) {
    ApplySetting(value, position, defaults().WheelDepth, {&Look::wheel_Depth_F, &Look::wheel_Depth_R}, &Axle::WheelDepth);
}
void SetParts::WheelInchApplyData(float value, BodyPosition position) {
    ApplySetting(value, position, defaults().WheelInch, {&Look::wheel_Inch_F, &Look::wheel_Inch_R}, &Axle::WheelInch);
}
void SetParts::WheelRadiusApplyData(float value, BodyPosition position) {
    ApplySetting(value, position, Own::WheelRadius, {&Look::wheel_Radius_F, &Look::wheel_Radius_R}, &Axle::WheelRadius);
}
void SetParts::BrakeSizeApplyData(float value, BodyPosition position) {
    ApplySetting(value, position, defaults().BrakeSize, {&Look::brake_Size_F, &Look::brake_Size_R}, &Axle::BrakeSize);
}
void SetParts::TireTensionApplyData(float value, BodyPosition position) {
    ApplySetting(value, position, Own::TireTension, {&Look::tire_Tension_F, &Look::tire_Tension_R}, &Axle::TireTension);
}

// Hands the preset to the wheel manager, where WheelBoxSetup_Generate reads it back.
void SetParts::StanceSetup_Generate() {
    if (GenObj.wheelManager) GenObj.wheelManager->stanceProperty(Res.stanceProperty);
}

void SetParts::WheelBoxSetup_Generate() {
    // All three managers are needed, and without one of them nothing is changed, so the car is
    // never left half set.
    if (!GenObj.carManager || !GenObj.wheelManager || !GenObj.bodyManager) return;
    WheelManager& wheels = *GenObj.wheelManager;
    const auto held = wheels.stanceProperty();
    // The preset comes from the wheel manager and not from Res; a stance that was applied but not
    // yet handed over has no effect here.
    const StancePresetProperty& preset = held ? *held : *StancePresetProperty::Default();
    const Axle &front = Res.FTire, &rear = Res.RTire;
    // Axle settings are not passed on directly: the preset's range converts them, with LerpF for
    // the front and LerpR for the rear. The same setting can thus give another width under another
    // preset.
    const auto set = [&](void (WheelManager::*apply)(float, float), const StanceRange& range, float Axle::* share) {
        (wheels.*apply)(range.LerpF(front.*share), range.LerpR(rear.*share));
    };
    set(&WheelManager::SetWidth, preset.WheelWidth, &Axle::WheelWidth);
    set(&WheelManager::SetCamberAngle, preset.CamberAngle, &Axle::CamberAngle);
    set(&WheelManager::SetOffset, preset.WheelOffset, &Axle::Offset);
    set(&WheelManager::SetDepth, preset.WheelDepth, &Axle::WheelDepth);
    set(&WheelManager::SetInch, preset.WheelInch, &Axle::WheelInch);
    set(&WheelManager::SetRadius, preset.WheelRadius, &Axle::WheelRadius);
    set(&WheelManager::SetBrakeSize, preset.WheelBrakeSize, &Axle::BrakeSize);
    set(&WheelManager::SetTireTension, preset.TireTension, &Axle::TireTension);

    // The shadow grows with wheels that stand out.
    const auto standsOut = [&](float offset, float camber) {
        // An offset of 1 adds nothing. At 1.5, with both camber terms at zero, the result is 0.5 *
        // 0.3 = 0.15.
        return (offset - 1) * 0.3f + wheels.GetCamberAngleOffset(camber) - wheels.GetRealCamberAngle(camber) * 0.001f;
    };
    // The axle that stands out more decides, and 0 is the floor: -0.05 in front and 0.15 at the
    // rear give 0.15, two negative values give 0.
    if (const auto& bodyKit = GenObj.bodyManager->bodyKitPropety())
        bodyKit->SetShadowWidth(
            std::max({standsOut(preset.WheelOffset.LerpF(front.Offset), preset.CamberAngle.LerpF(front.CamberAngle)),
                      standsOut(preset.WheelOffset.LerpR(rear.Offset), preset.CamberAngle.LerpR(rear.CamberAngle)), 0.f}));

    // The update is forced last, once wheels and height have their new values.
    GenObj.carManager->SetCarHeight(preset.CarHeight.LerpF(front.CarHeight), preset.CarHeight.LerpR(rear.CarHeight));
    GenObj.carManager->ForceUpdate();
}

// Preset first, then the geometry that reads it, then the rim decals, which are fitted after the
// wheel width is set.
void SetParts::StanceSetup() {
    Run({&SetParts::StanceSetup_Generate, &SetParts::WheelBoxSetup_Generate, {&SetParts::SetRimDecalSize, BodyPosition::All}});
}

// For a changed setting under the same stance: the preset that the wheel manager already holds
// stays in use.
void SetParts::WheelWidthSetup() { Run({&SetParts::WheelBoxSetup_Generate, {&SetParts::SetRimDecalSize, BodyPosition::All}}); }

} // namespace game
