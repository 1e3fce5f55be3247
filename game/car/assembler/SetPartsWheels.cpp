/*
 * Applies wheels, tyre patterns, rim decals, paints and brake pad colours per axle, and then puts
 * them on the wheels of the car. Each loaded choice has two ways in: a coroutine that waits for
 * the asset list, and a FromCache method for content already loaded, to which the coroutine leads.
 * Both end in a Take method that writes Res and the stored id together. The Set methods at the end
 * read Res only, through EachWheel, and do nothing for wheels or parts that are not there.
 */
#include "engine/values/Numbers.h"
#include "game/car/assembler/SetPartsSteps.h"
#include "game/car/assembler/SetPartsTemplates.h"
#include "game/car/body/CarManager.h"
#include "game/car/surfaces/SetPartsResources.h"
#include "game/car/wheels/BrakePropety.h"
#include "game/car/wheels/TirePropety.h"
#include "game/car/wheels/WheelController.h"
#include "game/car/wheels/WheelManager.h"
#include "game/car/wheels/WheelPropety.h"

// Wheels, tyres and brakes. Both wheels of an axle are alike.
namespace game {

using Own = Status::PartsResources;
using Shared = SetPartsResources::DefaultParts;

// Null for default and none as well as for a missing entry, so the Take methods also look at the
// id to tell these cases apart.
template <class T> static Ref<T> Cached(AssetList<T>& list, const std::string& id) {
    return ExteriorUtility::IsDefaultOrNone(id) ? nullptr : list.GetDataFromCache(id);
}

// Default and none request nothing and hand Finished a null, which lets the coroutines below await
// this without a branch of their own.
template <class T> static auto Loaded(AssetList<T>& list, const std::string& id) {
    return Finished(ExteriorUtility::IsDefaultOrNone(id) ? nullptr : list.GetDataAsync(id));
}

// A car cannot go without wheels, so none gives the car's own wheel just like default. An id
// without data ends at the shared wheel through OrShared.
void SetParts::TakeWheel(const std::string& id, BodyPosition position, const Ref<WheelData>& data) {
    const Ref<SceneObject> chosen = ExteriorUtility::IsDefaultOrNone(id) ? defaults().Wheel : data ? data->sceneObject() : nullptr;
    const Ref<SceneObject> wheel = OrShared(chosen, &Shared::wheel);
    EachAxle(position, [&](Axle& axle, size_t index) {
        axle.Wheel = wheel;
        (*Res.customizeState).*OfAxles<std::string>{&Look::wheel_F, &Look::wheel_R}[index] = id;
    });
}

// The id is held by value, since it is used again after the wait.
FrameTask SetParts::WheelApplyData(std::string id, BodyPosition position) {
    co_await Loaded(*AssetListManager::wheelData, id);
    WheelApplyDataFromCache(id, position);
}

// Does not wait: an id the cache cannot supply leads to the shared wheel.
void SetParts::WheelApplyDataFromCache(const std::string& id, BodyPosition position) {
    TakeWheel(id, position, Cached(*AssetListManager::wheelData, id));
}

void SetParts::TakeTirePattern(const std::string& id, BodyPosition position, const Ref<TirePatternData>& data) {
    EachAxle(position, [&](Axle& axle, size_t index) {
        // Here default and none differ: default brings back the car's pattern, none leaves the
        // tyre plain, and so does an id without data.
        axle.TirePattern = data ? data->texture2D() : ExteriorUtility::IsDefault(id) ? defaults().TirePattern : nullptr;
        axle.TirePatternUseColor = data && data->onColor();
        // One tile when there is no data, which also holds for the car's own pattern.
        axle.TirePatternTileCount = data ? float(data->tileCount()) : 1;
        (*Res.customizeState).*OfAxles<std::string>{&Look::tirePattern_F, &Look::tirePattern_R}[index] = id;
    });
}

// Waits for the pattern and then takes the cache path, which alone writes the state.
FrameTask SetParts::TirePatternApplyData(std::string id, BodyPosition position) {
    co_await Loaded(*AssetListManager::tirePatternData, id);
    TirePatternApplyDataFromCache(id, position);
}

void SetParts::TirePatternApplyDataFromCache(const std::string& id, BodyPosition position) {
    TakeTirePattern(id, position, Cached(*AssetListManager::tirePatternData, id));
}

// The car has no rim decal of its own, so default, none and missing data all clear the three
// textures.
void SetParts::TakeRimDecal(const std::string& id, BodyPosition position, const Ref<WheelRimDecalData>& data) {
    EachAxle(position, [&](Axle& axle, size_t index) {
        axle.WheelRimDecalTex = data ? data->texture2D() : nullptr;
        axle.WheelSporkDecalTex = data ? data->sporkDecalTexture() : nullptr;
        axle.WheelFloaterDecalTex = data ? data->floaterDecalTexture() : nullptr;
        axle.WheelRimDecalUseColor = data && data->onColor();
        // Kept in Res until SetRimDecalSize uses it; 1 is the ratio without a decal.
        axle.WheelRimDecalFixedRatio = data ? data->fixedRatioLevel() : 1;
        (*Res.customizeState).*OfAxles<std::string>{&Look::wheel_F_Rim_Decal, &Look::wheel_R_Rim_Decal}[index] = id;
    });
}

// As with the wheels, loading comes first and the cache path does the rest.
FrameTask SetParts::WheelRimDecalApplyData(std::string id, BodyPosition position) {
    co_await Loaded(*AssetListManager::wheelRimDecalData, id);
    WheelRimDecalApplyDataFromCache(id, position);
}

void SetParts::WheelRimDecalApplyDataFromCache(const std::string& id, BodyPosition position) {
    TakeRimDecal(id, position, Cached(*AssetListManager::wheelRimDecalData, id));
}

// --- paints ------------------------------------------------------------------------------------------------------------------

struct SetParts::WheelPaintPlace {
    // Front first, then rear, to match the index from EachAxle.
    OfAxles<std::string> stored;
    Ref<Material> Axle::* live;
    // Goes to the paint lookup as its flag: true takes the full material of the paint, false its
    // rim material.
    bool isSpork;
    // Names the method that gives the car's own paint id, used when the choice is default or none.
    std::string (Own::*own)() const;

    // The three parts of a wheel that can be painted. LoadWheelPaint holds a reference to one of
    // these across its wait, which works because they are static.
    static const WheelPaintPlace rim, spork, floater;
};
const SetParts::WheelPaintPlace SetParts::WheelPaintPlace::rim{
    {&Look::wheel_F_Rim_Paint_Material, &Look::wheel_R_Rim_Paint_Material}, &Axle::WheelRimMaterial, false, &Own::WheelRimPaintMaterial};
const SetParts::WheelPaintPlace SetParts::WheelPaintPlace::spork{{&Look::wheel_F_Spork_Paint_Material, &Look::wheel_R_Spork_Paint_Material},
                                                                 &Axle::WheelSporkMaterial,
                                                                 true,
                                                                 &Own::WheelSporkPaintMaterial};
// The floater takes its default paint and its flag from the spork; only where the choice is stored
// and shown differs.
const SetParts::WheelPaintPlace SetParts::WheelPaintPlace::floater{
    {&Look::wheel_F_Floater_Paint_Material, &Look::wheel_R_Floater_Paint_Material},
    &Axle::WheelFloaterMaterial,
    true,
    &Own::WheelSporkPaintMaterial};

// Loads a paint and then applies it. `place` has to outlive the wait, so pass one of the static
// places and not a temporary.
FrameTask SetParts::LoadWheelPaint(const WheelPaintPlace& place, std::string id, BodyPosition position) {
    // The paint to load, with the default filled in. The raw id is what goes on to TakeWheelPaint,
    // so that a default is stored as a default.
    const std::string paint = ExteriorUtility::IsDefaultOrNone(id) ? (defaults().*place.own)() : id;
    // The yielded material is not used; the await is there so that the cache can answer in the
    // next step.
    co_await GetWheelPaintMaterialAsync(paint, place.isSpork);
    TakeWheelPaint(place, id, position);
}

// Works out the default again, because the FromCache methods come here directly without
// LoadWheelPaint.
void SetParts::TakeWheelPaint(const WheelPaintPlace& place, const std::string& id, BodyPosition position) {
    const std::string paint = ExteriorUtility::IsDefaultOrNone(id) ? (defaults().*place.own)() : id;
    // Looked up once, so both axles share the material when the position covers both. It is null
    // if the paint is not in the cache.
    const Ref<Material> material = GetWheelPaintMaterialFromCache(paint, place.isSpork);
    EachAxle(position, [&](Axle& axle, size_t index) {
        axle.*place.live = material;
        (*Res.customizeState).*place.stored[index] = id;
    });
}

// Not a coroutine itself: it returns the task of LoadWheelPaint, which keeps its own copy of the
// id.
FrameTask SetParts::WheelRimColorMaterialApplyData(std::string id, BodyPosition position) {
    return LoadWheelPaint(WheelPaintPlace::rim, id, position);
}
FrameTask SetParts::WheelSporkColorMaterialApplyData(std::string id, BodyPosition position) {
    return LoadWheelPaint(WheelPaintPlace::spork, id, position);
}
FrameTask SetParts::WheelFloaterColorMaterialApplyData(std::string id, BodyPosition position) {
    return LoadWheelPaint(WheelPaintPlace::floater, id, position);
}
// For paints that are already loaded; this and the two below change the state before they return.
void SetParts::WheelRimColorMaterialApplyDataFromCache(const std::string& id, BodyPosition position) {
    TakeWheelPaint(WheelPaintPlace::rim, id, position);
}
void SetParts::WheelSporkColorMaterialApplyDataFromCache(const std::string& id, BodyPosition position) {
    TakeWheelPaint(WheelPaintPlace::spork, id, position);
}
void SetParts::WheelFloaterColorMaterialApplyDataFromCache(const std::string& id, BodyPosition position) {
    TakeWheelPaint(WheelPaintPlace::floater, id, position);
}

// The wheel colours from here on go through the ApplyColor for axles: a default is stored as it
// came and shown as the car's colour.
void SetParts::WheelRimPaintColorApplyData(Colour state, BodyPosition position) {
    ApplyColor(state, position, defaults().WheelRimColor, {&Look::wheel_F_Rim_Paint_Color, &Look::wheel_R_Rim_Paint_Color},
               &Axle::WheelRimColor);
}
void SetParts::WheelRimRimPaintColorApplyData(Colour state, BodyPosition position) {
    ApplyColor(state, position, defaults().WheelRimRimColor, {&Look::wheel_F_RimRim_Paint_Color, &Look::wheel_R_RimRim_Paint_Color},
               &Axle::WheelRimRimColor);
}
void SetParts::WheelSporkPaintColorApplyData(Colour state, BodyPosition position) {
    ApplyColor(state, position, defaults().WheelSporkColor, {&Look::wheel_F_Spork_Paint_Color, &Look::wheel_R_Spork_Paint_Color},
               &Axle::WheelSporkColor);
}
void SetParts::WheelSporkRimPaintColorApplyData(Colour state, BodyPosition position) {
    ApplyColor(state, position, defaults().WheelSporkRimColor, {&Look::wheel_F_SporkRim_Paint_Color, &Look::wheel_R_SporkRim_Paint_Color},
               &Axle::WheelSporkRimColor);
}
// The floater defaults come from methods of the car's defaults, where rim and spork read plain
// fields.
void SetParts::WheelFloaterPaintColorApplyData(Colour state, BodyPosition position) {
    ApplyColor(state, position, defaults().WheelFloaterColor(), {&Look::wheel_F_Floater_Paint_Color, &Look::wheel_R_Floater_Paint_Color},
               &Axle::WheelFloaterColor);
}
void SetParts::WheelFloaterRimPaintColorApplyData(Colour state, BodyPosition position) {
    ApplyColor(state, position, defaults().WheelFloaterRimColor(),
               {&Look::wheel_F_FloaterRim_Paint_Color, &Look::wheel_R_FloaterRim_Paint_Color}, &Axle::WheelFloaterRimColor);
}
// Decal and tyre pattern colours have a default that is the same for all cars.
void SetParts::WheelRimDecalColorApplyData(Colour state, BodyPosition position) {
    ApplyColor(state, position, Own::RimDecalColor(), {&Look::wheel_F_Rim_Decal_Paint_Color, &Look::wheel_R_Rim_Decal_Paint_Color},
               &Axle::WheelRimDecalColor);
}
void SetParts::PadPaintColorApplyData(Colour state, BodyPosition position) {
    ApplyColor(state, position, defaults().PadColor, {&Look::brakePad_F_Paint_Color, &Look::brakePad_R_Paint_Color}, &Axle::PadColor);
}
void SetParts::TirePatternPaintColorApplyData(Colour state, BodyPosition position) {
    ApplyColor(state, position, Own::TirePatternColor(), {&Look::tirePattern_F_Paint_Color, &Look::tirePattern_R_Paint_Color},
               &Axle::TirePatternColor);
}

// Even black smoke is grey.
void SetParts::TireSmokeColorApplyData(Colour state) {
    // Stores the colour as chosen; the lightening below touches only the live one.
    ApplyColor(state, Own::TireSmokeColor(), &Look::tireSmoke_Color, Res.TireSmokeColor);
    const Colour chosen = Res.TireSmokeColor;
    // Moves each channel into the upper half: 0 becomes 0.5, 0.4 becomes 0.7 and 1 stays 1. It
    // starts from the colour that ApplyColor has just set, so repeated calls do not make the smoke
    // lighter and lighter.
    Res.TireSmokeColor = {Lerp(0.5f, 1, chosen.r), Lerp(0.5f, 1, chosen.g), Lerp(0.5f, 1, chosen.b), 1};
}

// --- onto the car --------------------------------------------------------------------------------------------------------

template <class F> void SetParts::EachWheel(BodyPosition position, F call) {
    // Without a wheel manager nothing is shown, but Res keeps the choices for a later call.
    if (!GenObj.wheelManager) return;
    const auto& wheels = *GenObj.wheelManager;
    EachAxle(position, [&](Axle& axle, size_t index) {
        // The index from EachAxle picks the pair of wheels, and both get the values of the same
        // axle. A wheel that is missing is skipped.
        for (const auto& wheel : index == 0 ? std::array{wheels.FL, wheels.FR} : std::array{wheels.RL, wheels.RR})
            if (wheel) call(*wheel, axle);
    });
}

// OrShared is asked again here, since the axle may hold no wheel if none has been applied yet.
void SetParts::SetWheels(BodyPosition position) {
    EachWheel(position, [](WheelController& wheel, const Axle& axle) { wheel.SetWheel(OrShared(axle.Wheel, &Shared::wheel)); });
}

// Every axle gets the same shared tyre; what tells tyres apart is the pattern that SetTirePatterns
// puts on.
void SetParts::SetTires(BodyPosition position) {
    EachWheel(position, [](WheelController& wheel, const Axle&) { wheel.SetTire(SetPartsResources::instance()->defaultParts.tire.Get()); });
}

void SetParts::SetTirePatterns(BodyPosition position) {
    EachWheel(position, [](WheelController& wheel, const Axle& axle) {
        // A wheel without tyre properties is left alone. The colour flag is turned round on the
        // way: TirePatternUseColor false is passed as true.
        if (const auto& tire = wheel.tirePropety())
            tire->SetTireDecal(axle.TirePattern, axle.TirePatternColor, !axle.TirePatternUseColor, axle.TirePatternTileCount);
    });
}

void SetParts::SetWheelColors(BodyPosition position) {
    EachWheel(position, [](WheelController& wheel, const Axle& axle) {
        // Rim, spork and floater each have their own colours, material and decal texture, but
        // share the decal colour and its flag, because an axle holds only one of each.
        const auto paint = [&](Colour color, Colour rimColor, const Ref<Material>& material, const Ref<Texture>& decal) {
            return WheelColor{color, rimColor, material, decal, axle.WheelRimDecalColor, axle.WheelRimDecalUseColor};
        };
        const auto& shown = wheel.wheelPropety();
        // Returns from the lambda only, so the other wheels are still painted.
        if (!shown) return;
        shown->SetWheelColor(paint(axle.WheelRimColor, axle.WheelRimRimColor, axle.WheelRimMaterial, axle.WheelRimDecalTex),
                             paint(axle.WheelSporkColor, axle.WheelSporkRimColor, axle.WheelSporkMaterial, axle.WheelSporkDecalTex));
        shown->SetFloaterColor(
            paint(axle.WheelFloaterColor, axle.WheelFloaterRimColor, axle.WheelFloaterMaterial, axle.WheelFloaterDecalTex));
    });
}

// Runs after the wheel widths are set, as in StanceSetup and WheelWidthSetup, and passes on the
// ratio that TakeRimDecal left on the axle.
void SetParts::SetRimDecalSize(BodyPosition position) {
    EachWheel(position, [](WheelController& wheel, const Axle& axle) {
        if (wheel.wheelPropety()) wheel.wheelPropety()->UpdateWheelWidth(axle.WheelRimDecalFixedRatio);
    });
}

void SetParts::SetPadColors(BodyPosition position) {
    EachWheel(position, [](WheelController& wheel, const Axle& axle) {
        // A wheel may have no brake, in which case the colour just stays on the axle.
        if (wheel.Brake()) wheel.Brake()->SetPadColor(axle.PadColor);
    });
}

// Sends the lightened colour, not the stored one, to two receivers. Either can be missing without
// stopping the other.
void SetParts::TireSmokeColorSetup_Generate() {
    if (SetTireSmokeColorExternal) SetTireSmokeColorExternal(Res.TireSmokeColor);
    if (GenObj.carManager) GenObj.carManager->tireSmokeColor = Res.TireSmokeColor;
}

} // namespace game
