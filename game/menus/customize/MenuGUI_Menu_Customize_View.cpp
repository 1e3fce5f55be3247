/*
 * Fits the camera and the menu to the way the screen is held and swaps the garage behind the car.
 * Each update compares the screen's orientation with the one last applied and turns only on a
 * difference. A garage change runs as a coroutine in m_Work, which photos use too, so while either
 * runs, further requests and the back button are ignored. SetOptionalCar has to be called after
 * OnPreInitialize, which clears its flag, and before RegisterInitializeLoadCar, which reads it.
 */
#include "game/menus/customize/MenuGUI_Menu_Customize_View.h"
#include "engine/animation/Animator.h"
#include "engine/interface/text/Label.h"
#include "game/foundation/MathEx.h"
#include "game/foundation/ScreenSettings.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/presentation/cameras/Camera360.h"
#include "game/ui/base/TouchesOff.h"
#include "game/ui/dialogs/DialogPreset.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "game/ui/widgets/fields/LRSlideButtonField.h"
#include "game/ui/widgets/viewers/TextAutoFormat.h"
#include "game/words/CarWords.h"

namespace game {

void MenuGUI_Menu_Customize_View::OnPreInitialize(bool isStart, bool isTriggerBackButton) {
    MenuGUI_IncludeCar::OnPreInitialize(isStart, isTriggerBackButton);
    onForceReloadCar = false;
    // Without this, a later visit with the player's own car would still put the other owner's name
    // into the shared message.
    optionalUserName.reset();
}

void MenuGUI_Menu_Customize_View::SetOptionalCar(const std::string& carId, Look state) {
    ImportCarFromCustomizeState(std::move(state), carId);
    // Makes RegisterInitializeLoadCar answer true even when a finished car already stands there,
    // as that one would be the wrong car.
    onForceReloadCar = true;
}

bool MenuGUI_Menu_Customize_View::RegisterInitializeLoadCar(bool, bool) {
    // The driven car is only the fallback, for when no car was handed in and none is current. With
    // a current car already built and nothing forced, nothing is imported and the answer is false.
    if (!onForceReloadCar && !currentCarState()) ImportCurrentDrivingCarFromSavedata();
    return onForceReloadCar || !isCompletedInstanceCar();
}

FrameTask MenuGUI_Menu_Customize_View::Initialize(bool isStart, bool isTriggerBackButton) {
    const GarageListState& garages = status()->savedata->garageState;
    // While this is false, ChangeGarage only gives its number, so setting up the selector can't
    // start a load.
    onActiveInput = false;
    // A negative index, with no garage selected, is shown as the first.
    GarageIndex = std::max(0, garages.currentSelectGarageIndex());
    if (isStart) {
        waitGarageLoadAnimation = MenuGUIAnimatorState(animator(), 2);
        // The upright parameters are whatever the camera has at the start. They must be read
        // before TurnScreen below writes to the camera for the first time.
        defaultCarViewCameraParameter.GetParameters(*carViewCamera(), currentDistanceDifference);
        NameControls();
        m_GarageChange->SetField(false, [this](int direction) { return ChangeGarage(direction); },
                                 [this] { return status()->savedata->garageState.Length(); });
    } else {
        // The limit goes first, since the number of garages may have changed since the last visit
        // and the value is shown against it.
        m_GarageChange->UpdateMaxValue();
        m_GarageChange->UpdateValue();
    }
    // Also remembers how the screen lay on arrival, which OnClickBackButton needs to tell a window
    // that was wide all along from a screen turned here.
    TurnScreen(m_IsWideWindow = ScreenSettings::isLandscape());
    onActiveInput = true;
    co_await MenuGUI_IncludeCar::Initialize(isStart, isTriggerBackButton);
}

void MenuGUI_Menu_Customize_View::NameControls() {
    const auto& words = CarWord.MenuGUI_Menu_Customize_View;
    backChangeText->text(words.customizeViewBackChange);
    m_WaitSharingMessage->text(words.shareWait);
    m_Capture.SetField(words.capture, [this] { OnCaptureScreenShot(false); });
    m_Share.SetField(words.share, [this] { OnCaptureScreenShot(true); });
}

/// Nobody sees the page turn: it did so before it came, too.
FrameTask MenuGUI_Menu_Customize_View::OnHide(bool isDestroy) {
    TurnScreen(false);
    return MenuGUI_IncludeCar::OnHide(isDestroy);
}

void MenuGUI_Menu_Customize_View::OnClickBackButton() {
    // A running photo or garage change still works with this screen, so leaving has to wait.
    if (m_Work.running()) return;
    // Upright, the player may leave. Across, only if the screen was already so on arrival; if it
    // was turned here, a warning asks for it to be turned back.
    if (!currentLandscape || m_IsWideWindow) MenuGUI_IncludeCar::OnClickBackButton();
    else Start(DialogPreset::ShowOKDialog(CarWord.MenuGUI_Menu_Customize_View.backLandscapeWarning));
}

// --- upright and across ---------------------------------------------------------------------------------------------

void MenuGUI_Menu_Customize_View::UpdateAfter() {
    MenuGUI_IncludeCar::UpdateAfter();
    if (isScreenControlPossible()) CheckLandscape();
}

void MenuGUI_Menu_Customize_View::CheckLandscape() {
    if (ScreenSettings::isLandscape() != currentLandscape) TurnScreen(!currentLandscape);
}

void MenuGUI_Menu_Customize_View::TurnScreen(bool isLandscape) {
    currentLandscape = isLandscape;
    const auto& parameters = isLandscape ? m_LandscapeCarViewCameraParameter : defaultCarViewCameraParameter;
    // The distance is no property of the camera, so SetParameters returns it and
    // carViewCameraDistanceDifference() passes it on to the base.
    currentDistanceDifference = parameters.SetParameters(*carViewCamera());
    menuGuiRoot()->SetScreenOrientation(isLandscape);
}

void MenuGUI_Menu_Customize_View::CarViewCameraParameters::GetParameters(const Camera360& camera, float distanceDifference) {
    m_MinFieldOfView = camera.minFieldOfView();
    m_MaxFieldOfView = camera.maxFieldOfView();
    m_MinNearClipPlne = camera.minNearClipPlane();
    m_MaxNearClipPlne = camera.maxNearClipPlane();
    m_MaxZoomAmount = camera.maxZoomAmount();
    m_HeightDifference = camera.heightDifference();
    m_DistanceDifference = distanceDifference;
}

float MenuGUI_Menu_Customize_View::CarViewCameraParameters::SetParameters(Camera360& camera) const {
    camera.minFieldOfView(m_MinFieldOfView);
    camera.maxFieldOfView(m_MaxFieldOfView);
    camera.minNearClipPlane(m_MinNearClipPlne);
    camera.maxNearClipPlane(m_MaxNearClipPlne);
    camera.maxZoomAmount(m_MaxZoomAmount);
    camera.heightDifference(m_HeightDifference);
    return m_DistanceDifference;
}

// --- the garage behind the car --------------------------------------------------------------------------------------

/// Gives the number that is shown, from 1.
int MenuGUI_Menu_Customize_View::ChangeGarage(int direction) {
    // Direction 0 only asks for the number. A press during running work leaves the index as it is,
    // so the selector keeps its number.
    if (onActiveInput && direction != 0 && !m_Work.running()) {
        GarageIndex = MathEx::Loop(GarageIndex + direction, 0, status()->savedata->garageState.Length());
        m_Work = Start(LoadGarageLogic());
    }
    // Given at once, before the garage has loaded: index 0 shows as 1.
    return GarageIndex + 1;
}

FrameTask MenuGUI_Menu_Customize_View::LoadGarageLogic() {
    // Lives until the coroutine ends, so touches stay off through every wait below.
    const TouchesOff off{this};
    animator()->SetBool("ShowLoading", true);
    // Gives the animator a frame to take up the flag. Asked at once, it might not be playing yet,
    // and the wait below would end too early.
    co_await EndOfFrame();
    co_await Until([this] { return !waitGarageLoadAnimation.IsPlaying(); });
    LoadGarage(GarageIndex);
    // LoadGarage only begins the work; the loading picture has to stay until the garage stands.
    co_await Until([] { return !isInstancingGarage(); });
    co_await EndOfFrame();
    // Read again from the save data, so that the next step counts from the garage recorded there
    // and not from the one asked for.
    GarageIndex = std::max(0, status()->savedata->garageState.currentSelectGarageIndex());
    animator()->SetBool("ShowLoading", false);
}

// --- fields ---------------------------------------------------------------------------------------------------------

void MenuGUI_Menu_Customize_View::CarViewCameraParameters::fields(Fields& f) {
    f("m_MinFieldOfView", m_MinFieldOfView)("m_MaxFieldOfView", m_MaxFieldOfView)("m_MinNearClipPlne", m_MinNearClipPlne);
    f("m_MaxNearClipPlne", m_MaxNearClipPlne)("m_MaxZoomAmount", m_MaxZoomAmount)("m_HeightDifference", m_HeightDifference);
    f("m_DistanceDifference", m_DistanceDifference);
}

// The upright camera parameters are missing here because Initialize takes them from the camera;
// only those for landscape are listed.
void MenuGUI_Menu_Customize_View::fields(Fields& f) {
    MenuGUI_IncludeCar::fields(f);
    f("backChangeText", backChangeText)("captureScreenShotMessage", captureScreenShotMessage)("m_WaitSharingMessage", m_WaitSharingMessage);
    f("m_Capture", m_Capture)("m_Share", m_Share)("m_GarageChange", m_GarageChange)("m_CaptureDeactiveObjects", m_CaptureDeactiveObjects);
    f("m_LandscapeCarViewCameraParameter", m_LandscapeCarViewCameraParameter);
}

} // namespace game
