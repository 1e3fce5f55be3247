/*
 * Runs a screen that looks at the car and garage which all such screens share. Initialize prepares
 * the stage, lets the derived screen name its car, waits for the build as far as needed and starts
 * the view. From then on LateUpdateAfter lets the camera glide after the car and passes the
 * camera's rotation to the garage. OnHide puts the car to rest without destroying it, so the next
 * screen finds it standing. The camera belongs to the screen, while its target, the lamps, the
 * build and the burnout state live in shared().
 */
#include "game/menus/customize/MenuGUI_IncludeCar.h"
#include "engine/assets/Resources.h"
#include "engine/input/Input.h"
#include "engine/interface/controls/Gesture.h"
#include "engine/picture/cameras/Camera.h"
#include "game/car/assembler/SetParts.h"
#include "game/car/body/CarManager.h"
#include "game/car/body/ExteriorSpaces.h"
#include "game/car/garage/GarageCarController.h"
#include "game/car/garage/InstancedGarageData.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/gamedata/status/OptionState.h"
#include "game/menus/customize/CarGeneratorCoroutinePlayer.h"
#include "game/menus/customize/SharedGarage.h"
#include "game/presentation/cameras/Camera360.h"
#include "game/presentation/cameras/CameraLayerController.h"
#include "game/ui/widgets/images/MenuGUIConstDatas.h"
#include "game/ui/widgets/placing/FitCameraSizeRectTransform.h"

namespace game {

// The camera field holds a template until this point and the screen's own copy afterwards. The
// copy stays switched off until Initialize, and OnDestroyed destroys it.
void MenuGUI_IncludeCar::AwakeAfter() {
    MenuGUIContentBase::AwakeAfter();
    if (m_CarViewCamera) {
        m_CarViewCamera = Instantiate(m_CarViewCamera);
        m_CarViewCamera->object().SetActive(false);
        m_CarViewCamera->isEnabledControl = [this] { return m_IsOverUIElementCarViewCamera; };
        if (m_CarViewCameraCollider) {
            // The function holds the area itself and tests it at each call, so touches count as
            // off once the area is gone.
            m_CarViewCamera->isEnabledTouch = [area = m_CarViewCameraCollider] { return area && area->isOver(); };
            if (const auto frame = m_CarViewCameraCollider->Get<FitCameraSizeRectTransform>()) frame->camera(m_CarViewCamera->camera());
        }
    }
    // Asked through the virtual method and outside the block above, because a derived screen may
    // name another camera for the garage to follow.
    if (const auto camera = garageFollowingCamera()) {
        camera->background = MenuGUIConstDatas::carViewCameraBackground();
        m_CameraLayerController = camera->Get<CameraLayerController>();
    }
}

void MenuGUI_IncludeCar::OnDestroyed() {
    if (m_CarViewCamera) Destroy(&m_CarViewCamera->object());
    MenuGUIContentBase::OnDestroyed();
}

// --- coming and going -----------------------------------------------------------------------------------------------

FrameTask MenuGUI_IncludeCar::Initialize(bool isStart, bool isTriggerBackButton) {
    // Must be asked before carViewTarget() is called: that call creates a missing target, and the
    // answer would then be false in a new scene too.
    const bool isNewTarget = !shared().m_CarViewTarget;
    if (m_CarViewCamera) {
        m_CarViewCamera->target(carViewTarget());
        m_CarViewCamera->object().SetActive(true);
    }
    // Once a scene: what the player switches counts on all these screens. A lost race puts them out; none switches them on.
    if (isNewTarget) shared().SetLights(std::exchange(currentData()->isLastRaceWon, {}).value_or(true) && OptionState::menuCarLight());
    // Handlers are added at the first start, so a return to the screen does not add them again.
    if (isStart) ListenToTouches();
    co_await PrepareStage();

    // The garage load that PrepareStage waits for fills garageData, so this cannot move further
    // up. With the floor at 0 and a height difference of 0.1 the target starts at 0.34.
    if (isNewTarget && shared().garageData) {
        constexpr float middleOfCars = 0.24f;                 // above the floor, as long as none is there
        const Vector3 floor = shared().garageData->target->worldPosition();
        carViewTarget()->worldPosition(floor + Up * (middleOfCars + m_CarViewTargetHeightDifference));
    }
    // If the car already stands there, this settles the view at once. If not, m_IsCarInView stays
    // false and LateUpdateAfter places the camera when the car comes.
    PlaceCarViewCamera();
    const bool isLoadedCar = RegisterInitializeLoadCar(isStart, isTriggerBackButton);
    if (isLoadedCar) {
        LoadCar(false);
        co_await Until([] { return !shared().instanceCarCoroutinePlayer->isRunning(); });
    }
    // A build of 0.3 seconds is waited for to its end. A longer one lets the screen go on after
    // 0.4 seconds with the loading indicator, and so does a missing former car at once.
    co_await Until([] { return !isInstancingCarOrGarage() || shared().isLoadingSeen(); });    // else the former car is seen here
    InitializeLoadCarCompleted(isStart, isTriggerBackButton, isLoadedCar);

    if (shared().garageCarController && shared().carManager && !isInstancingCarOrGarage())
        shared().garageCarController->PlayCarEngineAudio();
    // Undoes RestCar, which switched the car off when the former screen left.
    if (shared().carManager) shared().carManager->enabled(true);
    // The member must match what is shown, because LateUpdateAfter acts on a difference between it
    // and the real state.
    SetLoadingIndicator(m_IsLoadingShown = shared().isLoadingSeen());
    Input().multiTouch(isEnabledMultiTouch());
}

/// What a scene change has taken away is there again.
FrameTask MenuGUI_IncludeCar::PrepareStage() {
    Shared& stage = shared();
    // The builder comes first, as LoadGarage starts its task on it.
    if (!stage.instanceCarCoroutinePlayer) stage.instanceCarCoroutinePlayer = CarGeneratorCoroutinePlayer::Create();
    // A garage that stands already is attached here; one that is loaded now gets its AttachGarage
    // call at the end of the load.
    if (stage.currentGarage) AttachGarage();
    else LoadGarage();
    if (!stage.garageCarController) {                         // comes meanwhile
        const auto load = PackagedResources().GetAsync<SceneObject>(GarageCarControllerResourcePath);
        co_await Finished(load);
        stage.garageCarController = Instantiate(load->asset())->Get<GarageCarController>();
        setParts()->SetTireSmokeColorExternal = [controller = stage.garageCarController](Colour colour) {
            if (controller) controller->SetTireSmokeColor(colour);
        };
    }
    co_await NextFrame();
    // The wait also ends when no garage could be loaded, so the code that follows still has to
    // test garageData.
    co_await Until([] { return !isInstancingGarage(); });
}

// Not a coroutine itself: the car is at rest as soon as this is called, before anyone waits for
// the returned task.
FrameTask MenuGUI_IncludeCar::OnHide(bool isDestroy) {
    Input().multiTouch(false);
    StopBurnout();
    RestCar();
    if (m_CarViewCamera) m_CarViewCamera->object().SetActive(false);
    return MenuGUIContentBase::OnHide(isDestroy);
}

void MenuGUI_IncludeCar::ShowCarTo(const Ref<SceneObject>& eye) {
    const Shared& stage = shared();
    // This also protects LoadCar below, which uses the builder without a test: garageData is
    // filled by a task that runs on that builder.
    if (!stage.garageData) return;
    eye->worldPosition(stage.garageData->target->worldPosition());
    eye->worldRotation(stage.garageData->target->worldRotation());
    if (const auto camera = eye->GetBelow<Camera>(Inactive::Too))
        stage.garageData->SetCameraFollowingRotation(camera->object().worldRotation());
    LoadCar(true);
    if (stage.carManager) stage.carManager->enabled(true);
}

// Holds an unfinished build instead of dropping it, so LoadCar can continue it later. The volume
// has to come back here, because a build held between its MuteCar and UnmuteCar would leave the 3D
// sounds at 0.
void MenuGUI_IncludeCar::RestCar() {
    Shared& stage = shared();
    if (stage.instanceCarCoroutinePlayer) stage.instanceCarCoroutinePlayer->Stop();
    stage.UnmuteCar();
    if (stage.garageCarController) stage.garageCarController->StopCarEngineAudio();
    if (stage.carManager) stage.carManager->enabled(false);
}

// --- touches --------------------------------------------------------------------------------------------------------

void MenuGUI_IncludeCar::ListenToTouches() {
    if (m_CarLightSwitch) {
        m_CarLightSwitch->count = 2;
        m_CarLightSwitch->onTapped.Add(this, [] { SwitchLights(); });
    }
    if (!m_CarViewCameraCollider) return;
    m_CarViewCameraCollider->onChanged.Add(this, [this](bool isOver) {
        if (isOver) OnOverUIElementCarViewCamera();
    });
    if (const auto longTap = m_CarViewCameraCollider->Get<LongTapGesture>()) {
        longTap->onBegan.Add(this, [] { StartBurnout(); });
        longTap->onEnded.Add(this, [] { StopBurnout(); });
    }
}

// The option is stored as well, since Initialize reads it when a new scene has taken the shared
// state away.
void MenuGUI_IncludeCar::SwitchLights() {
    shared().SetLights(!shared().m_IsLighting);
    OptionState::menuCarLight(shared().m_IsLighting);
}

void MenuGUI_IncludeCar::StartBurnout() {
    if (!shared().garageCarController) return;
    shared().garageCarController->StartBurnout();
    shared().m_IsBurnouting = true;
}

void MenuGUI_IncludeCar::StopBurnout() {
    if (!shared().garageCarController) return;
    shared().garageCarController->StopBurnout();
    shared().m_IsBurnouting = false;
}

bool MenuGUI_IncludeCar::isBurnouting() { return shared().m_IsBurnouting; }

bool MenuGUI_IncludeCar::isEnabledCarLightSwitch() const { return m_CarLightSwitch && m_CarLightSwitch->enabled(); }
void MenuGUI_IncludeCar::isEnabledCarLightSwitch(bool enabled) {
    if (m_CarLightSwitch) m_CarLightSwitch->enabled(enabled);
}
bool MenuGUI_IncludeCar::isControllingCamera() const { return m_CarViewCamera && m_CarViewCamera->isControlling(); }

// --- the picture ----------------------------------------------------------------------------------------------------

Ref<Camera> MenuGUI_IncludeCar::garageFollowingCamera() const { return m_CarViewCamera ? m_CarViewCamera->camera() : nullptr; }

void MenuGUI_IncludeCar::SetLoadingIndicator(bool active) {
    if (m_LoadingIndicator) m_LoadingIndicator->SetActive(active);
    if (m_CameraLayerController)
        m_CameraLayerController->layerMode(active ? CameraLayerMode::ThreeDObjectOnlyEnviroments : CameraLayerMode::ThreeDObject);
}

void MenuGUI_IncludeCar::LateUpdateAfter() {
    MenuGUIContentBase::LateUpdateAfter();
    if (m_IsLoadingShown != shared().isLoadingSeen()) SetLoadingIndicator(m_IsLoadingShown = !m_IsLoadingShown);
    // Moves by a twentieth of what is left in each frame: a camera distance of 4 with a goal of 5
    // becomes 4.05, then 4.0975.
    if (m_IsCarInView) UpdateCarViewTargetPoisition(0.05f);
    else if (instancedCar()) PlaceCarViewCamera();            // it has just come
    const auto camera = garageFollowingCamera();
    if (shared().garageData && camera) shared().garageData->SetCameraFollowingRotation(camera->object().worldRotation());
    m_IsOverUIElementCarViewCamera = true;
}

/// At once, as nobody sees the car yet. What it looks at depends on where it stands, and the other way round.
void MenuGUI_IncludeCar::PlaceCarViewCamera() {
    if (!m_CarViewCamera) return;
    // Each round works out the target and distance from the camera's latest place, so the two
    // approach a common answer. Without a car the update returns early and the rounds change
    // nothing.
    for (int round = 0; round < 3; ++round) {
        m_CarViewCamera->ForceUpdate();
        UpdateCarViewTargetPoisition(1);
    }
    // The last round has moved the target and distance once more, and the camera has yet to
    // follow.
    m_CarViewCamera->ForceUpdate();
    m_IsCarInView = bool(instancedCar());
}

void MenuGUI_IncludeCar::UpdateCarViewTargetPoisition(float lerp) {
    const auto car = instancedCar();
    if (!car || !m_CarViewCamera) return;
    const ExteriorSpaces& spaces = *car->exteriorSpaces;
    const Vector3 goal = spaces.GetCorrectedCenterCarPosition(*m_CarViewCamera->camera()) + Up * m_CarViewTargetHeightDifference;
    const auto target = carViewTarget();
    target->worldPosition(SlerpFree(target->worldPosition(), goal, lerp));
    // A body distance of 2.4 with the default difference of 0.65 gives 3.05, so a longer car is
    // seen from further away.
    const float distance = spaces.GetMaxBodyDistance() + carViewCameraDistanceDifference();
    m_CarViewCamera->distance(std::lerp(m_CarViewCamera->distance(), distance, lerp));
}

void MenuGUI_IncludeCar::fields(Fields& f) {
    MenuGUIContentBase::fields(f);
    f("m_CarViewCamera", m_CarViewCamera)("m_LoadingIndicator", m_LoadingIndicator)("m_CarLightSwitch", m_CarLightSwitch);
    f("m_CarViewCameraCollider", m_CarViewCameraCollider)("m_CarViewTargetHeightDifference", m_CarViewTargetHeightDifference);
}

} // namespace game
