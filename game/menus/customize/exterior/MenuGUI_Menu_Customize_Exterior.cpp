/*
 * Runs the life of the exterior screen: it sets up the camera rig and the fields, opens the chosen
 * car for editing, shows it, and on leaving puts back what was fitted. After AwakeAfter, each
 * opening goes through Initialize, which opens m_Edit and then the base, to
 * InitializeLoadCarCompleted, which shows the first key. Hiding takes two steps that belong
 * together: OnHideStarted starts the restoration and OnHide waits for it. In between,
 * LateUpdateAfter drives the fields and follows m_Edit's working state.
 */
#include "game/menus/customize/exterior/MenuGUI_Menu_Customize_Exterior.h"
#include "engine/animation/Animator.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/text/Label.h"
#include "engine/picture/cameras/Camera.h"
#include "engine/picture/cameras/CameraDirector.h"
#include "game/gamedata/AssetListManager.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/menus/customize/LookCameraTransitionManager.h"
#include "game/menus/tutorial/TutorialManager.h"
#include "game/ui/screens/MenuGUIBackButton.h"
#include "game/ui/widgets/fields/SlideTitleField.h"
#include "game/ui/widgets/placing/FitCameraSizeRectTransform.h"
#include "game/ui/widgets/scrolling/InfiniteScroll.h"
#include "game/words/CarWords.h"

namespace game {

// --- coming and going -------------------------------------------------------------------------------------------------

void MenuGUI_Menu_Customize_Exterior::AwakeAfter() {
    // From here on the member holds the copy in the scene, no longer the template, which is why
    // OnDestroyed may destroy it.
    m_CameraTransition = Instantiate(m_CameraTransition);
    m_TransitionCamera = m_CameraTransition->GetBelow<Camera>();
    m_CarView->Get<FitCameraSizeRectTransform>()->camera(m_TransitionCamera);
    m_CameraTransition->object().SetActive(false);
    MenuGUI_IncludeCar::AwakeAfter();

    m_SlideViewAnimation = MenuGUIAnimatorState(animator(), 1);
    // What the install button says depends on what the car wears, so it is named anew after every
    // change, but not before there is a car.
    m_Edit.onCarChanged.Add(this, [this] {
        m_CameraTransition->UpdatePositions();
        if (instancedCar()) NameInstallButton();
    });
    m_ValueField.Initialize();
    m_ColorField.Initialize();
    InitializeOnSlideView();
    ListenToButtons();
}

void MenuGUI_Menu_Customize_Exterior::OnDestroyed() {
    if (m_CameraTransition) Destroy(&m_CameraTransition->object());
    m_ColorField.OnDestroyed();
    MenuGUI_IncludeCar::OnDestroyed();
}

FrameTask MenuGUI_Menu_Customize_Exterior::Initialize(bool isStart, bool isTriggerBackButton) {
    m_ColorField.LoadPalettes();
    m_PreSelectedHistory.clear();
    m_CameraTransition->object().SetActive(true);
    m_CameraTransition->AllDeactiveTarget();

    CarListState& cars = status()->savedata->carState;
    const auto car = cars[currentEditCarIndex] ? cars[currentEditCarIndex] : cars.currentSelectRideCar();
    // An index outside the car's looks falls back to the first: 3 with two looks opens look 0. The
    // car must have at least one, or `at` throws.
    const bool isKnown = currentEditPatternIndex >= 0 && currentEditPatternIndex < int(car->customizeState.size());
    // Before the base, as RegisterInitializeLoadCar takes the pattern and the state of the car
    // from m_Edit.
    co_await m_Edit.Open(car, car->customizeState.at(size_t(isKnown ? currentEditPatternIndex : 0)));
    co_await MenuGUI_IncludeCar::Initialize(isStart, isTriggerBackButton);
}

bool MenuGUI_Menu_Customize_Exterior::RegisterInitializeLoadCar(bool, bool) {
    ImportCarFromCustomizeState(m_Edit.savedPattern(), m_Edit.carState());
    return true;
}

/// It always opens at the body, whatever was shown last.
void MenuGUI_Menu_Customize_Exterior::InitializeLoadCarCompleted(bool, bool, bool) {
    const auto car = instancedCar();
    if (!car) return;
    if (car->Target) {
        m_CameraTransition->object().worldPosition(car->Target->worldPosition());
        m_CameraTransition->object().worldRotation(car->Target->worldRotation());
    }
    m_CameraTransition->SetTargetCar(*car);
    m_TransitionCamera->Get<CameraDirector>()->Cut();
    // Forgotten, so that LookAtKey sets the target again for the new car even if the key's camera
    // is the one used last time.
    m_PreCameraKey = {};
    m_SlideTitle->SetIndex(0);
    ScreenInitializeInternal(pageKey());
}

void MenuGUI_Menu_Customize_Exterior::OnHideStarted() {
    MenuGUI_IncludeCar::OnHideStarted();
    // First the key ends what it began, then the car is restored; OnHide waits for the task kept
    // here.
    LeaveKey();
    m_Restoring = Start(m_Edit.TotalResetInternal());
}

/// The next screen shows the car as it is fitted.
FrameTask MenuGUI_Menu_Customize_Exterior::OnHide(bool isDestroy) {
    co_await m_Restoring;
    // Only after the wait, so that the restoration can't change the car once it wears the saved
    // pattern.
    CarWears(m_Edit.savedPattern());
    m_ColorField.Hide();
    m_CameraTransition->object().SetActive(false);
    AssetListManager::afterMarketLogo->UnloadCache();
    AssetListManager::ClearPartsCache(&m_Edit.backupExteriorPattern());
    co_await MenuGUI_IncludeCar::OnHide(isDestroy);
}

// --- every frame ------------------------------------------------------------------------------------------------------

void MenuGUI_Menu_Customize_Exterior::LateUpdateAfter() {
    MenuGUI_IncludeCar::LateUpdateAfter();
    m_Parts.LateUpdate();
    m_ColorField.LateUpdate();
    m_ValueField.LateUpdate();
    // Acts only when the state has changed: the flag flips and its new value goes to the animator,
    // instead of a call in every frame.
    if (m_IsWorkShown != m_Edit.isWorking()) SetLoadingIndicator(m_IsWorkShown = !m_IsWorkShown);
}

/// The car stays in view while its parts change.
void MenuGUI_Menu_Customize_Exterior::SetLoadingIndicator(bool active) { animator()->SetBool("OnLoading", active); }

/// Keys that look at the same part leave the camera where it is.
void MenuGUI_Menu_Customize_Exterior::LookAtKey() {
    if (m_PreCameraKey == m_View.camera) return;
    // This view outlives m_View, so a key's camera must name text that lasts, as a constant like
    // ExteriorKey::Camera_Default does.
    m_PreCameraKey = m_View.camera;
    m_CameraTransition->SetActiveTarget(m_PreCameraKey);
}

// --- the guided first minutes -----------------------------------------------------------------------------------------

FrameTask MenuGUI_Menu_Customize_Exterior::CallBackTutorialSettings() {
    if (TutorialManager::state() != TutorialState::PresentExteriorPhase) co_return;
    const auto guide = TutorialManager::instance();
    co_await guide->giftForRookerSticker();
    co_await TutorialManager::PointAt(&m_SlideTitle->leftButton()->object(),        // a swipe turns the page, too
                                      [this] { return pageKey() == ExteriorKey::Visual; });
    TutorialManager::state(TutorialState::SelectExteriorEnd);
    // This wait looks at the pattern being tried, which has a vinyl as soon as one is chosen; the
    // next one looks at the backup, which has it only when it is fitted.
    co_await TutorialManager::PointAt(m_SlideView, [this] { return !m_Edit.exteriorPattern().vinyls.empty(); });
    TutorialManager::state(TutorialState::ExteriorGachaSupplementDescriptionPhase);
    co_await TutorialManager::PointAt(&m_SetDirtyButton->object(),                  // twice: its colours come first
                                      [this] { return !m_Edit.backupExteriorPattern().vinyls.empty(); });
    co_await guide->exteriorGachaSupplementDescription();
    co_await TutorialManager::PointAt(GetBackButton()->button());
}

// --- fields -----------------------------------------------------------------------------------------------------------

void MenuGUI_Menu_Customize_Exterior::fields(Fields& f) {
    MenuGUI_IncludeCar::fields(f);
    f("m_CameraTransition", m_CameraTransition)("m_CarView", m_CarView)("m_CommonDirectoryRoot", m_CommonDirectoryRoot);
    f("m_CommonListRoot", m_CommonListRoot)("m_CommonColorRoot", m_CommonColorRoot)("m_CommonValueRoot", m_CommonValueRoot);
    f("m_SlideView", m_SlideView)("m_NoParts", m_NoParts)("m_SlideTitle", m_SlideTitle);
    f("m_SetDirtyButton", m_SetDirtyButton)("m_SetDirtyTitle", m_SetDirtyTitle);
    f("m_GoUpperDirectoryButton", m_GoUpperDirectoryButton)("m_GoUpperDirectoryTitle", m_GoUpperDirectoryTitle);
    f("m_AllResetButton", m_AllResetButton)("m_AllResetTitle", m_AllResetTitle);
    f("m_DirectoryItemController", m_Directory.controller)("m_CommonItemController", m_Parts.controller);
    m_ColorField.fields(f);
    m_ValueField.fields(f);
}

} // namespace game
