/*
 * Moves a car from the look it shows to a new one by running just the setup steps whose choices
 * differ. A table pairs groups of look members with steps. The new look is first resolved in full
 * through ApplyCustomizeData, then the table is walked from top to bottom against the old look.
 * The old state object must keep its values until that walk is over; it is then overwritten, so
 * that other holders see the new look.
 */
#include "game/car/assembler/SetPartsSteps.h"
#include <variant>

// Brings only what has changed onto the car.
namespace game {

// One row of the table. A choice is a pointer to a look member of one of three types; a member of
// another type needs a further alternative in the variant.
struct SetParts::Rerun {
    using Choice = std::variant<std::string Look::*, Colour8 Look::*, int Look::*>;
    std::vector<Choice> choices;
    std::vector<Step> steps;                                  // when any of the choices differs

    // True as soon as one listed member differs, and false for a row without choices. If only
    // vinyls_02_Paint_Color changed, the vinyls row finds vinyls and 01 equal, stops at 02 without
    // looking at 03, and VinylsSetup runs once.
    bool IsNeeded(const Look& before, const Look& after) const {
        return std::any_of(choices.begin(), choices.end(), [&](const Choice& choice) {
            return std::visit([&](auto member) { return before.*member != after.*member; }, choice);
        });
    }
};

// Built on the first call and shared by all SetParts objects. The rows hold member pointers and no
// data of a particular car.
const std::vector<SetParts::Rerun>& SetParts::reruns() {
    using L = ExteriorCustomState;
    using S = SetParts;
    constexpr auto Front = BodyPosition::Front, Rear = BodyPosition::Rear;
    // Row order is run order. A member may stand in several rows: if wheel_Width_F goes from 0 to
    // 5, WheelBoxSetup_Generate runs and then SetRimDecalSize for the front, while the row for the
    // rear width stays idle. A member that no row names triggers nothing, so a new look member
    // needs an entry here.
    static const std::vector<Rerun> all = {
        {{&L::bodyKit_Material}, {&S::BodyKitMaterialSetup}},
        {{&L::bodyKit}, {&S::BodyKitSetup}},
        {{&L::rearSpoiler_Material}, {&S::RearSoilerMaterialSetup}},
        {{&L::rearSpoiler}, {&S::RearSoilerSetup}},
        {{&L::hood_Material}, {&S::HoodMaterialtSetup}},
        {{&L::hood}, {&S::HoodSetup}},
        {{&L::rearHatch}, {&S::RearHatchSetup}},
        {{&L::headLight}, {&S::HeadLightSetup}},
        {{&L::headLight_Material}, {&S::HeadLightMaterialSetup}},
        {{&L::tailLight}, {&S::TailLightSetup}},
        {{&L::tailLight_Material}, {&S::TailLightMaterialSetup}},
        {{&L::wheel_F}, {&S::FrontWheelSetup}},
        {{&L::wheel_R}, {&S::RearWheelSetup}},
        {{&L::exhaust}, {&S::ExhaustSetup}},
        {{&L::roofscoup_Material}, {&S::RoofscoupMaterialSetup}},
        {{&L::roofscoup}, {&S::RoofscoupSetup}},
        {{&L::rearHatch_Material}, {&S::RearHatchMaterialSetup}},
        {{&L::sideMirror_Material}, {&S::SideMirrorMaterialSetup}},
        {{&L::numberPlate}, {&S::NumberPlateSetup}},
        {{&L::tirePattern_F, &L::tirePattern_F_Paint_Color}, {&S::FrontTirePatternSetup}},
        {{&L::tirePattern_R, &L::tirePattern_R_Paint_Color}, {&S::RearTirePatternSetup}},
        {{&L::windowDecal_F, &L::windowDecal_F_Paint_Color, &L::windowDecal_R, &L::windowDecal_R_Paint_Color, &L::smoke_Paint_Color},
         {&S::SmokeWindowSetup}},
        {{&L::vinyls, &L::vinyls_01_Paint_Color, &L::vinyls_02_Paint_Color, &L::vinyls_03_Paint_Color}, {&S::VinylsSetup}},
        {{&L::body_Paint_Material, &L::body_Paint_Color}, {&S::BodyColorSetup}},
        {{&L::rearSpoiler_Paint_Material, &L::rearSpoiler_Paint_Color}, {&S::RearSpoilerPaintSetup}},
        {{&L::hood_Paint_Material, &L::hood_Paint_Color}, {&S::HoodPaintSetup}},
        {{&L::rearHatch_Paint_Material, &L::rearHatch_Paint_Color}, {&S::RearHatchPaintSetup}},
        {{&L::wheel_F_Rim_Paint_Material, &L::wheel_F_Rim_Paint_Color, &L::wheel_F_Spork_Paint_Material, &L::wheel_F_Spork_Paint_Color,
          &L::wheel_F_Floater_Paint_Material, &L::wheel_F_Floater_Paint_Color, &L::wheel_F_RimRim_Paint_Color,
          &L::wheel_F_SporkRim_Paint_Color, &L::wheel_F_FloaterRim_Paint_Color, &L::wheel_F_Rim_Decal, &L::wheel_F_Rim_Decal_Paint_Color},
         {&S::FrontWheelColorSetup}},
        {{&L::wheel_R_Rim_Paint_Material, &L::wheel_R_Rim_Paint_Color, &L::wheel_R_Spork_Paint_Material, &L::wheel_R_Spork_Paint_Color,
          &L::wheel_R_Floater_Paint_Material, &L::wheel_R_Floater_Paint_Color, &L::wheel_R_RimRim_Paint_Color,
          &L::wheel_R_SporkRim_Paint_Color, &L::wheel_R_FloaterRim_Paint_Color, &L::wheel_R_Rim_Decal, &L::wheel_R_Rim_Decal_Paint_Color},
         {&S::RearWheelColorSetup}},
        {{&L::neon}, {&S::NeonSetup}},
        {{&L::lightColor}, {&S::LightColorSetup}},
        {{&L::brakePad_F_Paint_Color}, {&S::FrontPadColorSetup}},
        {{&L::brakePad_R_Paint_Color}, {&S::RearPadColorSetup}},
        {{&L::exhaust_Paint_Color}, {&S::ExhaustPaintSetup}},
        {{&L::emblem}, {&S::EmblemSetup}},
        {{&L::emblem_Paint_Color}, {&S::EmblemColorSetup}},
        {{&L::trim_Paint_Color}, {&S::TrimColorSetup}},
        {{&L::tireSmoke_Color}, {&S::TireSmokeColorSetup}},
        {{&L::stance}, {&S::StanceSetup}},
        {{&L::carHeight_F, &L::carHeight_R, &L::wheel_Width_F, &L::wheel_Width_R, &L::wheel_CamberAngle_F, &L::wheel_CamberAngle_R,
          &L::wheel_Offset_F, &L::wheel_Offset_R, &L::wheel_Depth_F, &L::wheel_Depth_R, &L::wheel_Inch_F, &L::wheel_Inch_R,
          &L::wheel_Radius_F, &L::wheel_Radius_R, &L::brake_Size_F, &L::brake_Size_R, &L::tire_Tension_F, &L::tire_Tension_R},
         {&S::WheelBoxSetup_Generate}},
        {{&L::wheel_Width_F}, {{&S::SetRimDecalSize, Front}}},
        {{&L::wheel_Width_R}, {{&S::SetRimDecalSize, Rear}}},
    };
    return all;
}

FrameTask SetParts::DifferenceApplyCar(ExteriorCustomState state) {
    // ApplyCustomizeData puts a new object into Res.customizeState, so this pointer is what keeps
    // the old look within reach for the comparison.
    const std::shared_ptr<ExteriorCustomState> shown = Res.customizeState;    // others may hold it too
    // The id is tested first because ApplyCustomizeData sets it together with customizeState;
    // without an id there may be no state to dereference.
    if (Res.carId.empty() || state.LooksLike(*shown)) co_return;
    // This has to finish before any step runs, since the steps take their resources from Res.
    co_await Start(ApplyCustomizeData(Res.carId, state));
    // The comparison is between the looks as chosen, not the resources found. A changed id
    // therefore runs its step even when its asset failed to load and Res holds a fallback.
    for (const Rerun& rerun : reruns())
        if (rerun.IsNeeded(*shown, state))
            for (const Step& step : rerun.steps) step(*this);
    *shown = state;
}

} // namespace game
