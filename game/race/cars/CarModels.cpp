/*
 * Builds the model of a race car from its parts, loads its engine sound beside it and sets it on
 * the road. Both kinds of car choose their master row in SetCustomizeCar and then share
 * InstanceCar, which ends in PlaceModel. The row has to be set first, because InstanceCar asks it
 * for the engine sound. The player's car goes on to take its driving abilities from deck, car and
 * course, and fits the camera's height to the body.
 */
#include "engine/sound/SoundClip.h"
#include "game/car/assembler/PartsResources.h"
#include "game/car/assembler/SetParts.h"
#include "game/car/body/AnimationCarController.h"
#include "game/car/body/BodyManager.h"
#include "game/car/body/CarEffectControllerInRace.h"
#include "game/car/body/CarEffectPosititioning.h"
#include "game/car/body/CarManager.h"
#include "game/gamedata/AssetListManager.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"
#include "game/gamedata/ParameterTotals.h"
#include "game/gamedata/status/ExteriorCustomState.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/race/cars/PlayerCarManager.h"
#include "game/race/cars/RivalCarManager.h"
#include "game/race/driver/LevelGameManager.h"
#include "game/race/driver/Load_Stage.h"

// How the cars of a race get their models, sounds and abilities.

namespace game {

FrameTask AbstractCarManager::LoadEngineSound(std::string id) {
    const auto clip = AssetListManager::engineSeClipData->GetDataAsync(id);
    co_await Finished(clip);
    m_EngineAudioClip = clip->asset();
}

FrameTask AbstractCarManager::InstanceCar(std::string id, std::shared_ptr<ExteriorCustomState> customPattern) {
    const auto setParts = Get<SetParts>();
    if (!setParts || !carInstanceChildTransform) co_return;
    // Started here and awaited after the model, so that both load side by side and the car is not
    // placed before its clip is there.
    const TaskHandle engineSound = Start(LoadEngineSound(m_CarMaster->GetCustomOrDefaultEngineSeId()));
    // Set before the customize data is applied, so that a colour reported from then on reaches the
    // smoke. The function holds the effects themselves, not this manager.
    setParts->SetTireSmokeColorExternal = [effects = m_CarEffectController](Colour colour) {
        if (effects) effects->SetSkidSmokeColor(colour);
    };
    // No pattern means a default ExteriorCustomState.
    co_await Hurry(setParts->ApplyCustomizeData(id, customPattern ? *customPattern : ExteriorCustomState()));
    setParts->isRace = true;
    setParts->Target(carInstanceChildTransform);
    co_await Hurry(setParts->CarSetup(true));
    co_await engineSound;
    const auto car = setParts->Result();
    // Without a model m_CarSetting is left as it was, which is why the player's SetCustomizeCar
    // tests carSetting() before using it.
    if (!car) co_return;
    car->name = object().name + "Car";
    m_CarSetting = car->Get<CarManager>();
    PlaceModel();
    if (m_CarEffectController) m_CarEffectController->SetSkidSmokeColor(setParts->Res.TireSmokeColor);
}

/// Cars look against their own z axis.
void AbstractCarManager::PlaceModel() {
    // Without a stage the car stands at height 0 and drives by day.
    const auto stage = Load_Stage::instance();
    SceneObject& car = m_CarSetting->object();
    const float ground = stage ? stage->groundHeight : 0;
    // Just the height changes; x and z stay where the parent has put the car.
    car.worldPosition(Vector3(car.worldPosition().x, ground, car.worldPosition().z));
    car.angles(Vector3(0, 180, 0));
    car.scale(Vector3(inGameScale));
    m_CarSetting->worldYPosition(ground);
    if (m_CarSetting->BodyManager) m_CarSetting->BodyManager->SetupExhaustEffects();
    m_CarSetting->StaringEngine = true;
    m_CarSetting->OnNight = stage && stage->onLighting;
    m_CarSetting->AnimCarController = animationCarController;
    // Comes last, when place, turn and scale of the car are final.
    if (const auto anchors = Get<CarEffectPosititioning>()) anchors->SetPosition(m_CarSetting);
}

// ------------------------------------------------------------------------------------------------------------- rival

FrameTask RivalCarManager::SetCustomizeCar() {
    m_CarMaster = MasterDataManager::cars()[carStateId];
    co_await InstanceCar(carStateId, customizePatternNumber);
}

// ------------------------------------------------------------------------------------------------------------ player

FrameTask PlayerCarManager::SetCustomizeCar() {
    if (!status()) co_return;
    const auto car = status()->savedata->carState.currentSelectRideCar();
    m_CarMaster = car->GetMaster();
    co_await InstanceCar(car->id(), car->currentSelectExteriorCustomState());
    // Does not depend on the model: if InstanceCar gave up early, the car still gets its speed,
    // acceleration and heat values.
    SetCarAbility();
    const Ref<BodyManager> body = carSetting() ? carSetting()->BodyManager : nullptr;
    if (!body || !body->RoofscoupParent() || !cameraHeightTransform) co_return;
    Vector3 place = cameraHeightTransform->position();        // above the road: the camera may still be on its way to the car
    // The height is taken relative to the car: a roof scoop at 1.4 on a car standing at 0.2 puts
    // the camera at 1.2.
    place.y = body->RoofscoupParent()->worldPosition().y - carSetting()->object().worldPosition().y;
    cameraHeightTransform->position(place);
}

void PlayerCarManager::SetCarAbility() {
    const auto car = status()->savedata->carState.currentSelectRideCar();
    const auto race = LevelGameManager::instance();
    SetAbility(GameMath::GetTotalParameters(race->currentDeck, *car, race->GetCourseAttributes()));
}

} // namespace game
