/*
 * Lists courses with the player's results in the current difficulty and leads from a tap to the
 * choice of a helper. AddFreeCourses pairs each stage with a state, and UpdateItem writes that
 * pair into a row. A tap starts OnClickButtonInternal, which compares the price with the player's
 * stamina, offers recovery if needed, and only then stores the stage and moves on.
 */
#include "game/menus/stage/MenuGUI_Menu_Stage_CourseBase.h"
#include "engine/values/Format.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/StageMasters.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/menus/stage/CourseListItems.h"
#include "game/ui/base/MenuGUIUtility.h"
#include "game/ui/dialogs/DialogPreset.h"
#include "game/ui/screens/MenuGUICommons.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "game/ui/widgets/images/MenuGUIConstDatas.h"
#include "game/words/StageWords.h"

namespace game {

// --- rows -----------------------------------------------------------------------------------------------------------

void MenuGUI_Menu_Stage_CourseBase::AddFreeCourses(const Ref<StageParentMaster>& group) {
    if (!group) return;
    for (const std::string& id : group->stageIds()) {
        const auto stage = MasterDataManager::stages()[id];
        // An id in the group without master data is passed over, so every row has a stage.
        if (!stage) continue;
        const auto state = status()->savedata->stageState[id];
        const bool isRaced = state && state->isPlayed();
        // A course not yet raced gets a fresh state made for this list alone; the saved data is
        // not changed. No row is thus without a state, which UpdateItem relies on when it
        // dereferences it.
        listItems().push_back({stage, isRaced ? state : std::make_shared<StagesState>(id, true, 1)});
    }
}

static std::string BestTimeOf(StagesState& state, Difficulty difficulty) {
    const auto& words = StageWord.MenuGUI_Menu_Stage_L;
    const RaceLevelState* const level = state.GetLevelFromDifficulty(difficulty);
    // A missing level and one never played read the same, so bestTime is only asked of a level
    // that has one.
    if (!level || !level->isPlayed()) return words.stageLMBestTimeNoPlay;
    return Format(words.stageLMBestTime.text(), MenuGUIUtility::GetFormattedTime(level->bestTime()));
}

/// None for a lost one, whatever was won in the other difficulties.
static Ref<Sprite> StatusOf(const StagesState& state, Difficulty difficulty) {
    // New is asked first and wins over cleared.
    if (state.GetIsNew(difficulty)) return MenuGUIConstDatas::newStatusIcon();
    return state.GetIsCleared(difficulty) ? MenuGUIConstDatas::clearedStatusIcon() : MenuGUIConstDatas::clear();
}

void MenuGUI_Menu_Stage_CourseBase::UpdateItem(MenuGUIListItem& item) {
    auto& row = dynamic_cast<MenuGUICourseListItem&>(item);
    const auto& [stage, state] = listItems().at(size_t(item.index));
    const Difficulty difficulty = currentDifficulty();
    const auto& colours = stage->attributes();
    // Only the first colour counts for the road; a stage with none is shown as Empty.
    row.ShowRoad(stage->objectId(), colours.empty() ? AttributeType::Empty : colours.front());
    row.stageTitle(stage->name());
    row.location(stage->location());
    row.useGas(Format(StageWord.MenuGUI_Menu_Stage_L.stageLMUseGas.text(), stage->GetLevelFromDifficulty(difficulty).useGas()));
    row.bestTime(BestTimeOf(*state, difficulty));
    row.thropyIcon(MenuGUIConstDatas::GetTrophyIcon(state->GetTrophy(difficulty)));
    row.statusIcon(StatusOf(*state, difficulty));
    // Asks the same question as StatusOf, so the badge flashes exactly when it shows the new icon.
    row.SetNewFlashing(state->GetIsNew(difficulty));
}

// --- choosing -------------------------------------------------------------------------------------------------------

void MenuGUI_Menu_Stage_CourseBase::OnClickButton(int index) {
    // The choice may wait a long time on a dialog. Taps made meanwhile are dropped, so no second
    // choice runs beside it.
    if (m_Choosing.running()) return;
    PresetAudio::PlayPositiveSE();
    m_Choosing = Start(OnClickButtonInternal(listItems().at(size_t(index))));
}

bool MenuGUI_Menu_Stage_CourseBase::IsNotEnoughStamina(int currentLevelUseGas) const {
    return status()->savedata->playerState.Stamina() < currentLevelUseGas;
}

FrameTask MenuGUI_Menu_Stage_CourseBase::OnClickButtonInternal(CourseListEntry row) {
    // Read once before any dialog, so the price that is checked and the stage that is stored
    // belong to the same difficulty.
    const Difficulty difficulty = currentDifficulty();
    const int price = row.stageMaster->GetLevelFromDifficulty(difficulty).useGas();
    // Compared with the maximum first: at a price of 12 and a maximum of 10 the player gets the
    // warning and no offer to recover. With a maximum of 20 and 8 left, the recovery dialog below
    // follows; with exactly 12 left, neither does.
    if (status()->savedata->playerState.maxStamina() < price) {
        co_await DialogPreset::ShowOKDialog(StageWord.MenuGUI_Menu_Stage_L.overStaminaWarning);
        co_return;
    }
    if (IsNotEnoughStamina(price)) {
        // Starts as false, so a dialog that closes without reporting enough stamina ends the
        // choice here.
        bool isSufficient = false;
        co_await menuGuiCommon()->ShowRecoveryStaminaDialog(Into(isSufficient));
        if (!isSufficient) co_return;
    }
    // Has to be stored before the next screen is loaded, as that call carries only the screen's
    // name and not the stage.
    currentData()->ChooseStage(*row.stageMaster, difficulty);
    OnFinishedClickButtonFunction();
}

void MenuGUI_Menu_Stage_CourseBase::OnFinishedClickButtonFunction() { menuGuiRoot()->LoadScreenContent("Menu_Stage_Helper"); }

} // namespace game
