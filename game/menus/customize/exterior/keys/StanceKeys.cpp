/*
 * Builds the sliders that set how the car stands, with values as shares from 0 to 1. A key without
 * a side leads to a list of the sides that can change; a key with a side leads to a slider. The
 * table ties a branch to its allowed range, stored values, live axle value and setters. Slider
 * positions are scaled by the largest useful share, while undo works with the stored values and
 * skips that scaling.
 */
#include "game/car/wheels/WheelManager.h"
#include "game/foundation/MathEx.h"
#include "game/menus/customize/exterior/keys/KeyFamilies.h"

// How the car stands. All values are shares of what its stance allows.
namespace game::KeyFamilies {

using namespace ExteriorKey;

namespace {

// The same quantity appears twice: chosen points at the whole numbers saved in a look, one per
// axle, while worn points at the float the car's axle has now. The slider reads the float, undo
// reads the whole numbers.
struct StanceKey {
    Key branch;
    StanceRange StancePresetProperty::* range;
    OfAxles<int Look::*> chosen;
    float Axle::* worn;
    void (SetParts::*apply)(float, BodyPosition);
    Setup setup;
};

constexpr StanceKey stanceKeys[] = {
    {Setting_Offset,
     &StancePresetProperty::WheelOffset,
     {&Look::wheel_Offset_F, &Look::wheel_Offset_R},
     &Axle::Offset,
     &SetParts::TireOffsetApplyData,
     &SetParts::WheelOffsetSetup},
    {Setting_WheelWidth,
     &StancePresetProperty::WheelWidth,
     {&Look::wheel_Width_F, &Look::wheel_Width_R},
     &Axle::WheelWidth,
     &SetParts::TireWidthApplyData,
     &SetParts::WheelWidthSetup},
    {Setting_CamberAngle,
     &StancePresetProperty::CamberAngle,
     {&Look::wheel_CamberAngle_F, &Look::wheel_CamberAngle_R},
     &Axle::CamberAngle,
     &SetParts::CamberAngleApplyData,
     &SetParts::WheelCamberAngleSetup},
    {Setting_WheelOuterDimeter,
     &StancePresetProperty::WheelRadius,
     {&Look::wheel_Radius_F, &Look::wheel_Radius_R},
     &Axle::WheelRadius,
     &SetParts::WheelRadiusApplyData,
     &SetParts::WheelRadiusSetup},
    {Setting_WheelInnerDimeter,
     &StancePresetProperty::WheelInch,
     {&Look::wheel_Inch_F, &Look::wheel_Inch_R},
     &Axle::WheelInch,
     &SetParts::WheelInchApplyData,
     &SetParts::WheelInchSetup},
    {Setting_WheelDepth,
     &StancePresetProperty::WheelDepth,
     {&Look::wheel_Depth_F, &Look::wheel_Depth_R},
     &Axle::WheelDepth,
     &SetParts::WheelDepthApplyData,
     &SetParts::WheelDepthSetup},
    {Setting_BrakeDimeter,
     &StancePresetProperty::WheelBrakeSize,
     {&Look::brake_Size_F, &Look::brake_Size_R},
     &Axle::BrakeSize,
     &SetParts::BrakeSizeApplyData,
     &SetParts::BrakeSizeSetup},
    {Setting_TireTension,
     &StancePresetProperty::TireTension,
     {&Look::tire_Tension_F, &Look::tire_Tension_R},
     &Axle::TireTension,
     &SetParts::TireTensionApplyData,
     &SetParts::TireTensionSetup},
    {Setting_CarHeight,
     &StancePresetProperty::CarHeight,
     {&Look::carHeight_F, &Look::carHeight_R},
     &Axle::CarHeight,
     &SetParts::CarHeightApplyData,
     &SetParts::CarHeightSetup},
};

// The branch must be one of the table's, since the result is dereferenced unchecked.
const StanceKey& StanceOf(Key branch) { return *std::ranges::find(stanceKeys, branch, &StanceKey::branch); }

} // namespace

bool IsPossibleStanceValue(const ExteriorEdit& edit, Key branch) {
    return (edit.stanceProperty().*StanceOf(branch).range).isPossibleChange();
}

/// Only sides at which there is something to choose.
static KeyView StanceSides(const ExteriorEdit& edit, const StanceKey& value) {
    const StanceRange& range = edit.stanceProperty().*value.range;
    // The order all, front, rear has to match the rows of Side::Directory, because the loop pairs
    // them by index. With {false, true, true} the first row is dropped and the other two stay.
    const std::array isPossible{range.isPossibleChangeA(), range.isPossibleChangeF(), range.isPossibleChangeR()};
    const KeyView::Directory sides = Side::Directory(value.branch, "%");
    KeyView::Directory offered;
    for (size_t i = 0; i < isPossible.size(); ++i)
        if (isPossible[i]) offered.rows.push_back(sides.rows[i]);
    return {.panel = std::move(offered), .camera = Camera_WheelAll};
}

/// The largest share that changes anything: tyres grow until they fill their place.
static float MostOf(const ExteriorEdit& edit, const StanceKey& value, const Side& side) {
    // Values other than the wheel width use their full range.
    if (value.branch != Setting_WheelWidth) return 1;
    const StanceRange& range = edit.stanceProperty().*value.range;
    const WheelManager& wheels = *edit.car().WheelManager;
    float most = 0;
    side.Each([&](size_t axle) {
        // With both axles chosen the wider limit counts: 0.6 in front and 0.8 at the rear give
        // 0.8.
        most = std::max(most, axle == 0 ? range.NormalizeF(wheels.GetWidest(false)) : range.NormalizeR(wheels.GetWidest(true)));
    });
    // The result is a divisor in the slider's getter, so zero or less becomes 1, and more than 1
    // is cut to 1.
    return most > 0 ? std::min(most, 1.f) : 1;
}

KeyView DescribeStanceValue(ExteriorEdit& edit, Key branch, Key below) {
    const StanceKey& value = StanceOf(branch);
    if (below.empty()) return StanceSides(edit, value);
    const Side& side = Side::Of(below);
    const float most = MostOf(edit, value, side);             // where the slider ends
    // With most at 0.8, a worn share of 0.6 shows as 0.75, and moving the slider to 0.5 applies
    // 0.4. A worn share of 0.9 would give 1.125 and is held at 1. For both axles, the side's shown
    // axle stands for the pair.
    const auto get = [&edit, &value, &side, most] { return std::min(AxleOf(edit, side.shown).*value.worn / most, 1.f); };
    const auto set = [&edit, &value, &side, most](float share) {
        (edit.parts().*value.apply)(share * most, side.position);
        (edit.parts().*value.setup)();
    };
    const auto undo = [&edit, &value] {
        // Both axles go back to their own fitted values, even if the slider moved one of them.
        // Setup follows once, after both have been applied.
        for (size_t axle : {0, 1}) {
            const int fitted = edit.backupExteriorPattern().*value.chosen[axle];
            (edit.parts().*value.apply)(MathEx::To01DigitFloat(fitted), AxlePositions[axle]);
        }
        (edit.parts().*value.setup)();
    };
    const std::string& format = CarWord.MenuGUI_Menu_Customize_Exterior.valueField2WordFormat;
    return {.panel = KeyView::ValueField{Format(format, TitleOf(branch), side.title.text()), get, set},
            .camera = side.wheels,
            .next = side.isAll() ? PageOf(branch) : std::string(branch),
            .undo = undo};
}

} // namespace game::KeyFamilies
