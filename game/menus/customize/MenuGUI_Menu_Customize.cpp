/*
 * Lets the player leaf through the owned cars and the exterior and performance patterns of each,
 * choose the one to drive and open the editors. currentSelectCarIndex is the car in view, which
 * need not be the one being driven. The selectors call the Change methods with a direction and get
 * back a number counted from 1, or 0 if there is no car. A pattern choice is written straight into
 * the car's state, and ShowCar brings a changed look into the garage.
 */
#include "game/menus/customize/MenuGUI_Menu_Customize.h"
#include "engine/interface/text/Label.h"
#include "game/foundation/MathEx.h"
#include "game/gamedata/AssetListManager.h"
#include "game/gamedata/master/CarMasters.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/menus/customize/exterior/MenuGUI_Menu_Customize_Exterior.h"
#include "game/menus/customize/MenuGUI_Menu_Customize_Performance.h"
#include "game/menus/tutorial/TutorialManager.h"
#include "game/sound/PresetAudio.h"
#include "game/sound/SoundManager.h"
#include "game/ui/screens/MenuGUICommons.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "game/ui/widgets/fields/LRSlideButtonField.h"
#include "game/ui/widgets/viewers/ParameterViewer.h"
#include "game/words/CarWords.h"

namespace game {

/// The car's files arrive while the former screen leaves.
void MenuGUI_Menu_Customize::OnPreInitialize(bool isStart, bool isTriggerBackButton) {
    MenuGUI_IncludeCar::OnPreInitialize(isStart, isTriggerBackButton);
    // Asks for the car being driven, as that is the one Initialize selects when the player comes
    // from the front.
    ExpectCar();
}

FrameTask MenuGUI_Menu_Customize::Initialize(bool isStart, bool isTriggerBackButton) {
    // On the way back the index is kept, so the player returns to the car that was in view and not
    // to the one being driven.
    if (isStart || !isTriggerBackButton) {
        AssetListManager::agentThumbnail->ClearCache();
        const CarListState& cars = status()->savedata->carState;
        // A negative answer, for a car that is not in the list, becomes the first place.
        currentSelectCarIndex = std::max(0, cars.IndexOf(cars.currentSelectRideCar()));
    }
    // Connected once. On the way back a refresh of the car selector is enough, since ChangeCar
    // refreshes both pattern selectors as well.
    if (isStart) {
        ConnectButtons();
        ConnectSelectors();
    } else m_Car.Reflesh();
    // Comes after the index is set, because the base calls RegisterInitializeLoadCar, which shows
    // the car at that index.
    co_await MenuGUI_IncludeCar::Initialize(isStart, isTriggerBackButton);
}

FrameTask MenuGUI_Menu_Customize::OnHide(bool isDestroy) {
    const Car car = currentSelectCarState();
    // The raw look pointer comes from a temporary that lives until this call ends, so it must not
    // be stored in a variable of its own first. Without a car both arguments are null.
    AssetListManager::ClearCarAndPartsCache(car.get(), car ? car->currentSelectExteriorCustomState().get() : nullptr);
    return MenuGUI_IncludeCar::OnHide(isDestroy);
}

// --- the car --------------------------------------------------------------------------------------------------------

MenuGUI_IncludeCar::Car MenuGUI_Menu_Customize::currentSelectCarState() const {
    // May be null for an index without a car, which is why the callers test it.
    return status()->savedata->carState[currentSelectCarIndex];
}

/// Also on the way back: its look may have changed, or another screen has left it half built.
bool MenuGUI_Menu_Customize::RegisterInitializeLoadCar(bool, bool) {
    ShowCar();
    // False keeps Initialize from waiting for the whole build, so a slow one continues behind the
    // loading indicator.
    return false;
}

void MenuGUI_Menu_Customize::ShowCar() {
    const Car car = currentSelectCarState();
    if (!car) return;
    // LoadCar compares this with what was built last, so calling again for an unchanged car that
    // stands there builds nothing.
    ImportCarFromCustomizeState(car->currentSelectExteriorCustomState(), car);
    LoadCar(false);
}

// --- selectors ------------------------------------------------------------------------------------------------------

void MenuGUI_Menu_Customize::ConnectSelectors() {
    // The functions given to the selector copy the method and the counter, because they are called
    // long after this lambda has returned. Without a car the count is 0.
    const auto connect = [this](const TitleInLRSlideButtonField& field, int (MenuGUI_Menu_Customize::*change)(int), auto countOf) {
        field.m_Selector->SetField(false, [this, change](int direction) { return (this->*change)(direction); }, [this, countOf] {
            const Car car = currentSelectCarState();
            return car ? countOf(*car) : 0;
        });
    };
    m_ExteriorPattern.m_Title->text(CarWord.MenuGUI_Menu_Customize.customizeExteriorPattern);
    m_PerformancePattern.m_Title->text(CarWord.MenuGUI_Menu_Customize.customizePerformancePattern);
    // Both pattern selectors are connected before the car selector, whose ChangeCar refreshes
    // them.
    connect(m_ExteriorPattern, &MenuGUI_Menu_Customize::ChangeExteriorPattern,
            [](const CarState& car) { return int(car.customizeState.size()); });
    connect(m_PerformancePattern, &MenuGUI_Menu_Customize::ChangePerformancePattern,
            [](const CarState& car) { return int(car.performanceCustomStates.size()); });
    // The count is that of the whole list and ignores the car passed in, yet it is still 0 when
    // the index finds no car.
    connect(m_Car, &MenuGUI_Menu_Customize::ChangeCar, [this](const CarState&) { return status()->savedata->carState.Length(); });
    // Otherwise a drag that turns the car could also leaf to the next one.
    m_Car.m_Selector->isIgnoreInput = [this] { return isControllingCamera(); };
}

/// A selection that does not exist counts as the first, as it does in races.
static int StepTo(int index, int direction, size_t count) {
    // Among 3 entries an index of 7 counts as 0, so a step of 1 gives 1. From 2 the same step
    // gives 3, which Loop brings back into the range.
    return MathEx::Loop((index < 0 || index >= int(count) ? 0 : index) + direction, 0, int(count));
}

// The index must change first, because all that follows, the pattern selectors included, reads the
// car through it. A direction of 0 refreshes the texts and numbers without loading a car.
int MenuGUI_Menu_Customize::ChangeCar(int direction) {
    const CarListState& cars = status()->savedata->carState;
    currentSelectCarIndex = StepTo(currentSelectCarIndex, direction, size_t(cars.Length()));
    const Car car = currentSelectCarState();
    if (!car) return 0;
    const auto row = car->GetMaster();
    m_Car.m_Title->text(row ? row->name() : "");
    m_CarParameter->SetView(*car);
    m_ExteriorPattern.Reflesh();
    m_PerformancePattern.Reflesh();
    // In the tutorial the button stays usable even for the car being driven, as
    // CallBackTutorialSettings points at it and waits.
    m_RideThisCar.m_Button->interactable(TutorialManager::isTutorial() || car != cars.currentSelectRideCar());
    if (direction != 0) ShowCar();
    return currentSelectCarIndex + 1;
}

int MenuGUI_Menu_Customize::ChangeExteriorPattern(int direction) {
    const Car car = currentSelectCarState();
    if (!car) return 0;
    // The result is stored even with a direction of 0, which turns an index outside the list into
    // a valid one.
    car->currentCustomizeState(StepTo(car->currentCustomizeState(), direction, car->customizeState.size()));
    if (direction != 0) ShowCar();
    // Places count from 0 and the selector from 1: place 2 is shown as 3.
    return car->currentCustomizeState() + 1;
}

int MenuGUI_Menu_Customize::ChangePerformancePattern(int direction) {
    const Car car = currentSelectCarState();
    if (!car) return 0;
    car->currentPerformanceCustomStateIndex(
        StepTo(car->currentPerformanceCustomStateIndex(), direction, car->performanceCustomStates.size()));
    // Tuning changes the figures and not the look, so the car is not loaded again.
    if (direction != 0) m_CarParameter->SetView(*car);
    return car->currentPerformanceCustomStateIndex() + 1;
}

// --- buttons --------------------------------------------------------------------------------------------------------

void MenuGUI_Menu_Customize::ConnectButtons() {
    const auto& words = CarWord.MenuGUI_Menu_Customize;
    m_ExteriorChange.SetField(words.customizeExteriorChange, [this] { OpenExterior(); });
    m_PerformanceChange.SetField(words.customizePerformanceChange, [this] { OpenPerformance(); });
    m_RideThisCar.SetField(words.customizeRideThisCar, [this] { RideThisCar(); });
    m_ViewCar.SetField(words.customizeViewCar, [] {
        PresetAudio::PlayButtonSE();
        menuGuiRoot()->LoadScreenContent("Menu_Customize_View");
    });
}

void MenuGUI_Menu_Customize::RideThisCar() {
    const Car car = currentSelectCarState();
    if (!car) return;
    SoundManager::PlaySE("SE_MN_00000008");
    status()->savedata->carState.currentRideCarId(car->id());
    // The car in view is now the one being driven. ChangeCar decides afresh when another comes
    // into view.
    m_RideThisCar.m_Button->interactable(false);
}

void MenuGUI_Menu_Customize::OpenExterior() {
    const Car car = currentSelectCarState();
    if (!car) return;
    PresetAudio::PlayPositiveSE();
    menuGuiRoot()->LoadScreenContent<MenuGUI_Menu_Customize_Exterior>("Menu_Customize_Exterior",
                                                                      [this, car](MenuGUI_Menu_Customize_Exterior& editor, bool) {
        // The editor gets places in the save data, not the car itself. The car index is read when
        // this function runs, the pattern from the car held since the tap.
        editor.currentEditCarIndex = currentSelectCarIndex;
        editor.currentEditPatternIndex = car->currentCustomizeState();
    });
}

void MenuGUI_Menu_Customize::OpenPerformance() {
    const Car car = currentSelectCarState();
    if (!car) return;
    PresetAudio::PlayPositiveSE();
    menuGuiRoot()->LoadScreenContent<MenuGUI_Menu_Customize_Performance>("Menu_Customize_Performance",
                                                                         [this, car](MenuGUI_Menu_Customize_Performance& tuning, bool) {
        // As in OpenExterior, but with the performance pattern, which is counted separately from
        // the exterior one.
        tuning.currentSelectCar = currentSelectCarIndex;
        tuning.currentSelectPerformanceState = car->currentPerformanceCustomStateIndex();
    });
}

// --- the tutorial ---------------------------------------------------------------------------------------------------

FrameTask MenuGUI_Menu_Customize::CallBackTutorialSettings() {
    const auto guide = TutorialManager::instance();
    // Fetched before the switch because both PlayRacePhase and CanStartPhase point at it.
    const auto home = menuGuiCommon()->CommonsDisable(0);
    switch (TutorialManager::state()) {
    case TutorialState::GaragePhase:
        co_await guide->garagePhase();
        menuGuiCommon()->RefleshUIStatus();
        co_await TutorialManager::PointAt(m_RideThisCar.m_Button);
        // Set before going on, so a player who comes back later starts with PlayRacePhase and is
        // not sent to the ride button again.
        TutorialManager::state(TutorialState::PlayRacePhase);
        [[fallthrough]];
    case TutorialState::PlayRacePhase:
        co_await guide->rideChangeCar();
        co_await TutorialManager::PointAt(home);
        break;
    case TutorialState::EquipPartsStart:
        co_await guide->equipParts(100);
        // The two hints follow one another: the second waits until the first has been answered.
        // The state is not moved on in this case.
        co_await TutorialManager::PointAt(m_Car.m_Selector->rButton());
        co_await TutorialManager::PointAt(m_PerformanceChange.m_Button);
        break;
    case TutorialState::PresentExteriorPhase:
        co_await guide->equipParts(10000);
        co_await TutorialManager::PointAt(m_ExteriorChange.m_Button);
        break;
    case TutorialState::CanStartPhase:
        co_await guide->canStartPhase(true);
        co_await TutorialManager::PointAt(m_RideThisCar.m_Button);
        co_await TutorialManager::PointAt(home);
        break;
    default: break;
    }
}

// --- fields ---------------------------------------------------------------------------------------------------------

void MenuGUI_Menu_Customize::TitleInLRSlideButtonField::Reflesh() const {
    // The range comes before the value: going from a car with 5 patterns to one with 2, the
    // selector must know the new limit before it shows the number.
    m_Selector->UpdateMaxValue();
    m_Selector->UpdateValue();
}

void MenuGUI_Menu_Customize::TitleInLRSlideButtonField::fields(Fields& f) { f("m_Selector", m_Selector)("m_Title", m_Title); }

void MenuGUI_Menu_Customize::fields(Fields& f) {
    MenuGUI_IncludeCar::fields(f);
    f("m_Car", m_Car)("m_CarParameter", m_CarParameter)("m_ExteriorPattern", m_ExteriorPattern);
    f("m_PerformancePattern", m_PerformancePattern)("m_ExteriorChange", m_ExteriorChange)("m_PerformanceChange", m_PerformanceChange);
    f("m_RideThisCar", m_RideThisCar)("m_ViewCar", m_ViewCar);
}

} // namespace game
