/*
 * Shows the kinds of races as large rows in an endless list and opens the screen behind the one
 * that is tapped. Initialize works out which rows are open, centres one and puts them all at the
 * start of their slide; SlideIn moves them in once the animator says the screen is shown, and
 * OnHideStarted moves them out. All three go through RefleshItems, which leaves the wanted
 * movement in m_Slide for UpdateItemInternal to read while it fills the rows. During the tutorial
 * only the row for the areas is open.
 */
#include "game/menus/stage/MenuGUI_Menu_Stage.h"
#include "engine/animation/Animator.h"
#include "engine/interface/canvas/Image.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/text/Label.h"
#include "game/foundation/MathEx.h"
#include "game/gamedata/AssetListManager.h"
#include "game/gamedata/ConfigIds.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/StageMasters.h"
#include "game/menus/tutorial/TutorialManager.h"
#include "game/sound/PresetAudio.h"
#include "game/ui/lists/MenuGUIListItem.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "game/ui/widgets/motion/Tweens.h"

namespace game {

// Both keys have to match a screenKey in m_ListItems, as rows are found and judged by comparing
// them.
static constexpr const char* areasKey = "Menu_Stage_L";
static constexpr const char* eventKey = "Menu_Stage_Event";

/// The one chosen last stands in the middle.
static PerRun<std::string> initialCenterScreenKey{std::string(areasKey)};

FrameTask MenuGUI_Menu_Stage::Initialize(bool isStart, bool) {
    // Only at the first start: a second handler would fill every row twice.
    if (isStart) m_ItemController->onUpdateItem.Add(this, [this](InfiniteScrollItem& item) { UpdateItemInternal(item); });
    AssetListManager::agentThumbnail->ClearCache();
    // Has to come before the rows are filled, because UpdateItemInternal takes the state of the
    // button from onActive.
    for (VerticalButtonField& button : m_ListItems) button.onActive = IsOpen(button);
    m_ItemController->SetMaxItems(int(m_ListItems.size()));
    // IndexOf gives -1 for a key that is not in the list; max turns that into the first row.
    m_ItemController->Centering(std::max(0, IndexOf(TutorialManager::isTutorial() ? areasKey : *initialCenterScreenKey)));
    m_ItemController->infiniteScroll()->scrollRect()->enabled(!TutorialManager::isTutorial()); // the one open mode stays in the light
    RefleshItems(Slide::ToStart);
    // Started but not awaited, so Initialize can end while SlideIn still waits for the screen to
    // be shown.
    Start(SlideIn());
    co_return;
}

FrameTask MenuGUI_Menu_Stage::CallBackTutorialSettings() {
    if (TutorialManager::state() != TutorialState::PlayRacePhase) co_return;
    co_await TutorialManager::instance()->raceStandby(5);
    // The same row that Initialize has centred and left as the only open one.
    co_await TutorialManager::PointAt(&m_ItemController->infiniteScroll()->RowAt(IndexOf(areasKey))->object());
}

int MenuGUI_Menu_Stage::IndexOf(const std::string& screenKey) const {
    const auto found = std::ranges::find(m_ListItems, screenKey, &VerticalButtonField::screenKey);
    return found == m_ListItems.end() ? -1 : int(found - m_ListItems.begin());
}

bool MenuGUI_Menu_Stage::IsOpen(const VerticalButtonField& button) const {
    // Comes before all other tests, so the tutorial does not depend on which screens or events
    // there are.
    if (TutorialManager::isTutorial()) return button.screenKey == areasKey;
    if (!MenuGUIRoot::HasScreen(button.screenKey)) return false;
    if (button.screenKey != eventKey) return true;
    // The event row opens only if its group exists and has at least one stage.
    const auto event = MasterDataManager::stageParents()[ConfigDatas::ID::eventRace];
    return event && !event->stageIds().empty();
}

void MenuGUI_Menu_Stage::RegisterPreloadScreenContents(std::vector<std::string>& preloadScreenContents) {
    // Replaces whatever the list held before.
    preloadScreenContents = {areasKey, "Menu_Stage_L_M", "Menu_Stage_Helper", "Menu_Stage_Organize"};
}

// --- rows -----------------------------------------------------------------------------------------------------------

/// Once the screen begins to be seen.
FrameTask MenuGUI_Menu_Stage::SlideIn() {
    co_await Until([this] { return animator()->GetBool(showScreenAnimatorBoolName()); });
    RefleshItems(Slide::In);
}

void MenuGUI_Menu_Stage::OnHideStarted() { RefleshItems(Slide::Out); }

void MenuGUI_Menu_Stage::RefleshItems(Slide slide) {
    // Holds only while the rows are refilled. Back at None, a row that is filled later by
    // scrolling gets its content without sliding again.
    m_Slide = slide;
    m_ItemController->infiniteScroll()->RefleshItems();
    m_Slide = Slide::None;
}

void MenuGUI_Menu_Stage::UpdateItemInternal(InfiniteScrollItem& scrollItem) {
    auto& item = dynamic_cast<MenuGUIListItem&>(scrollItem);
    const VerticalButtonField& button = m_ListItems.at(size_t(item.index));
    // Assigned, not added, so a row that is used again still reacts once to a tap.
    item.onClick = [this](int index) { OnClickButtonInternal(index); };
    const ComponentsPackage& parts = item.componentPackage();
    parts.GetImage("FillImage")->sprite(button.image);
    parts.GetSceneObjects("OverImage")->SetActive(button.isLimitedTime);
    parts.GetText("Title")->word(button.title);
    parts.GetText("Detail")->word(button.detail);
    parts.GetButton("Button")->interactable(button.onActive);

    const auto tween = parts.GetTweener<TweenPosition>("FillIn");
    // Goes by realIndex, since the sides have to alternate across the seam too: with five rows,
    // indices 4 and 0 meet there and are both even. With the default direction, realIndex 3 starts
    // from (0, -1, 0) and 4 from (0, 1, 0).
    tween->from = m_BasedDirection * (MathEx::Loop(item.realIndex, 0, 2) == 1 ? -1.f : 1.f);
    switch (m_Slide) {
    case Slide::None: break;
    case Slide::ToStart:
        // Winds the tween back and applies its first value at once, so the row already stands
        // outside before PlayForward.
        tween->ResetToBeginning();
        tween->SetCurrentValueToStart();
        break;
    case Slide::In: tween->PlayForward(); break;
    case Slide::Out: tween->PlayReverse(); break;
    }
}

// --- taps -----------------------------------------------------------------------------------------------------------

void MenuGUI_Menu_Stage::OnClickButtonInternal(int index) {
    // This key is also remembered before the change of screen, so that the next Initialize centres
    // the row chosen here.
    const std::string& key = m_ListItems.at(size_t(index)).screenKey;
    PresetAudio::PlayPositiveSE();
    *initialCenterScreenKey = key;
    menuGuiRoot()->LoadScreenContent(key);
}

void MenuGUI_Menu_Stage::VerticalButtonField::fields(Fields& f) {
    // onActive is not among them, for Initialize works it out anew each time.
    f("screenKey", screenKey)("title", title)("detail", detail)("image", image)("isLimitedTime", isLimitedTime);
}

void MenuGUI_Menu_Stage::fields(Fields& f) {
    MenuGUIContentBase::fields(f);
    f("m_ListItems", m_ListItems)("m_ItemController", m_ItemController)("m_BasedDirection", m_BasedDirection);
}

} // namespace game
