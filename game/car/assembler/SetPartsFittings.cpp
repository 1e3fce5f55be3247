/*
 * Handles lamps, exhausts, number plate, emblem and neon in two halves. The ApplyData functions
 * turn a chosen id into a resource in Res, and those written out in full here also record the id
 * in the current look. The _Generate functions carry the result from Res to the body manager, with
 * the lamp paint passing through hLightColor and tLightColor on the way. The Setup functions
 * without that suffix chain them in the order needed after one choice has changed.
 */
#include "game/car/assembler/SetPartsSteps.h"
#include "game/car/assembler/SetPartsTemplates.h"
#include "game/car/body/BodyManager.h"
#include "game/car/parts/BodyKitPropety.h"
#include "game/car/parts/ExhaustPropety.h"
#include "game/car/parts/HeadLightPropety.h"
#include "game/car/parts/RearHatchProperty.h"
#include "game/car/parts/TailLightPropety.h"
#include "game/car/surfaces/SetPartsResources.h"

// Lamps, exhausts, plates, emblems and neon.
namespace game {

using Own = Status::PartsResources;
using Shared = SetPartsResources::DefaultParts;
using Live = PartsResources;

// The four member pointers name the headlight's place in the car's own parts, the shared defaults,
// the live resources and the look. The tail light differs only in its list and pointers. Neither
// function is a coroutine; each hands on the task of ApplyTemplate.
FrameTask SetParts::HeadLightApplyData(std::string id) {
    return ApplyTemplate(*AssetListManager::headLightData, {&Own::HeadLight, &Shared::headLight, &Live::HeadLight, &Look::headLight}, id);
}
FrameTask SetParts::TailLightApplyData(std::string id) {
    return ApplyTemplate(*AssetListManager::tailLightData, {&Own::TailLight, &Shared::tailLight, &Live::TailLight, &Look::tailLight}, id);
}

FrameTask SetParts::LightColorApplyData(std::string id) {
    // Set before the load, so a default or none id and a failed load all end with Default. During
    // the wait Res already holds Default, not the colour chosen before.
    Res.LightColorProperty = LightColorProperty::Default;
    if (!ExteriorUtility::IsDefaultOrNone(id)) {
        const auto requiest = AssetListManager::lightColorData->GetDataAsync(id);
        co_await Finished(requiest);
        if (requiest->asset()) Res.LightColorProperty = requiest->asset()->lightColor();
    }
    // The id is recorded even if its asset did not load, so the look keeps the choice while Res
    // holds the fallback.
    Res.customizeState->lightColor = id;
}

FrameTask SetParts::ExhaustApplyData(std::string id) {
    const Ref<SceneObject> shared = SetPartsResources::instance()->defaultParts.exhaust.Get();
    Ref<SceneObject> side, center;
    if (ExteriorUtility::IsDefault(id)) {
        // The car's own exhausts count only as a pair. If it has a side exhaust but no centre one,
        // both stay null here and both become the shared part below.
        if (defaults().Exhaust && defaults().CenterExhaust) side = defaults().Exhaust, center = defaults().CenterExhaust;
    } else {
        // Only IsDefault is tested above, so every other id, a none id included, goes through
        // Request with both exhaust lists.
        const auto requiest = Request(*AssetListManager::exhaustData, *AssetListManager::uniqueExhaustData, id);
        co_await Finished(requiest);
        if (requiest->asset()) side = requiest->asset()->sceneObject(), center = requiest->asset()->centerExhaust();
    }
    // Side and centre fall back separately. An asset with a scene object but no centre exhaust
    // gives its own side part and the shared centre.
    Res.Exhaust = side ? side : shared;
    Res.CenterExhaust = center ? center : shared;
    Res.customizeState->exhaust = id;
}

FrameTask SetParts::NumberPlateApplyData(std::string id) {
    Ref<Material> material;
    if (!ExteriorUtility::IsDefaultOrNone(id)) {
        const auto requiest = AssetListManager::numberPlateData->GetDataAsync(id);
        co_await Finished(requiest);
        if (requiest->asset()) material = requiest->asset()->material();
    }
    // The shared plate material covers four cases: a default id, a none id, a failed load and an
    // asset without a material.
    Res.NumberPlate = material ? material : SetPartsResources::instance()->sharedMaterials.numberPlate.Get();
    Res.customizeState->numberPlate = id;
}

FrameTask SetParts::EmblemApplyData(std::string id) {
    // Default and none part ways here: default shows the Default set, none shows Nothing. Any
    // other id starts at Nothing too and stays there if its asset does not load.
    Res.Emblem = ExteriorUtility::IsDefault(id) ? EmblemTextureSet::Default : EmblemTextureSet::Nothing;
    if (!ExteriorUtility::IsDefaultOrNone(id)) {
        const auto requiest = AssetListManager::emblemData->GetDataAsync(id);
        co_await Finished(requiest);
        if (requiest->asset()) Res.Emblem = requiest->asset()->textureSet();
    }
    Res.customizeState->emblem = id;
}

FrameTask SetParts::NeonApplyData(std::string id) {
    // Cleared first, so that the neon chosen before does not survive a none id or a failed load.
    Res.NeonPropaties = {};
    if (!ExteriorUtility::IsDefaultOrNone(id)) {
        const auto requiest = AssetListManager::neonData->GetDataAsync(id);
        co_await Finished(requiest);
        if (requiest->asset()) Res.NeonPropaties = requiest->asset()->neon();
    }
    Res.customizeState->neon = id;
}

void SetParts::ExhaustPaintColorApplyData(Colour state) {
    ApplyColor(state, defaults().ExhaustColor, &Look::exhaust_Paint_Color, Res.ExhaustColor);
}
// Unlike the exhaust colour, the second argument does not come from this car's defaults().
void SetParts::EmblemPaintColorApplyData(Colour state) {
    ApplyColor(state, Own::EmblemColor(), &Look::emblem_Paint_Color, Res.EmblemColor);
}

// --- onto the car --------------------------------------------------------------------------------------------------------

void SetParts::HeadLightSetup_Generate() {
    if (GenObj.bodyManager) GenObj.bodyManager->SetHeadLight(OrShared(Res.HeadLight, &Shared::headLight));
}

void SetParts::TailLightSetup_Generate() {
    if (GenObj.bodyManager) GenObj.bodyManager->SetTailLight(OrShared(Res.TailLight, &Shared::tailLight));
}

void SetParts::HeadLightColorSetup_Generate() {
    // The lamp paint starts from the body surface and is then adjusted by the lamp's own surface.
    // The order matters, as this assignment overwrites the whole of hLightColor.
    hLightColor = PlainPaintOf(Res.bodySurface);
    SetMaterialFromColorType(hLightColor, Res.headLightSurface);
}

void SetParts::TailLightColorSetup_Generate() {
    tLightColor = PlainPaintOf(Res.bodySurface);
    SetMaterialFromColorType(tLightColor, Res.tailLightSurface);
}

// Uses hLightColor as last computed and does not refresh it, so HeadLightColorSetup_Generate must
// run first when a surface has changed.
void SetParts::HeadLightMaterialSetup_Generate() {
    if (!GenObj.bodyManager || !GenObj.bodyManager->headLightPropety()) return;
    GenObj.bodyManager->headLightPropety()->SetSimpleBodyColor(bodycolor);
    GenObj.bodyManager->headLightPropety()->SetReplaceMaterialBodyColor(hLightColor);
}

void SetParts::TailLightMaterialSetup_Generate() {
    if (!GenObj.bodyManager || !GenObj.bodyManager->tailLightPropety()) return;
    GenObj.bodyManager->tailLightPropety()->SetSimpleBodyColor(bodycolor);
    GenObj.bodyManager->tailLightPropety()->SetReplaceMaterialBodyColor(tLightColor);
}

// The light colour goes to the headlight property alone, which is why HeadLightSetup repeats this
// step and TailLightSetup has no counterpart.
void SetParts::LightColorSetup_Generate() {
    if (GenObj.bodyManager && GenObj.bodyManager->headLightPropety())
        GenObj.bodyManager->headLightPropety()->SetLightColor(Res.LightColorProperty);
}

void SetParts::ExhaustSetup_Generate() {
    if (GenObj.bodyManager) GenObj.bodyManager->SetExhaust(Res.Exhaust, Res.CenterExhaust);
}

void SetParts::ExhaustPaintSetup_Generate() {
    if (!GenObj.bodyManager) return;
    // Entries in the list may be null and are skipped.
    const auto paint = [this](const std::vector<Ref<ExhaustPropety>>& exhausts) {
        for (const auto& exhaust : exhausts)
            if (exhaust) exhaust->SetExhaustColor(Res.ExhaustColor);
    };
    // Exhausts can sit in two places, on the body manager and in the body kit, and both lists get
    // the same colour.
    paint(GenObj.bodyManager->exhaustPropety());
    if (GenObj.bodyManager->bodyKitPropety()) paint(GenObj.bodyManager->bodyKitPropety()->uniqueExhausts());
}

void SetParts::NumberPlateSetup_Generate() {
    if (!GenObj.bodyManager) return;
    // Body kit and rear hatch are checked separately, so the plate material goes to whichever is
    // present, or to both.
    if (GenObj.bodyManager->bodyKitPropety()) GenObj.bodyManager->bodyKitPropety()->SetNumberPlate(Res.NumberPlate);
    if (GenObj.bodyManager->rearHatchPropety()) GenObj.bodyManager->rearHatchPropety()->SetNumberPlate(Res.NumberPlate);
}

void SetParts::EmblemSetup_Generate() {
    if (!GenObj.bodyManager) return;
    // Res.defaultEmblems is filled by ApplyCustomizeData, not by EmblemApplyData, so it does not
    // change with the emblem choice.
    GenObj.bodyManager->SetDefaultEmblems(Res.defaultEmblems);
    GenObj.bodyManager->SetReplaceEmblems(Res.Emblem);
}

void SetParts::EmblemColorSetup_Generate() {
    if (GenObj.bodyManager) GenObj.bodyManager->SetEmblemColor(Res.EmblemColor);
}

void SetParts::NeonSetup_Generate() {
    if (!GenObj.bodyManager) return;
    GenObj.bodyManager->NeonSetup(Res.NeonPropaties);
    GenObj.bodyManager->NeonSwitch(true);
}

// --- after a choice ----------------------------------------------------------------------------------------------------------

void SetParts::HeadLightSetup() {
    // The part goes on first. The later steps fetch headLightPropety() anew, so they act on the
    // lamp the body manager holds after the change.
    Run({&SetParts::HeadLightSetup_Generate, &SetParts::HeadLightMaterialSetup_Generate, &SetParts::TrimColorSetup_Generate,
         &SetParts::LightColorSetup_Generate});
}
void SetParts::HeadLightMaterialSetup() {
    // The lamp itself stays; its paint is computed first because the next step reads it.
    Run({&SetParts::HeadLightColorSetup_Generate, &SetParts::HeadLightMaterialSetup_Generate, &SetParts::TrimColorSetup_Generate});
}
void SetParts::TailLightSetup() {
    Run({&SetParts::TailLightSetup_Generate, &SetParts::TailLightMaterialSetup_Generate, &SetParts::TrimColorSetup_Generate});
}
void SetParts::TailLightMaterialSetup() {
    Run({&SetParts::TailLightColorSetup_Generate, &SetParts::TailLightMaterialSetup_Generate, &SetParts::TrimColorSetup_Generate});
}
void SetParts::ExhaustSetup() {
    // The colour follows the part because ExhaustPaintSetup_Generate paints the exhausts the body
    // manager holds at that moment.
    Run({&SetParts::ExhaustSetup_Generate, &SetParts::ExhaustPaintSetup_Generate, &SetParts::TrimColorSetup_Generate});
}
void SetParts::EmblemSetup() { Run({&SetParts::EmblemSetup_Generate, &SetParts::EmblemColorSetup_Generate}); }

} // namespace game
