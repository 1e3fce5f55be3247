#include "game/car/assembler/SetPartsSteps.h"
#include "game/car/assembler/SetPartsTemplates.h"
#include "game/car/body/BodyManager.h"
#include "game/car/parts/BodyKitPropety.h"
#include "game/car/parts/EtcPartsPropety.h"
#include "game/car/parts/HoodPropety.h"
#include "game/car/parts/RearHatchProperty.h"
#include "game/car/parts/RearSpoilerPropety.h"
#include "game/car/parts/RoofscoupPropety.h"
#include "game/car/surfaces/SetPartsResources.h"
#include "game/car/wheels/WheelManager.h"

// The large pieces of the body, and what follows the trim.
namespace game {

using Own = Status::PartsResources;
using Shared = SetPartsResources::DefaultParts;
using Live = PartsResources;

FrameTask SetParts::BodyKitApplyData(std::string state) {
    return ApplyTemplate(*AssetListManager::bodyKitData, {&Own::BodyKit, &Shared::bodyKit, &Live::BodyKit, &Look::bodyKit}, state);
}
FrameTask SetParts::HoodApplyData(std::string state) {
    return ApplyTemplate(*AssetListManager::hoodData, {&Own::Hood, &Shared::hood, &Live::Hood, &Look::hood}, state);
}
FrameTask SetParts::RearHatchApplyData(std::string state) {
    return ApplyTemplate(*AssetListManager::rearHatchData, {&Own::RearHatch, &Shared::rearHatch, &Live::RearHatch, &Look::rearHatch},
                         state);
}
FrameTask SetParts::RearSpoilerApplyData(std::string state) {
    return ApplyTemplate(*AssetListManager::rearSpoilerData, *AssetListManager::uniqueRearSpoilerData,
                         {&Own::RearSpoiler, &Shared::rearSpoiler, &Live::RearSpoiler, &Look::rearSpoiler}, state);
}
FrameTask SetParts::RoofscoupApplyData(std::string state) {
    return ApplyTemplate(*AssetListManager::roofScoopData, *AssetListManager::uniqueRoofScoopData,
                         {&Own::Roofscoup, &Shared::roofscoup, &Live::Roofscoup, &Look::roofscoup}, state);
}

// --- placing -----------------------------------------------------------------------------------------------------------

void SetParts::BodyKitSetup_Generate() {
    if (!GenObj.bodyManager || !GenObj.wheelManager) return;
    GenObj.bodyManager->SetBodyKit(OrShared(Res.BodyKit, &Shared::bodyKit));
    const auto& bodyKit = GenObj.bodyManager->bodyKitPropety();
    if (!bodyKit) return;
    GenObj.wheelManager->SetCriteriaOffset(bodyKit->FrontWheelOffset(), bodyKit->RearWheelOffset());
    bodyKit->SetShadowHeight(roadHeight);
}

void SetParts::HoodSetup_Generate() {
    if (GenObj.bodyManager) GenObj.bodyManager->SetHood(OrShared(Res.Hood, &Shared::hood));
}

void SetParts::RearHatchSetup_Generate() {
    if (GenObj.bodyManager) GenObj.bodyManager->SetRearHatch(OrShared(Res.RearHatch, &Shared::rearHatch));
}

void SetParts::RearSpoilerSetup_Generate() {
    if (GenObj.bodyManager) GenObj.bodyManager->SetRearSpoiler(OrShared(Res.RearSpoiler, &Shared::rearSpoiler));
}

void SetParts::RoofscoupSetup_Generate() {
    if (GenObj.bodyManager) GenObj.bodyManager->SetRoofscoup(OrShared(Res.Roofscoup, &Shared::roofscoup));
}

// --- mixing the paints ---------------------------------------------------------------------------------------------------

void SetParts::BodyKitColorSetup_Generate() { bodyKitColor = VinylPaintFor(Res.bodySurface); }
void SetParts::HoodColorSetup_Generate() { hoodColor = VinylPaintFor(Res.hoodSurface); }
void SetParts::RearHatchColorSetup_Generate() { rHatchColor = VinylPaintFor(Res.rearHatchSurface); }

void SetParts::RearSpoilerColorSetup_Generate() {
    rSpoColor = PlainPaintOf(Res.rearSpoilerSurface);
    SetMaterialFromColorType(rSpoColor, Res.rearSpoilerSurface);
}

// Scoop and mirrors have no paint of their own.
void SetParts::RoofscoopColorSetup_Generate() {
    rScoopColor = PlainPaintOf(Res.bodySurface);
    SetMaterialFromColorType(rScoopColor, Res.roofScoopSurface);
}

void SetParts::SideMirrorColorSetup_Generate() {
    sMirrorColor = PlainPaintOf(Res.bodySurface);
    SetMaterialFromColorType(sMirrorColor, Res.sideMirrorSurface);
}

// --- painting --------------------------------------------------------------------------------------------------------------

void SetParts::BodyKitMaterialSetup_Generate() {
    if (!GenObj.bodyManager || !GenObj.bodyManager->bodyKitPropety()) return;
    const auto& bodyKit = GenObj.bodyManager->bodyKitPropety();
    bodyKit->SetSimpleBodyColor(bodycolor);
    bodyKit->SetAdvancedBodyColor(bodycolor);
    bodyKit->SetReplaceMaterialBodyColor(bodyKitColor);
}

void SetParts::HoodMaterialSetup_Generate() {
    if (!GenObj.bodyManager || !GenObj.bodyManager->hoodPropety()) return;
    GenObj.bodyManager->hoodPropety()->SetSimpleBodyColor(hoodColor);
    GenObj.bodyManager->hoodPropety()->SetAdvancedBodyColor(hoodColor);
}

void SetParts::RearHatchMaterialSetup_Generate() {
    if (!GenObj.bodyManager || !GenObj.bodyManager->rearHatchPropety()) return;
    GenObj.bodyManager->rearHatchPropety()->SetSimpleBodyColor(rHatchColor);
    GenObj.bodyManager->rearHatchPropety()->SetAdvancedBodyColor(rHatchColor);
}

void SetParts::RearSpoilerMaterialSetup_Generate() {
    if (GenObj.bodyManager && GenObj.bodyManager->rearSpoilerPropety())
        GenObj.bodyManager->rearSpoilerPropety()->SetSimpleBodyColor(rSpoColor);
}

void SetParts::RoofscoupMaterialSetup_Generate() {
    if (GenObj.bodyManager && GenObj.bodyManager->roofscoupPropety())
        GenObj.bodyManager->roofscoupPropety()->SetSimpleBodyColor(rScoopColor);
}

void SetParts::SideMirrorMaterialSetup_Generate() {
    if (GenObj.bodyManager && GenObj.bodyManager->etcPartsPropety) GenObj.bodyManager->etcPartsPropety->SetSideMirrorColor(sMirrorColor);
}

void SetParts::EtcPartsColorSetup_Generate() {
    if (!GenObj.bodyManager || !GenObj.bodyManager->etcPartsPropety) return;
    GenObj.bodyManager->etcPartsPropety->SetSimpleBodyColor(bodycolor);
    GenObj.bodyManager->etcPartsPropety->SetAdvancedBodyColor(bodycolor);
}

void SetParts::TrimColorSetup_Generate() {
    if (!GenObj.bodyManager) return;
    GenObj.bodyManager->SetTrimColors(Res.TrimColor);
    if (GenObj.bodyManager->etcPartsPropety) GenObj.bodyManager->etcPartsPropety->SetTrimColor(Res.TrimColor);
}

// --- after a choice ----------------------------------------------------------------------------------------------------------

void SetParts::BodyKitSetup() {
    Run({&SetParts::BodyKitSetup_Generate, &SetParts::BodyKitMaterialSetup_Generate, &SetParts::NumberPlateSetup_Generate,
         &SetParts::EmblemSetup_Generate, &SetParts::EmblemColorSetup_Generate, &SetParts::NeonSetup_Generate,
         &SetParts::ExhaustSetup_Generate, &SetParts::ExhaustPaintSetup_Generate, &SetParts::WheelBoxSetup_Generate,
         &SetParts::TrimColorSetup_Generate});
}
void SetParts::BodyKitMaterialSetup() { Run({&SetParts::BodyKitColorSetup_Generate, &SetParts::BodyKitMaterialSetup_Generate}); }
void SetParts::HoodSetup() {
    Run({&SetParts::HoodSetup_Generate, &SetParts::HoodMaterialSetup_Generate, &SetParts::EmblemSetup_Generate,
         &SetParts::EmblemColorSetup_Generate, &SetParts::TrimColorSetup_Generate});
}
void SetParts::HoodMaterialtSetup() { Run({&SetParts::HoodColorSetup_Generate, &SetParts::HoodMaterialSetup_Generate}); }
void SetParts::RearHatchSetup() {
    Run({&SetParts::RearHatchSetup_Generate, &SetParts::RearHatchMaterialSetup_Generate, &SetParts::NumberPlateSetup_Generate,
         &SetParts::EmblemSetup_Generate, &SetParts::EmblemColorSetup_Generate, &SetParts::TrimColorSetup_Generate});
}
void SetParts::RearHatchMaterialSetup() { Run({&SetParts::RearHatchColorSetup_Generate, &SetParts::RearHatchMaterialSetup_Generate}); }
void SetParts::RearSoilerSetup() {
    Run({&SetParts::RearSpoilerSetup_Generate, &SetParts::RearSpoilerMaterialSetup_Generate, &SetParts::TrimColorSetup_Generate});
}
void SetParts::RearSoilerMaterialSetup() { Run({&SetParts::RearSpoilerColorSetup_Generate, &SetParts::RearSpoilerMaterialSetup_Generate}); }
void SetParts::RoofscoupSetup() {
    Run({&SetParts::RoofscoupSetup_Generate, &SetParts::RoofscoupMaterialSetup_Generate, &SetParts::TrimColorSetup_Generate});
}
void SetParts::RoofscoupMaterialSetup() { Run({&SetParts::RoofscoopColorSetup_Generate, &SetParts::RoofscoupMaterialSetup_Generate}); }
void SetParts::SideMirrorMaterialSetup() { Run({&SetParts::SideMirrorColorSetup_Generate, &SetParts::SideMirrorMaterialSetup_Generate}); }

void SetParts::BodyColorSetup() {
    Run({&SetParts::BodyColorSetup_Generate, &SetParts::BodyKitColorSetup_Generate, &SetParts::RearSpoilerColorSetup_Generate,
         &SetParts::RearHatchColorSetup_Generate, &SetParts::HoodColorSetup_Generate, &SetParts::HeadLightColorSetup_Generate,
         &SetParts::TailLightColorSetup_Generate, &SetParts::RoofscoopColorSetup_Generate, &SetParts::SideMirrorColorSetup_Generate,
         &SetParts::BodyKitMaterialSetup_Generate, &SetParts::HeadLightMaterialSetup_Generate, &SetParts::TailLightMaterialSetup_Generate,
         &SetParts::HoodMaterialSetup_Generate, &SetParts::RoofscoupMaterialSetup_Generate, &SetParts::RearSpoilerMaterialSetup_Generate,
         &SetParts::RearHatchMaterialSetup_Generate, &SetParts::SideMirrorMaterialSetup_Generate, &SetParts::EtcPartsColorSetup_Generate});
}

// What is of metal takes the trim's colour too.
void SetParts::TrimColorSetup() {
    TrimColorSetup_Generate();
    const auto repaint = [this](const Surface& surface, std::initializer_list<Step> steps) {
        if (surface.materialType == BodyColor::CarMaterialType::Metal) Run(steps);
    };
    repaint(Res.bodySurface, {&SetParts::BodyKitMaterialSetup});
    repaint(Res.rearSpoilerSurface, {&SetParts::RearSoilerMaterialSetup});
    repaint(Res.hoodSurface, {&SetParts::HoodMaterialtSetup});
    repaint(Res.headLightSurface, {&SetParts::HeadLightColorSetup_Generate, &SetParts::HeadLightMaterialSetup_Generate});
    repaint(Res.tailLightSurface, {&SetParts::TailLightColorSetup_Generate, &SetParts::TailLightMaterialSetup_Generate});
    repaint(Res.rearHatchSurface, {&SetParts::RearHatchMaterialSetup});
    repaint(Res.roofScoopSurface, {&SetParts::RoofscoupMaterialSetup});
    repaint(Res.sideMirrorSurface, {&SetParts::SideMirrorMaterialSetup});
}

} // namespace game
