#include "game/car/assembler/SetParts.h"
#include "engine/assets/Resources.h"
#include "engine/core/Layers.h"
#include "game/car/assembler/SetPartsSteps.h"
#include "game/car/body/BodyManager.h"
#include "game/car/body/CarManager.h"
#include "game/car/parts/BodyKitPropety.h"
#include "game/car/parts/EtcPartsPropety.h"
#include "game/car/parts/HeadLightPropety.h"
#include "game/car/parts/TailLightPropety.h"
#include "game/car/surfaces/RaceMesh.h"
#include "game/car/wheels/WheelManager.h"
#include "game/gamedata/AssetListManager.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/status/CarState.h"

namespace game {

Ref<SetParts> MainManagements::GetSetParts() { return Shared<SetParts>(); }

// Cars are built out of sight.
static constexpr Vector3 generationPosition(100);

SetParts::SetParts() { Res.customizeState = std::make_shared<ExteriorCustomState>(); }

void SetParts::Target(const Ref<SceneObject>& target) {
    m_Target = target;
    if (target) RoadHeight(target->worldPosition().y);
}

void SetParts::RoadHeight(float worldY) {
    roadHeight = worldY;
    if (GenObj.bodyManager && GenObj.bodyManager->bodyKitPropety()) GenObj.bodyManager->bodyKitPropety()->SetShadowHeight(worldY);
}

const Status::PartsResources& SetParts::defaults() const {
    static const Status::PartsResources none;
    return cachedCarData ? *cachedCarData->defaultResources : none;
}

const Status::PartsResources* SetParts::GetPartsResourcesAsync() const {
    return cachedCarData ? cachedCarData->defaultResources.get() : nullptr;
}

FrameTask SetParts::LoadPartResources() {
    if (cachedCarData && cachedCarDataId == Res.carId) co_return;
    cachedCarDataId = Res.carId;
    cachedCarData = nullptr;
    const auto requiest = AssetListManager::carData->GetDataAsync(Res.carId);
    co_await Finished(requiest);
    cachedCarData = requiest->asset();
}

const std::vector<std::vector<SetParts::Step>>& SetParts::buildSteps() {
    using S = SetParts;
    constexpr auto Front = BodyPosition::Front, Rear = BodyPosition::Rear;
    static const std::vector<std::vector<Step>> groups = {
        {&S::BodyKitSetup_Generate},
        {&S::NeonSetup_Generate},
        {&S::HoodSetup_Generate},
        {&S::RearHatchSetup_Generate},
        {&S::RearSpoilerSetup_Generate},
        {&S::RoofscoupSetup_Generate},
        {&S::HeadLightSetup_Generate},
        {&S::LightColorSetup_Generate},
        {&S::TailLightSetup_Generate},
        {{&S::SetTires, Front}},
        {{&S::SetWheels, Front}, {&S::SetTires, Rear}},
        {{&S::SetWheels, Rear}, &S::ExhaustSetup_Generate},
        {&S::NumberPlateSetup_Generate, &S::EmblemSetup_Generate},
        // All paints are mixed before the first one is used.
        {&S::BodyColorSetup_Generate,           &S::BodyKitColorSetup_Generate,      &S::RearSpoilerColorSetup_Generate,
         &S::RoofscoopColorSetup_Generate,      &S::RearHatchColorSetup_Generate,    &S::SideMirrorColorSetup_Generate,
         &S::HeadLightColorSetup_Generate,      &S::TailLightColorSetup_Generate,    &S::HoodColorSetup_Generate,
         &S::BodyKitMaterialSetup_Generate,     &S::HeadLightMaterialSetup_Generate, &S::TailLightMaterialSetup_Generate,
         &S::ExhaustPaintSetup_Generate,        &S::HoodMaterialSetup_Generate,      &S::RoofscoupMaterialSetup_Generate,
         &S::RearSpoilerMaterialSetup_Generate, &S::RearHatchMaterialSetup_Generate, &S::SideMirrorMaterialSetup_Generate,
         &S::EtcPartsColorSetup_Generate,       &S::EmblemColorSetup_Generate,       &S::TrimColorSetup_Generate},
        {{&S::SetWheelColors, Front},
         {&S::SetWheelColors, Rear},
         {&S::SetTirePatterns, Front},
         {&S::SetTirePatterns, Rear},
         {&S::SetPadColors, Front},
         {&S::SetPadColors, Rear}},
        {&S::WindowSetup_Generate},
        {&S::StanceSetup_Generate, &S::WheelBoxSetup_Generate},
    };
    return groups;
}

FrameTask SetParts::CarSetup(bool isCentering) {
    result = Car = nullptr;
    GenObj = {};
    const auto released = PackagedResources().ReleaseUnused();
    co_await NextFrame();
    co_await Finished(released);
    if (!Res.Car) co_return;

    Car = Instantiate(Res.Car, generationPosition, NoRotation, m_Target);
    if (const auto wheels = Car->GetBelow<WheelManager>(Inactive::Too); wheels && cachedCarData)
        wheels->driveType = cachedCarData->driveType;         // before it begins
    co_await NextFrame();
    FindManagers();
    for (const auto& group : buildSteps()) {
        co_await NextFrame();
        for (const Step& step : group) step(*this);
    }
    co_await NextFrame();
    FinishCar();
    co_await Finished(PackagedResources().ReleaseUnused());
    if (isCentering && result) result->ResetPose();
}

void SetParts::FindManagers() {
    if (!Car) return;                                         // its place has gone meanwhile
    if (const auto detail = Car->Get<CarDetail>()) detail->isRace(isRace);
    GenObj.carManager = Car->Get<CarManager>();
    if (!GenObj.carManager) return;
    GenObj.wheelManager = GenObj.carManager->WheelManager;
    GenObj.bodyManager = GenObj.carManager->BodyManager;
    if (GenObj.bodyManager && GenObj.bodyManager->etcPartsPropety) GenObj.bodyManager->etcPartsPropety->Initialize();
    GenObj.carManager->StaringEngine = false;
}

void SetParts::FinishCar() {
    SetRimDecalSize(BodyPosition::All);
    TireSmokeColorSetup_Generate();
    if (GenObj.carManager) {
        GenObj.carManager->Steer = 0;
        GenObj.carManager->ForceUpdate();
    }
    if (Car) Car->layer(LayerNumber("IgnoreLayer"));
    result = Car;
}

bool SetParts::IsInstancedData(const CarState* carState, const ExteriorCustomState& customState) const {
    return carState && IsInstancedData(carState->id(), customState);
}

bool SetParts::IsInstancedData(std::string_view carId, const ExteriorCustomState& customState) const {
    return carId == Res.carId && customState.LooksLike(*Res.customizeState);
}

bool SetParts::IsUseTrimColor() const {
    const Ref<BodyManager>& body = GenObj.bodyManager;
    if (body && (body->IsUseTrimColor() || (body->etcPartsPropety && body->etcPartsPropety->IsUseTrimColor()))) return true;
    for (const Surface* surface : {&Res.bodySurface, &Res.rearSpoilerSurface, &Res.hoodSurface, &Res.headLightSurface,
                                   &Res.tailLightSurface, &Res.rearHatchSurface, &Res.roofScoopSurface, &Res.sideMirrorSurface})
        if (surface->materialType == BodyColor::CarMaterialType::Metal) return true;
    return false;
}

void SetParts::UpdateSSAO() {
    if (!GenObj.bodyManager) return;
    const BodyManager& body = *GenObj.bodyManager;
    if (body.bodyKitPropety()) body.bodyKitPropety()->ForceOnEnable();
    if (body.headLightPropety()) body.headLightPropety()->ForceOnEnable();
    if (body.tailLightPropety()) body.tailLightPropety()->ForceOnEnable();
}

FrameTask Hurry(FrameTask build) {
    constexpr int stepsInAFrame = 100;
    for (int steps = 1; build.Step(); ++steps)
        if (steps % stepsInAFrame == 0) co_await NextFrame();
}

} // namespace game
