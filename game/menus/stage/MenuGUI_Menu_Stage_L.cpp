/*
 * Lists the reached areas with an attribute icon and a status icon, and opens the courses of the
 * tapped one. ReachedAreas picks and orders the areas, and StatusOf sums up the courses of each
 * into a single icon. The tapped area travels to the next screen as an identifier in the current
 * data.
 */
#include "game/menus/stage/MenuGUI_Menu_Stage_L.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/StageMasters.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/menus/stage/CourseListItems.h"
#include "game/menus/tutorial/TutorialManager.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "game/ui/widgets/images/MenuGUIConstDatas.h"

namespace game {

/// Complete is what brings the reward for all difficulties.
static Ref<Sprite> StatusOf(const StageParentMaster& area) {
    const auto stages = StatusDataBase::current()->stageState.GetStageStageFromStageParent(area, false);
    // Turns a member function of StagesState into a test for one course. It dereferences the state
    // unchecked, so the list must hold no null.
    const auto is = [](auto question) { return [question](const auto& stage) { return ((*stage).*question)(); }; };
    // The order decides when several would fit. With one mastered, one cleared and one new course,
    // the first test fails and the second gives the new icon. An empty list would count as
    // complete, but ReachedAreas lets no such area through.
    if (std::ranges::all_of(stages, is(&StagesState::isMastered))) return MenuGUIConstDatas::completedStatusIcon();
    if (std::ranges::any_of(stages, is(&StagesState::isNewAllDifficulty))) return MenuGUIConstDatas::newStatusIcon();
    return std::ranges::all_of(stages, is(&StagesState::isCleared)) ? MenuGUIConstDatas::clearedStatusIcon() : MenuGUIConstDatas::clear();
}

static std::vector<Ref<StageParentMaster>> ReachedAreas() {
    std::vector<Ref<StageParentMaster>> areas;
    for (const auto& area : MasterDataManager::stageParents()) {
        // The tutorial area is listed only while the tutorial lasts; other race types never appear
        // here.
        const bool isListed =
            area->raceType() == RaceType::Normal || (area->raceType() == RaceType::Tutorial && StatusDataBase::isTutorial());
        const auto stages = StatusDataBase::current()->stageState.GetStageStageFromStageParent(*area, true);
        // A single cleared or new course is enough to list the area. This lookup may yield null
        // entries, which count as not reached.
        const auto isReached = [](const auto& stage) { return stage && stage->isClearOrNewStage(); };
        if (isListed && std::ranges::any_of(stages, isReached)) areas.push_back(area);
    }
    std::reverse(areas.begin(), areas.end());                 // the table is in the order of the identifiers
    return areas;
}

void MenuGUI_Menu_Stage_L::RegisterListItems() {
    for (const auto& area : ReachedAreas()) {
        const auto status = StatusOf(*area);
        // An order beyond the icons leaves the row without one. A negative order would end the
        // same way, because the unsigned cast makes it huge.
        const size_t colour = size_t(AttributeOrder(area->attribute()));
        const auto icon = colour < stageAttributeIcon.size() ? stageAttributeIcon[colour] : nullptr;
        // The new mark is taken from the chosen icon, so the flashing and the icon cannot
        // disagree.
        listItems().push_back({icon, status, area, status == MenuGUIConstDatas::newStatusIcon()});
    }
}

void MenuGUI_Menu_Stage_L::UpdateItem(MenuGUIListItem& item) {
    auto& row = dynamic_cast<MenuGUIStage_L_ListItem&>(item);
    const StageAreaEntry& entry = listItems().at(size_t(item.index));
    row.stageTitle(entry.stageParentMaster->name(), entry.stageParentMaster->subName());
    row.attributeIcon(entry.attributeIcon);
    row.statusIcon(entry.statusIcon);
    row.SetNewFlashing(entry.isNew);
}

FrameTask MenuGUI_Menu_Stage_L::CallBackTutorialSettings() {
    if (TutorialManager::state() != TutorialState::PlayRacePhase) co_return;
    co_await TutorialManager::instance()->raceStandby(1);
    co_await TutorialManager::PointAt(&itemController()->infiniteScroll()->RowAt(0)->object());
}

void MenuGUI_Menu_Stage_L::OnClickButton(int index) {
    // Must be set before the load: the next screen reads it for its title and its rows.
    currentData()->CurrentStageList = listItems().at(size_t(index)).stageParentMaster->id();
    menuGuiRoot()->LoadScreenContent("Menu_Stage_L_M");
}

void MenuGUI_Menu_Stage_L::RegisterPreloadScreenContents(std::vector<std::string>& preloadScreenContents) {
    preloadScreenContents = {"Menu_Stage_L_M"};
}

void MenuGUI_Menu_Stage_L::fields(Fields& f) {
    MenuGUI_ListBase::fields(f);
    f("stageAttributeIcon", stageAttributeIcon);
}

} // namespace game
