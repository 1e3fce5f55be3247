/*
 * Presents the drawn agents one at a time, each with a car chosen by the item's rarity.
 * CutsceneInitializeInternal() requests the files, then builds the cars below _carRoot and leaves
 * them hidden. InitializeOneItem() shows the fitting car and fills in the name, the images and the
 * plus values. From then on OnLateUpdate() carries isStartingEngine and onNightLight over to the
 * sound and the car.
 */
#include "game/presentation/cutscenes/AgentGachaCutscene.h"
#include "engine/data/JsonText.h"
#include "engine/interface/canvas/Image.h"
#include "engine/interface/text/Label.h"
#include "engine/sound/SoundSource.h"
#include "game/car/assembler/SetParts.h"
#include "game/car/body/AnimationCarController.h"
#include "game/car/body/BodyManager.h"
#include "game/car/body/CarEffectController.h"
#include "game/car/body/CarEffectPosititioning.h"
#include "game/car/body/CarManager.h"
#include "game/gamedata/AssetListManager.h"
#include "game/gamedata/master/CarMasters.h"
#include "game/gamedata/status/ExteriorCustomState.h"
#include "game/ui/widgets/viewers/TextAutoFormat.h"

namespace game {

/// The files of all cars arrive side by side.
FrameTask AgentGachaCutscene::CutsceneInitializeInternal() {
    for (int i = 0; i < itemCount(); ++i) {
        // Rarities count from 1 and the pattern from 0, so rarity 3 takes entry 2. The pattern
        // needs an entry for each rarity that can be drawn.
        const AgentRideCar& ride = _rarityCarPattern[size_t(rarityOf(i) - 1)];
        SetParts::RequestAll(ride.carId, ride.look());
        AssetListManager::engineSeClipData->GetDataAsync(CarMaster::EngineSoundOf(ride.carId));
    }
    // One after the other, because all builds share _setParts, and its target and result belong to
    // the car in work.
    for (int i = 0; i < itemCount(); ++i) co_await BuildCar(rarityOf(i));
    co_await EndOfFrame();
}

FrameTask AgentGachaCutscene::BuildCar(int rarity) {
    // The reference is held across the waits below, so the pattern must not change its size during
    // a build.
    AgentRideCar& ride = _rarityCarPattern[size_t(rarity - 1)];
    // Items of one rarity share a car: rarities 3, 3 and 1 build two cars, and the second 3
    // returns here.
    if (ride.cachedCarManager || !_setParts) co_return;
    // Requested before the parts but awaited last, so the sound loads while the car is being
    // built.
    const auto engine = AssetListManager::engineSeClipData->GetDataAsync(CarMaster::EngineSoundOf(ride.carId));
    co_await Hurry(_setParts->ApplyCustomizeData(ride.carId, ride.look()));
    _setParts->Target(_carRoot);
    co_await Hurry(_setParts->CarSetup(true));
    const auto car = _setParts->Result();
    // Nothing is cached then, so the next item of this rarity tries again, and InitializeOneItem()
    // copes with the missing car.
    if (!car) co_return;
    ride.cachedCarManager = car->Get<CarManager>();
    ride.cachedCarManager->AnimCarController = _animationCarController;
    if (ride.cachedCarManager->BodyManager) ride.cachedCarManager->BodyManager->SetupExhaustEffects();
    car->SetParent(_carRoot, Keep::Local);
    car->ResetPose();
    // Hidden until its item comes up, as all the cars stand in the same place.
    car->SetActive(false);

    co_await Finished(engine);
    ride.cachedEngineClip = engine->asset();
}

void AgentGachaCutscene::InitializeOneItem(int index) {
    const AgentParameter& agent = itemStateList[size_t(index)];
    // The car of the item before may be of another rarity, so all are hidden before one is shown.
    for (const AgentRideCar& ride : _rarityCarPattern)
        if (ride.cachedCarManager) ride.cachedCarManager->object().SetActive(false);
    const AgentRideCar& ride = _rarityCarPattern[size_t(rarityOf(index) - 1)];
    // May be null if the build gave no car. The name, images and values are filled in all the
    // same.
    m_Car = ride.cachedCarManager;
    if (_engineAudio) _engineAudio->clip = ride.cachedEngineClip;
    if (m_Car) {
        m_Car->object().SetActive(true);
        if (_carEffectController) _carEffectController->carManager(m_Car);
        if (_positioning) _positioning->SetPosition(m_Car);
    }
    if (_agentNameSlot) _agentNameSlot->text(agent.agentName);
    for (const auto& image : _agentImageSlot) {
        if (!image) continue;
        image->sprite(agent.agentImage);
        image->enabled(bool(agent.agentImage));               // one that did not arrive would be a blank card
    }
    if (m_PlusValueRoot) m_PlusValueRoot->SetActive(agent.isSynthesisAgent);
    if (m_BeforePlusValue) m_BeforePlusValue->TrySetValue(agent.beforePlusValue);
    if (m_AfterPlusValue) m_AfterPlusValue->TrySetValue(agent.afterPlusValue);
}

void AgentGachaCutscene::OnLateUpdate() {
    // The exchange stores the new state and returns the old one, so the sound starts or stops on a
    // change and not in every frame.
    if (std::exchange(m_IsHeard, isStartingEngine) != isStartingEngine && _engineAudio) {
        if (isStartingEngine) _engineAudio->Play();
        else _engineAudio->Stop();
    }
    if (!m_Car) return;
    // Takes over the height alone and leaves the car's other two coordinates as they are.
    m_Car->worldYPosition(object().worldPosition().y);
    m_Car->StaringEngine = isStartingEngine;
    m_Car->OnNight = m_Car->OnBlurEffect = onNightLight;
}

ExteriorCustomState AgentGachaCutscene::AgentRideCar::look() const {
    ExteriorCustomState look;
    // Without data the car keeps the look of a default ExteriorCustomState.
    if (!customizeData.empty()) FromJson(customizeData, look);
    return look;
}

void AgentGachaCutscene::AgentRideCar::fields(Fields& f) { f("carId", carId)("customizeData", customizeData); }

void AgentGachaCutscene::fields(Fields& f) {
    GachaPresentation::fields(f);
    f("_engineAudio", _engineAudio)("_agentImageSlot", _agentImageSlot)("_agentNameSlot", _agentNameSlot);
    f("m_PlusValueRoot", m_PlusValueRoot)("m_BeforePlusValue", m_BeforePlusValue)("m_AfterPlusValue", m_AfterPlusValue);
    f("_setParts", _setParts)("_carRoot", _carRoot)("_animationCarController", _animationCarController);
    f("_positioning", _positioning)("_carEffectController", _carEffectController)("_rarityCarPattern", _rarityCarPattern);
    f("isStartingEngine", isStartingEngine)("onNightLight", onNightLight);
}

} // namespace game
