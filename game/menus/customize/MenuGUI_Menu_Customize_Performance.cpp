/*
 * Keeps two copies of one set of parts, as fitted and with the part being tried, and shows the
 * difference between them. A tap writes to the trial copy alone; installing carries the shown
 * slot's id over to the fitted copy and writes that copy into the save data. The shown slot
 * decides, through one table, which id is read or written, which parts the list leaves out and
 * which title is given. Initialize fills both copies before the list is built, and changing the
 * slot throws the trial away.
 */
#include "game/menus/customize/MenuGUI_Menu_Customize_Performance.h"
#include "engine/animation/Animator.h"
#include "engine/interface/canvas/Area.h"
#include "engine/picture/cameras/Camera.h"
#include "game/gamedata/ConfigIds.h"
#include "game/gamedata/master/CarMasters.h"
#include "game/gamedata/status/CarState.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/menus/customize/MenuGUI_IncludeCar.h"
#include "game/menus/tutorial/TutorialManager.h"
#include "game/presentation/cameras/Camera360.h"
#include "game/ui/dialogs/DetailDialogs.h"
#include "game/ui/screens/MenuGUIBackButton.h"
#include "game/ui/widgets/fields/SlideTitleField.h"
#include "game/ui/widgets/placing/FitCameraSizeRectTransform.h"
#include "game/ui/widgets/scrolling/InfiniteScroll.h"
#include "game/ui/widgets/sliders/ObjectSlider.h"
#include "game/ui/widgets/viewers/ParameterViewer.h"
#include "game/ui/widgets/viewers/TextAutoFormat.h"
#include "game/words/AgentWords.h"
#include "game/words/CarWords.h"

namespace game {

// Ties a type of part to the member that holds its id and to its title, so that the other methods
// work for any slot without a switch. The id is a pointer to member: it names a place in the
// state, and is applied to the fitted or the trial copy as needed.
struct MenuGUI_Menu_Customize_Performance::Slot {
    PartsType type;
    Property<std::string> PerformanceCustomState::* id;
    const Word& title;
};

const MenuGUI_Menu_Customize_Performance::Slot& MenuGUI_Menu_Customize_Performance::SlotOf(PerformanceType type) {
    using State = PerformanceCustomState;
    static constexpr const auto& words = CarWord.MenuGUI_Menu_Customize_Performance;
    // The rows stand in the order of PerformanceType, because the enum's value is the index: Turbo
    // is 2 and takes the third row. A new slot needs its enum value, its row at the same place and
    // a larger maxPerformanceType. The index is not checked.
    static constexpr Slot slots[maxPerformanceType] = {
        {PartsType::Engine, &State::engine, words.customizePerformanceEngine},
        {PartsType::AirFilter, &State::airfilter, words.customizePerformanceAirfilter},
        {PartsType::Turbo, &State::turbo, words.customizePerformanceTurbo},
        {PartsType::Transmission, &State::transmission, words.customizePerformanceTransmission},
        {PartsType::Suspention, &State::suspention, words.customizePerformanceSuspension},
        {PartsType::CustomTire, &State::customtire, words.customizePerformanceCustomTire},
    };
    return slots[int(type)];
}

// With Turbo shown, this reads currentPerformanceState.turbo(), and the method below reads the
// same member of the fitted copy.
const std::string& MenuGUI_Menu_Customize_Performance::currentSelectItemId() const { return (currentPerformanceState.*slot().id)(); }
const std::string& MenuGUI_Menu_Customize_Performance::currentSetuppedItemId() const { return (backupPerformanceState.*slot().id)(); }

// Looked up anew at each call from the two numbers the opener has set. The result shares ownership
// with the save data, so writing through it changes the player's set itself.
std::shared_ptr<PerformanceCustomState> MenuGUI_Menu_Customize_Performance::currentPerformanceCustomState() const {
    const auto car = status()->savedata->carState[currentSelectCar];
    // The cast makes a negative number huge, so -1 fails the same size check as a number past the
    // end, and both give null.
    const size_t set = size_t(currentSelectPerformanceState);
    return car && set < car->performanceCustomStates.size() ? car->performanceCustomStates[set] : nullptr;
}

// --- coming and going -----------------------------------------------------------------------------------------------

void MenuGUI_Menu_Customize_Performance::AwakeAfter() {
    MenuGUI_PerformanceListBase::AwakeAfter();
    // The field holds the template up to here and this screen's own copy from here on. OnDestroyed
    // therefore destroys the copy and leaves the template alone.
    m_GarageTargetFollow = Instantiate(m_GarageTargetFollow);
    m_GarageTargetFollow->SetActive(false);
    // The object has just been switched off, so the search has to take in inactive ones.
    m_Eye = m_GarageTargetFollow->GetBelow<Camera>(Inactive::Too);
    m_FieldOfView = m_Eye->fieldOfView;
    m_CarView->Get<FitCameraSizeRectTransform>()->camera(m_Eye);
}

/// Phones of any shape show the same part of the car.
void MenuGUI_Menu_Customize_Performance::LateUpdateAfter() {
    MenuGUI_PerformanceListBase::LateUpdateAfter();
    // Worked out from the template's angle and not from the camera's present one. Otherwise each
    // frame would fit a value that was already fitted, and the angle would drift.
    m_Eye->fieldOfView = Camera360::FitWidth(m_FieldOfView, m_Eye->aspect(), 2);
}

void MenuGUI_Menu_Customize_Performance::OnDestroyed() {
    Destroy(m_GarageTargetFollow);
    MenuGUI_PerformanceListBase::OnDestroyed();
}

FrameTask MenuGUI_Menu_Customize_Performance::Initialize(bool isStart, bool isTriggerBackButton) {
    const auto fitted = currentPerformanceCustomState();
    // Without such a set, both copies start from a default one. The screen still works, but
    // Install then has nothing in the save data to write to.
    backupPerformanceState = fitted ? *fitted : PerformanceCustomState();
    // Equal copies mean that nothing is being tried, so UpdateParameterView below leaves the
    // install button off.
    currentPerformanceState = backupPerformanceState;
    currentPartsType = PerformanceType::Engine;
    tutorial_OnClickEngine = false;
    // Once is enough: the callbacks read the members through this and so follow every later
    // change. It comes before SetIndex so that the slider already has them.
    if (isStart) ConnectControls();
    m_SlideTitle->SetIndex(int(currentPartsType));
    UpdateParameterView();
    m_GarageTargetFollow->SetActive(true);
    MenuGUI_IncludeCar::ShowCarTo(m_GarageTargetFollow);
    // Comes last because the list's overrides read the slot and both copies, which must be set by
    // then.
    co_await MenuGUI_PerformanceListBase::Initialize(isStart, isTriggerBackButton);
}

// Not a coroutine itself: the camera goes off and the car is released during the call, and only
// the base's task is handed on.
FrameTask MenuGUI_Menu_Customize_Performance::OnHide(bool isDestroy) {
    m_GarageTargetFollow->SetActive(false);
    MenuGUI_IncludeCar::RestCar();
    return MenuGUI_PerformanceListBase::OnHide(isDestroy);
}

void MenuGUI_Menu_Customize_Performance::ConnectControls() {
    m_SelectingPartsName->format(CarWord.MenuGUI_Menu_Customize_Performance.customizePerformancePartsNameFormat);
    m_SetupButton.SetField(CommonWord.Buttons.buttonInstall, [this] { Install(); });
    m_SlideTitle->Initialize({
        .GetIndex = [this] { return int(currentPartsType); },
        .SetIndex = [this](int index) { currentPartsType = PerformanceType(index); },
        .GetMax = [] { return maxPerformanceType; },
        .GetTitle = [](int index) { return SlotOf(PerformanceType(index)).title.text(); },
        .ExternalFunction = [this](int step) { ChangeSlot(step); },
    });
}

// --- the parts of a slot --------------------------------------------------------------------------------------------

void MenuGUI_Menu_Customize_Performance::ChangeSlot(int step) {
    // Undoes what was tried but not installed. A turbo installed earlier stays, since Install has
    // already put it into the fitted copy.
    currentPerformanceState = backupPerformanceState;
    UpdateParameterView();
    animator()->SetInteger("ViewStateDirection", step);
    OnStartSortingReload(currentSortMode(), true);
}

void MenuGUI_Menu_Customize_Performance::RegisterIgnoreItems() {
    // Collects positions in owned(), not ids. With an engine, a turbo and an engine owned and the
    // Engine slot shown, only 1 is added.
    for (int i = 0; i < owned().Length(); ++i)
        if (ConfigDatas::PartsIdToPartsType(owned()[i]->id()) != slot().type) ignoreItems().push_back(i);
}

/// The icons are out of sight: those of another slot begin at the top.
void MenuGUI_Menu_Customize_Performance::JustBeforeReloadAndSort(bool isStart, bool isTriggerBackButton) {
    ApplyViewedDataIds();
    MenuGUI_PerformanceListBase::JustBeforeReloadAndSort(isStart, isTriggerBackButton);
    itemController()->Reposition(0);
    // The direction set by ChangeSlot counts for one change; it is cleared here, as the new icons
    // are about to come.
    animator()->SetInteger("ViewStateDirection", 0);
}

void MenuGUI_Menu_Customize_Performance::ApplyIcon(MenuGUIListItem& item) {
    enum Skin { None, Installed, Tried };
    MenuGUI_PerformanceListBase::ApplyIcon(item);
    const std::string& id = ItemOfIcon(item.index)->id();
    // The fitted part is tested first, because on arrival it is also the selected one and must
    // show as Installed. The enum's values go to the skinner as numbers, so their order has to
    // match its skins.
    const Skin skin = id == currentSetuppedItemId() ? Installed : id == currentSelectItemId() ? Tried : None;
    item.componentPackage().GetComponentSkinner("Selection")->SetSkins(skin);
}

// --- trying and fitting ---------------------------------------------------------------------------------------------

void MenuGUI_Menu_Customize_Performance::OnClickIcon(int num) {
    PresetAudio::PlaySelectButtonSE();
    const std::string& id = ItemOfIcon(num)->id();
    (currentPerformanceState.*slot().id)(id);
    UpdateParameterView();
    Reflesh();
    // Once true it stays so until the next Initialize, even if another part is tapped afterwards.
    // Tapping the engine of a default set does not count.
    tutorial_OnClickEngine |= id != PerformanceCustomState().engine();
}

void MenuGUI_Menu_Customize_Performance::OnLongClickIcon(int num) {
    OpenDialog(MenuGUIPerformancePartsDialog::ShowPartsDialog(ItemOfIcon(num)));
}

/// The car has it at once: the game may end here.
void MenuGUI_Menu_Customize_Performance::Install() {
    PresetAudio::PlayPositiveSE();
    (backupPerformanceState.*slot().id)(currentSelectItemId());
    // Only the shown slot's id has changed in the fitted copy, but the whole copy is written back.
    // When there is no set, just the screen's own copy changes.
    if (const auto fitted = currentPerformanceCustomState()) *fitted = backupPerformanceState;
    UpdateParameterView();
    Reflesh();
}

void MenuGUI_Menu_Customize_Performance::UpdateParameterView() {
    // An id that the player owns no part for and a part without master data end alike: empty name,
    // hidden rarity, value 0.
    const auto part = owned()[currentSelectItemId()];
    const auto row = part ? part->GetMaster() : nullptr;
    m_SelectingPartsName->TrySetValue(row ? row->name() : "");
    m_SelectingPartsRarity->object().SetActive(bool(row));
    m_SelectingPartsRarity->value(row ? float(row->rarity()) : 0);
    m_Parameter->SetView(backupPerformanceState, currentPerformanceState);
    // Off while the selected part is the fitted one, so it goes off again right after Install.
    m_SetupButton.m_Button->interactable(currentSelectItemId() != currentSetuppedItemId());
}

// --- the tutorial ---------------------------------------------------------------------------------------------------

FrameTask MenuGUI_Menu_Customize_Performance::CallBackTutorialSettings() {
    if (TutorialManager::state() != TutorialState::EquipPartsStart) co_return;
    const auto guide = TutorialManager::instance();
    co_await guide->equipParts(1000);
    // Waits for the flag that OnClickIcon sets, so a tap on the default engine does not move the
    // tutorial on.
    co_await TutorialManager::PointAt(m_SlideView, [this] { return tutorial_OnClickEngine; });
    m_SlideTitle->interactable(false);                        // it lies in the light, too, but other slots have nothing to fit
    co_await TutorialManager::PointAt(m_SetupButton.m_Button, m_SetupButton.m_Button->object().parent());      // with the figures
    m_SlideTitle->interactable(true);
    // Set before the last words and the pointer to the back button, so that a later call returns
    // at the first line instead of starting again.
    TutorialManager::state(TutorialState::EquipPartsEnd);
    co_await guide->equipParts(1003);
    co_await TutorialManager::PointAt(GetBackButton()->button());
}

// --- fields ---------------------------------------------------------------------------------------------------------

void MenuGUI_Menu_Customize_Performance::fields(Fields& f) {
    // The eye, its angle, the slot and both copies are not listed, because AwakeAfter and
    // Initialize set them.
    MenuGUI_PerformanceListBase::fields(f);
    f("m_Parameter", m_Parameter)("m_SetupButton", m_SetupButton)("m_SelectingPartsName", m_SelectingPartsName);
    f("m_SelectingPartsRarity", m_SelectingPartsRarity)("m_GarageTargetFollow", m_GarageTargetFollow)("m_CarView", m_CarView);
    f("m_SlideView", m_SlideView)("m_SlideTitle", m_SlideTitle);
}

} // namespace game
