/*
 * Holds the car and garage that the screens share and builds both as tasks on one builder. The
 * import methods merely note the wanted car and look; LoadCar compares them with the last build
 * and then continues or replaces the task. A new car is built beside the former one and exchanged
 * for it at the end, whereas a garage is removed before the next is loaded. Both tasks call
 * SeatCar, so either may finish first. A change to the order of steps must keep shared() truthful
 * at each wait, since other screens read it meanwhile.
 */
#include "engine/picture/device/SkyTexture.h"
#include "game/car/assembler/PartsDatas.h"
#include "game/car/assembler/SetParts.h"
#include "game/car/body/BodyManager.h"
#include "game/car/body/CarManager.h"
#include "game/car/garage/CarNameBoard.h"
#include "game/car/garage/GarageCarController.h"
#include "game/car/garage/InstancedGarageData.h"
#include "game/gamedata/AssetListManager.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/master/CarMasters.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/menus/customize/CarGeneratorCoroutinePlayer.h"
#include "game/menus/customize/SharedGarage.h"
#include "game/sound/SoundManager.h"

namespace game {

// --- what all share -------------------------------------------------------------------------------------------------

MenuGUI_IncludeCar::Shared& MenuGUI_IncludeCar::shared() {
    static PerRun<Shared> stage;
    return *stage;
}

// A second call while muted must return early, or it would note 0 as the volume to bring back.
void MenuGUI_IncludeCar::Shared::MuteCar() {
    if (se3DAudioVolume) return;
    se3DAudioVolume = SoundManager::se3DVolume();
    SoundManager::se3DVolume(0);
}

// Taking the noted volume out makes a second call harmless to the setting; both RestCar and the
// end of a build come here.
void MenuGUI_IncludeCar::Shared::UnmuteCar() {
    if (se3DAudioVolume) SoundManager::se3DVolume(*std::exchange(se3DAudioVolume, {}));
}

// Also true while that car is still being built, because its id and look are noted when the build
// begins. isBuilt tells whether it is done.
bool MenuGUI_IncludeCar::Shared::IsBuiltFor(const Car& car, const Look& look) const {
    return builtLook && car && look && builtCarId == car->id() && builtLook->LooksLike(*look);
}

// A garage on its way counts at once. A car counts at once if none stands there, else after the
// patience has run out: with a build begun at 10.0 the former car is left in view until 10.4.
bool MenuGUI_IncludeCar::Shared::isLoadingSeen() const {
    static constexpr double patience = 0.4;                   // seconds
    const bool isBuilding = instanceCarCoroutinePlayer && !instanceCarCoroutinePlayer->isFinished();
    return instanceGarageCoroutine.running() || (isBuilding && (!currentCar || RealNow() > buildBegan + patience));
}

// The wish is kept even without a car, and the next build takes it from m_IsLighting.
void MenuGUI_IncludeCar::Shared::SetLights(bool isLighting) {
    m_IsLighting = isLighting;
    if (carManager) carManager->OnNight = isLighting;
}

Ref<CarManager> MenuGUI_IncludeCar::instancedCar() {
    // During a build carManager still belongs to the former car, so the builder has to be asked
    // first.
    const auto builder = shared().instanceCarCoroutinePlayer;
    return builder && builder->isFinished() ? shared().carManager : nullptr;
}
const MenuGUI_IncludeCar::Car& MenuGUI_IncludeCar::currentCarState() { return shared().currentCarState; }
Ref<SetParts> MenuGUI_IncludeCar::setParts() { return MainManagements::GetSetParts(); }
Ref<SkyTexture> MenuGUI_IncludeCar::GarageCube() { return shared().garageData ? shared().garageData->cubeMap : nullptr; }

Ref<SceneObject> MenuGUI_IncludeCar::carViewTarget() {
    auto& target = shared().m_CarViewTarget;
    if (!target) target = NewObject("CarViewTarget");
    return target;
}

bool MenuGUI_IncludeCar::isInstancingCarOrGarage() {
    const auto builder = shared().instanceCarCoroutinePlayer;
    return (builder && !builder->isFinished()) || isInstancingGarage();
}
bool MenuGUI_IncludeCar::isInstancingGarage() { return shared().instanceGarageCoroutine.running(); }
bool MenuGUI_IncludeCar::isCompletedInstanceCar() { return bool(instancedCar()); }
bool MenuGUI_IncludeCar::isCompletedGarageInstance() { return bool(shared().currentGarage); }

// Hides and shows what stands there without touching the build state, so nothing is built anew
// afterwards. Parts that are not there yet are passed over.
void MenuGUI_IncludeCar::SetActiveCarAndGarage(bool isActive) {
    const Shared& stage = shared();
    if (stage.currentCar) stage.currentCar->SetActive(isActive);
    if (stage.currentGarage) stage.currentGarage->SetActive(isActive);
    if (stage.garageCarController) stage.garageCarController->object().SetActive(isActive);
}

// --- the car to show ------------------------------------------------------------------------------------------------

void MenuGUI_IncludeCar::ImportCarFromCustomizeState(Look state, Car car) {
    shared().currentCarState = std::move(car);
    shared().currentCustomizeState = std::move(state);
}

void MenuGUI_IncludeCar::ImportCarFromCustomizeState(Look state, const std::string& carId) {
    ImportCarFromCustomizeState(std::move(state), std::make_shared<CarState>(carId));
}

// An empty slot leaves the car noted before in place.
void MenuGUI_IncludeCar::ImportCarFromSavedata(int CarSlot, int CustomizeStateSlot) {
    const auto car = StatusDataBase::current()->carState[CarSlot];
    if (car) ImportCarFromCustomizeState(car->customizeState.at(size_t(CustomizeStateSlot)), car);
}

void MenuGUI_IncludeCar::ImportCurrentDrivingCarFromSavedata() {
    const auto car = StatusDataBase::current()->carState.currentSelectRideCar();
    const auto look = car ? car->currentSelectExteriorCustomState() : nullptr;
    if (look) ImportCarFromCustomizeState(look, car);
}

void MenuGUI_IncludeCar::ImportCarFromOriginal(const std::string& car) {
    const auto state = std::make_shared<CarState>(car);
    ImportCarFromCustomizeState(state->customizeState.front(), state);
}

// --- building it ----------------------------------------------------------------------------------------------------

void MenuGUI_IncludeCar::LoadCar(bool onTheWay) {
    const Shared& stage = shared();
    CarGeneratorCoroutinePlayer& builder = *stage.instanceCarCoroutinePlayer;
    const bool isSame = stage.IsBuiltFor(stage.currentCarState, stage.currentCustomizeState);
    // Example: while A is being built, a call for A continues that task, and a call for B replaces
    // it unless onTheWay is set. If the builder has finished, a task is started even for the same
    // car, and LoadCarInternal returns early when that car still stands there.
    if (!builder.isFinished() && (onTheWay || isSame)) builder.Run();
    else builder.Run(LoadCarInternal(stage.currentCarState, stage.currentCustomizeState));
}

void MenuGUI_IncludeCar::ExpectCar() {
    const auto car = StatusDataBase::current()->carState.currentSelectRideCar();
    const auto look = car ? car->currentSelectExteriorCustomState() : nullptr;
    if (!look) return;
    // The answers are not needed here. LoadCarInternal asks for the same engine sound later and
    // then has less to wait for.
    SetParts::RequestAll(car->id(), *look);
    AssetListManager::engineSeClipData->GetDataAsync(CarMaster::EngineSoundOf(car->id()));
}

// Removes the standing car and a half built one alike. Clearing builtLook makes IsBuiltFor false,
// so the next LoadCar builds again even for the same car.
void MenuGUI_IncludeCar::DestroyCar() {
    Shared& stage = shared();
    StopBurnout();
    if (stage.garageCarController) stage.garageCarController->StopCarEngineAudio();
    Destroy(setParts()->GeneratingCar());
    Destroy(stage.currentCar);
    stage.builtLook = nullptr;
}

void MenuGUI_IncludeCar::CarWears(const Look& state) {
    // During a build builtLook must go on describing the car being built, so the call is ignored
    // then. A copy is kept because the given look may be edited further.
    if (shared().isBuilt) shared().builtLook = Clone(*state);
}

/// The former car stays until the new one can take its place.
FrameTask MenuGUI_IncludeCar::LoadCarInternal(Car car, Look look) {
    Shared& stage = shared();
    const auto parts = setParts();
    // The editor changes the car where it stands; only the assembler knows of it.
    const bool isThere = stage.carManager && stage.isBuilt && stage.IsBuiltFor(car, look) && parts->IsInstancedData(car.get(), *look);
    // Without a car or look the present car stays as it is.
    if (!car || !look || isThere) co_return;
    // A replaced build may have left a half built car with the assembler. It goes, unless it is
    // the very car that stands in the garage.
    if (parts->GeneratingCar() != stage.currentCar) Destroy(parts->GeneratingCar());
    // Noted before the first wait, so that a LoadCar during the build can tell that this car is
    // already on its way. The look is copied, or later edits would change both sides of the
    // comparison.
    stage.builtCarId = car->id();
    stage.builtLook = Clone(*look);
    stage.isBuilt = false;
    stage.buildBegan = RealNow();
    const std::string sound = CarMaster::EngineSoundOf(car->id());
    AssetListManager::engineSeClipData->GetDataAsync(sound);  // comes while the car is built
    co_await NextFrame();

    co_await parts->ApplyCustomizeData(car->id(), *look);
    parts->Target(nullptr);
    co_await parts->CarSetup(false);
    const Ref<SceneObject> result = parts->Result();
    // A failed build takes the former car away too, and leaves builtLook empty so that another try
    // is possible.
    if (!result) co_return DestroyCar();
    // The new car stays silent until it has taken the former one's place.
    stage.MuteCar();
    const auto built = result->Get<CarManager>();
    built->Accell = 0;
    built->StaringEngine = true;
    built->OnBlurEffect = false;
    // Set directly, as SetLights still reaches the former car here.
    built->OnNight = stage.m_IsLighting;
    built->BodyManager->SetupExhaustEffects();
    co_await NextFrame();

    const auto engine = AssetListManager::engineSeClipData->GetDataAsync(sound);
    co_await Finished(engine);
    co_await NextFrame();

    // From here to SeatCar there is no wait, so no other task meets a half exchanged car. The
    // burnout ends first, while the controller still has the former car.
    StopBurnout();
    Destroy(stage.currentCar);
    stage.currentCar = result;
    stage.carManager = built;
    stage.isBuilt = true;
    // The player may have switched the lamps during the waits above, after the new car had taken
    // its setting.
    stage.SetLights(stage.m_IsLighting);
    stage.UnmuteCar();
    stage.SeatCar();
    if (!stage.garageCarController) co_return;
    stage.garageCarController->SetCarEngineAudio(engine->asset());
    stage.garageCarController->SetCarManager(built);
}

/// Where the garage has its place for it.
void MenuGUI_IncludeCar::Shared::SeatCar() {
    // Called after a car and after a garage has come. Without a garage the car stands at the
    // origin with floor height 0, and moves when the garage arrives.
    if (!carManager) return;
    const auto place = garageData ? garageData->target : nullptr;
    carManager->Target = place;
    carManager->worldYPosition(place ? place->worldPosition().y : 0);
    currentCar->worldPosition(place ? place->worldPosition() : Vector3(0));
    currentCar->worldRotation(place ? place->worldRotation() : NoRotation);
}

// --- the garage -----------------------------------------------------------------------------------------------------

static std::shared_ptr<GarageState> ChosenGarage() {
    const GarageListState& garages = StatusDataBase::current()->garageState;
    const auto chosen = garages.currentSelectGarage();
    // The list may give nothing for the first place either, so callers test the result.
    return chosen ? chosen : garages[0];
}

/// Its files arrive while the former screen leaves.
void MenuGUI_IncludeCar::OnPreInitialize(bool, bool) {
    const auto garage = shared().currentGarage ? nullptr : ChosenGarage();
    if (garage) AssetListManager::garageData->GetDataAsync(garage->id());
}

void MenuGUI_IncludeCar::LoadGarage() {
    if (const auto garage = ChosenGarage()) LoadGarage(garage->id());
}

void MenuGUI_IncludeCar::LoadGarage(int garageIndex) {
    if (const auto garage = status()->savedata->garageState[garageIndex]) LoadGarage(garage->id());
}

void MenuGUI_IncludeCar::LoadGarage(const std::string& garageId) {
    Shared& stage = shared();
    // The id alone is not enough: it stays noted when the garage itself has gone, and the garage
    // must then be loaded again.
    if (stage.garageId == garageId && (stage.currentGarage || isInstancingGarage())) return;
    stage.instanceGarageCoroutine.Stop();
    // Empty if no garage stands, for example when the load just stopped had already removed it;
    // there is then nothing to fall back on.
    const std::string former = stage.currentGarage ? stage.garageId : "";
    stage.instanceGarageCoroutine = stage.instanceCarCoroutinePlayer->Start(LoadGarageInternal(this, garageId, former));
}

static Ref<SceneObject> NewGarage(const std::string& id, const Ref<GarageData>& data) {
    if (data && data->garage) return Instantiate(data->garage);
    Log(LogKind::Error, "LoadGarageError: there is no garage " + id);
    return nullptr;
}

/// Never two at once. Only one that stands there becomes the player's choice.
FrameTask MenuGUI_IncludeCar::LoadGarageInternal(Ref<MenuGUI_IncludeCar> screen, std::string garageId, std::string former) {
    Shared& stage = shared();
    // The former garage goes first, and the cache is emptied a frame later, before the next files
    // are asked for.
    if (stage.currentGarage) {
        Destroy(stage.currentGarage);
        co_await NextFrame();
        AssetListManager::garageData->ClearCache();
    }
    // With B wanted and A as the former one, B is tried first and A is skipped once B stands. If B
    // is missing, A is loaded again, and garageId ends as A.
    for (const std::string& id : {garageId, former}) {
        if (id.empty() || stage.currentGarage) continue;
        // Noted before the wait, so that LoadGarage recognises a garage on its way.
        stage.garageId = id;
        const auto requiest = AssetListManager::garageData->GetDataAsync(id);
        co_await Finished(requiest);
        stage.currentGarage = NewGarage(id, requiest->asset());
    }
    if (!stage.currentGarage) co_return;
    // The id may be the former one here, so a garage that failed to load is not stored as chosen.
    StatusDataBase::current()->garageState.currentSelectGarageId(stage.garageId);
    stage.garageData = stage.currentGarage->Get<InstancedGarageData>();
    stage.currentGarage->ResetPose();
    stage.garageData->LookTargetDirectionThisGarage();
    stage.garageData->SetWorldZeroPositionThisGarage();
    stage.garageData->SetRenderSetting();
    // Comes after the garage has been turned and moved, because it reads the world place of the
    // garage's target.
    stage.SeatCar();
    CarNameBoard::ShowCar(stage.builtCarId);
    // The screen may have gone during the load. The next one attaches the garage in PrepareStage.
    if (screen) screen->AttachGarage();
}

} // namespace game
