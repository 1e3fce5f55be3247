/*
 * Turns a car id and a chosen look, taken from a CarState or a rival's master record, into the
 * resources held in Res. Both convenience overloads end in the one that takes an id and a look: it
 * requests assets up front, waits for LoadPartResources, then resolves parts, visuals, colours and
 * stance in that order. The stages that may wait are coroutines and take the look by value, while
 * the colour stage runs straight through. Res.customizeState is replaced before the stages start,
 * so they work against a new object and leave the previous one as it was.
 */
#include "game/car/assembler/SetPartsSteps.h"
#include "game/foundation/MathEx.h"
#include "game/gamedata/AssetListManager.h"
#include "game/gamedata/ConfigIds.h"
#include "game/gamedata/exterior/ExteriorUtility.h"
#include "game/gamedata/master/CarMasters.h"
#include "game/gamedata/status/CarState.h"

// Resolves a whole look.
namespace game {

FrameTask SetParts::ApplyCustomizeData(const CarState& car, const ExteriorCustomState& state) {
    return ApplyCustomizeData(car.id(), state);
}

// A rival without an exterior pattern gets a default-constructed look. The conditional yields a
// temporary, which can be passed on only because the target overload takes the look by value.
FrameTask SetParts::ApplyCustomizeData(const RivalCarMaster& rivalCarMaster) {
    const auto& look = rivalCarMaster.exteriorPattern();
    return ApplyCustomizeData(rivalCarMaster.carId(), look ? *look : ExteriorCustomState());
}

// Both arguments are taken by value because a coroutine keeps its parameters in its own frame.
// With references, the temporary look of the rival overload would be gone after the first
// suspension.
FrameTask SetParts::ApplyCustomizeData(std::string carId, ExteriorCustomState state) {
    Res.carId = carId;
    // This makes a fresh object instead of assigning into the old one. DifferenceApplyCar still
    // holds the previous pointer and compares against its values after this task has finished.
    Res.customizeState = std::make_shared<ExteriorCustomState>(state);
    // Only starts the loads and returns, so they are already under way while LoadPartResources is
    // awaited.
    RequestAll(carId, state);
    co_await LoadPartResources();
    // cachedCarData is read after the wait and may be null; Res.Car is then cleared instead of
    // keeping the object of the car before.
    Res.Car = cachedCarData ? cachedCarData->sceneObject() : nullptr;
    Res.defaultEmblems = defaults().DefaultEmblems;
    co_await ApplyParts(state);
    co_await ApplyVisuals(state);
    ApplyColors(state);
    co_await ApplyStance(state);
}

// Loads go on side by side; the steps then find most of what they ask for.
void SetParts::RequestAll(const std::string& carId, const Look& look) {
    using M = AssetListManager;
    // For parts filed per car: the request carries the car id as well as the part id. Default and
    // none ids are skipped.
    const auto own = [&carId](auto& list, const std::string& id) {
        if (!ExteriorUtility::IsDefaultOrNone(id)) list->GetDataAsync(id, carId);
    };
    // For parts looked up by id alone. Pointers are passed because an initializer_list cannot hold
    // references, and they save copying the strings. Duplicates are not folded, so a look with the
    // same wheel front and rear requests that id twice.
    const auto common = [](auto& list, std::initializer_list<const std::string*> ids) {
        for (const std::string* id : ids)
            if (!id->empty() && !id->starts_with(ConfigDatas::ID::reservation_IdSplitter)) list->GetDataAsync(*id);
    };
    // These kinds of part have two lists. IsCommonId picks the list and the filter goes with it: a
    // common id gets the empty and prefix tests, any other id gets IsDefaultOrNone.
    const auto either = [&](auto& shared, auto& unique, const std::string& id) {
        ConfigDatas::IsCommonId(id) ? common(shared, {&id}) : own(unique, id);
    };
    M::carData->GetDataAsync(carId);
    own(M::bodyKitData, look.bodyKit);
    own(M::hoodData, look.hood);
    own(M::rearHatchData, look.rearHatch);
    own(M::headLightData, look.headLight);
    own(M::tailLightData, look.tailLight);
    either(M::rearSpoilerData, M::uniqueRearSpoilerData, look.rearSpoiler);
    either(M::roofScoopData, M::uniqueRoofScoopData, look.roofscoup);
    either(M::exhaustData, M::uniqueExhaustData, look.exhaust);
    either(M::vinylsData, M::uniqueVinylsData, look.vinyls);
    common(M::wheelData, {&look.wheel_F, &look.wheel_R});
    common(M::tirePatternData, {&look.tirePattern_F, &look.tirePattern_R});
    common(M::decalData, {&look.windowDecal_F, &look.windowDecal_R});
    common(M::numberPlateData, {&look.numberPlate});
    common(M::bodyPaintData,
           {&look.body_Paint_Material, &look.hood_Paint_Material, &look.rearHatch_Paint_Material, &look.rearSpoiler_Paint_Material});
    common(M::wheelPaintData,
           {&look.wheel_F_Rim_Paint_Material, &look.wheel_R_Rim_Paint_Material, &look.wheel_F_Spork_Paint_Material,
            &look.wheel_R_Spork_Paint_Material, &look.wheel_F_Floater_Paint_Material, &look.wheel_R_Floater_Paint_Material});
    common(M::wheelRimDecalData, {&look.wheel_F_Rim_Decal, &look.wheel_R_Rim_Decal});
    common(M::neonData, {&look.neon});
    common(M::lightColorData, {&look.lightColor});
    common(M::emblemData, {&look.emblem});
    common(M::stancePresetData, {&look.stance});
}

// The result points into the given look, so the look must outlive the array. The size must match
// the list: with fewer than 8 entries the rest would be null pointers, which ApplyParts
// dereferences.
static std::array<const std::string*, 8> MaterialsOf(const ExteriorCustomState& look) {
    return {&look.bodyKit_Material,   &look.rearSpoiler_Material, &look.hood_Material,      &look.headLight_Material,
            &look.tailLight_Material, &look.roofscoup_Material,   &look.rearHatch_Material, &look.sideMirror_Material};
}

FrameTask SetParts::ApplyParts(Look look) {
    // RequestAll does not ask for body materials, so they are awaited here, one after another,
    // before any part. The material calls below are made without co_await and so cannot hold this
    // task back until a load is done.
    for (const std::string* id : MaterialsOf(look))
        if (IsBoughtMaterial(*id)) co_await Finished(AssetListManager::bodyMaterialData->GetDataAsync(*id));
    // Each part is awaited before its material is applied and before the next part starts, so the
    // order of these lines is the order in which the steps run.
    co_await BodyKitApplyData(look.bodyKit);
    BodyKitMaterialApplyData(look.bodyKit_Material);
    co_await RearSpoilerApplyData(look.rearSpoiler);
    RearSpoilerMaterialApplyData(look.rearSpoiler_Material);
    co_await HoodApplyData(look.hood);
    HoodMaterialApplyData(look.hood_Material);
    co_await HeadLightApplyData(look.headLight);
    HeadLightMaterialApplyData(look.headLight_Material);
    co_await TailLightApplyData(look.tailLight);
    TailLightMaterialApplyData(look.tailLight_Material);
    co_await WheelApplyData(look.wheel_F, BodyPosition::Front);
    co_await WheelApplyData(look.wheel_R, BodyPosition::Rear);
    co_await ExhaustApplyData(look.exhaust);
    co_await RoofscoupApplyData(look.roofscoup);
    RoofscoupMaterialApplyData(look.roofscoup_Material);
    co_await RearHatchApplyData(look.rearHatch);
    RearHatchMaterialApplyData(look.rearHatch_Material);
    // The side mirror has a material choice but no part step, so nothing is awaited before it.
    SideMirrorMaterialApplyData(look.sideMirror_Material);
}

FrameTask SetParts::ApplyVisuals(Look look) {
    constexpr auto Front = BodyPosition::Front, Rear = BodyPosition::Rear;
    co_await NumberPlateApplyData(look.numberPlate);
    co_await TirePatternApplyData(look.tirePattern_F, Front);
    co_await TirePatternApplyData(look.tirePattern_R, Rear);
    co_await DecalApplyData(look.windowDecal_F, Front);
    co_await DecalApplyData(look.windowDecal_R, Rear);
    co_await VinylsApplyData(look.vinyls);
    // The four panels share one function and differ only in the category. Their colours follow in
    // ApplyColors, once all the materials here have been dealt with.
    co_await BodyColorMaterialApplyData(look.body_Paint_Material, BodyPaintCategory::Body);
    co_await BodyColorMaterialApplyData(look.hood_Paint_Material, BodyPaintCategory::Hood);
    co_await BodyColorMaterialApplyData(look.rearHatch_Paint_Material, BodyPaintCategory::RearHatch);
    co_await BodyColorMaterialApplyData(look.rearSpoiler_Paint_Material, BodyPaintCategory::RearSpoiler);
    co_await WheelRimColorMaterialApplyData(look.wheel_F_Rim_Paint_Material, Front);
    co_await WheelRimColorMaterialApplyData(look.wheel_R_Rim_Paint_Material, Rear);
    co_await WheelSporkColorMaterialApplyData(look.wheel_F_Spork_Paint_Material, Front);
    co_await WheelSporkColorMaterialApplyData(look.wheel_R_Spork_Paint_Material, Rear);
    co_await WheelFloaterColorMaterialApplyData(look.wheel_F_Floater_Paint_Material, Front);
    co_await WheelFloaterColorMaterialApplyData(look.wheel_R_Floater_Paint_Material, Rear);
    co_await WheelRimDecalApplyData(look.wheel_F_Rim_Decal, Front);
    co_await WheelRimDecalApplyData(look.wheel_R_Rim_Decal, Rear);
    co_await NeonApplyData(look.neon);
    co_await LightColorApplyData(look.lightColor);
    co_await EmblemApplyData(look.emblem);
}

// Nothing in here suspends, so a reference to the look is enough and the colours are all set in
// one go.
void SetParts::ApplyColors(const Look& look) {
    BodyPaintColorApplyData(look.body_Paint_Color);
    RearSpoilerPaintColorApplyData(look.rearSpoiler_Paint_Color);
    RearHatchPaintColorApplyData(look.rearHatch_Paint_Color);
    HoodPaintColorApplyData(look.hood_Paint_Color);

    // Runs one setter for front and then rear. The look stores Colour8 while the setters take
    // Colour, so each value is converted at the call.
    const auto axles = [this](void (SetParts::*apply)(Colour, BodyPosition), Colour8 front, Colour8 rear) {
        (this->*apply)(front, BodyPosition::Front);
        (this->*apply)(rear, BodyPosition::Rear);
    };
    axles(&SetParts::WheelRimPaintColorApplyData, look.wheel_F_Rim_Paint_Color, look.wheel_R_Rim_Paint_Color);
    axles(&SetParts::WheelRimRimPaintColorApplyData, look.wheel_F_RimRim_Paint_Color, look.wheel_R_RimRim_Paint_Color);
    axles(&SetParts::WheelSporkPaintColorApplyData, look.wheel_F_Spork_Paint_Color, look.wheel_R_Spork_Paint_Color);
    axles(&SetParts::WheelSporkRimPaintColorApplyData, look.wheel_F_SporkRim_Paint_Color, look.wheel_R_SporkRim_Paint_Color);
    axles(&SetParts::WheelFloaterPaintColorApplyData, look.wheel_F_Floater_Paint_Color, look.wheel_R_Floater_Paint_Color);
    axles(&SetParts::WheelFloaterRimPaintColorApplyData, look.wheel_F_FloaterRim_Paint_Color, look.wheel_R_FloaterRim_Paint_Color);
    axles(&SetParts::WheelRimDecalColorApplyData, look.wheel_F_Rim_Decal_Paint_Color, look.wheel_R_Rim_Decal_Paint_Color);
    axles(&SetParts::PadPaintColorApplyData, look.brakePad_F_Paint_Color, look.brakePad_R_Paint_Color);
    axles(&SetParts::TirePatternPaintColorApplyData, look.tirePattern_F_Paint_Color, look.tirePattern_R_Paint_Color);

    ExhaustPaintColorApplyData(look.exhaust_Paint_Color);
    SmokePaintColorApplyData(look.smoke_Paint_Color);
    EmblemPaintColorApplyData(look.emblem_Paint_Color);
    TrimPaintColorApplyData(look.trim_Paint_Color);
    // The numbering runs against the usual channel order: colour 01 goes to B, 02 to G and 03 to
    // R.
    VinylsPaintColorApplyData(look.vinyls_01_Paint_Color, VinylsCategory::B);
    VinylsPaintColorApplyData(look.vinyls_02_Paint_Color, VinylsCategory::G);
    VinylsPaintColorApplyData(look.vinyls_03_Paint_Color, VinylsCategory::R);
    // The window decals have one setter per end and no BodyPosition parameter, so they do not fit
    // the axles helper.
    FDecalPaintColorApplyData(look.windowDecal_F_Paint_Color);
    RDecalPaintColorApplyData(look.windowDecal_R_Paint_Color);
    TireSmokeColorApplyData(look.tireSmoke_Color);
}

FrameTask SetParts::ApplyStance(Look look) {
    // The preset is awaited before the single values. Where both touch the same setting, the
    // look's own number is written last and stays.
    co_await StanceApplyData(look.stance);
    // The look keeps these values as ints, and each goes through MathEx::To01DigitFloat because
    // the setters take floats.
    const auto axles = [this](void (SetParts::*apply)(float, BodyPosition), int front, int rear) {
        (this->*apply)(MathEx::To01DigitFloat(front), BodyPosition::Front);
        (this->*apply)(MathEx::To01DigitFloat(rear), BodyPosition::Rear);
    };
    axles(&SetParts::CarHeightApplyData, look.carHeight_F, look.carHeight_R);
    axles(&SetParts::TireWidthApplyData, look.wheel_Width_F, look.wheel_Width_R);
    axles(&SetParts::CamberAngleApplyData, look.wheel_CamberAngle_F, look.wheel_CamberAngle_R);
    axles(&SetParts::TireOffsetApplyData, look.wheel_Offset_F, look.wheel_Offset_R);
    axles(&SetParts::WheelDepthApplyData, look.wheel_Depth_F, look.wheel_Depth_R);
    axles(&SetParts::WheelInchApplyData, look.wheel_Inch_F, look.wheel_Inch_R);
    axles(&SetParts::WheelRadiusApplyData, look.wheel_Radius_F, look.wheel_Radius_R);
    axles(&SetParts::BrakeSizeApplyData, look.brake_Size_F, look.brake_Size_R);
    axles(&SetParts::TireTensionApplyData, look.tire_Tension_F, look.tire_Tension_R);
}

} // namespace game
