/*
 * Shows the reached courses of the area named in the current data and lets the player switch their
 * difficulty. The chosen difficulty is kept in the current data as well as in a field, which the
 * base class reads through currentDifficulty. Once the screen is shown, it also reports newly
 * completed quests or a newly opened area, and in the latter case leads back to the areas.
 */
#include "game/menus/stage/MenuGUI_Menu_Stage_L_M.h"
#include "engine/interface/controls/Button.h"
#include "engine/values/Format.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/StageMasters.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/menus/tutorial/TutorialManager.h"
#include "game/ui/dialogs/DialogPreset.h"
#include "game/ui/screens/MenuGUICommons.h"
#include "game/words/ScreenWords.h"
#include "game/words/StageWords.h"

namespace game {

std::string MenuGUI_Menu_Stage_L_M::screenTitle() const {
    const auto area = MasterDataManager::stageParents()[currentData()->CurrentStageList];
    // An unknown area gets the general title, as there is no name to put in.
    return area ? Format(ScreenWord.ScreenTitles.stage_L_M.text(), area->name()) : ScreenWord.ScreenTitles.stage.text();
}

FrameTask MenuGUI_Menu_Stage_L_M::Initialize(bool isStart, bool isTriggerBackButton) {
    if (isStart) ListenToButtons();
    // Taken from the current data at each entry, because it may have been changed since, and
    // before the base class builds its rows.
    SetDifficulty(currentData()->currentStageDifficulty);
    return MenuGUI_Menu_Stage_CourseBase::Initialize(isStart, isTriggerBackButton);
}

void MenuGUI_Menu_Stage_L_M::RegisterListItems() {
    const auto area = MasterDataManager::stageParents()[currentData()->CurrentStageList];
    if (!area) return;
    for (const std::string& id : area->stageIds()) {
        const auto stage = MasterDataManager::stages()[id];
        const auto state = status()->savedata->stageState[id];
        // Unlike AddFreeCourses, this leaves out a course without a kept state, and one that is
        // neither cleared nor new.
        if (stage && state && state->isClearOrNewStage()) listItems().push_back({stage, state});
    }
    std::reverse(listItems().begin(), listItems().end());
}

void MenuGUI_Menu_Stage_L_M::OnShowCompleted() {
    CurrentDatas& current = *currentData();
    // Reading the flag also clears it, so the message comes once and not at each later visit.
    if (std::exchange(current.isClearAllBasicStages, false)) {
        PresetAudio::PlayPositiveSE();
        Start(DialogPreset::ShowOKDialog(StageWord.MenuGUI_Menu_Stage_L.allBasicQuestCompleted));
    }
    // The identifier is taken out in the same step, so the player is led away only once. One that
    // names no area does nothing.
    if (const auto area = MasterDataManager::stageParents()[std::exchange(current.openedArea, {})]) Start(LeadTo(area));
}

/// Back to the areas, where it waits as a new one.
FrameTask MenuGUI_Menu_Stage_L_M::LeadTo(Ref<StageParentMaster> area) {
    PresetAudio::PlayPositiveSE();
    // The area is a parameter by value, so the coroutine still holds it after the caller has
    // returned and the dialog has closed.
    co_await DialogPreset::ShowOKDialog(Format(StageWord.MenuGUI_Menu_Stage_L.areaOpened.text(), area->name()));
    currentData()->CurrentStageList = area->id();
    OnClickBackButton();
}

FrameTask MenuGUI_Menu_Stage_L_M::CallBackTutorialSettings() {
    switch (TutorialManager::state()) {
    // This phase points into a course; the next one, after the race, points the way home.
    case TutorialState::PlayRacePhase: co_await TutorialManager::PointAt(&itemController()->infiniteScroll()->RowAt(0)->object()); break;
    case TutorialState::AgentGachaPhase:
        co_await TutorialManager::instance()->RaceEndBackHome();
        co_await TutorialManager::PointAt(menuGuiCommon()->CommonsDisable(4));
        break;
    default: break;
    }
}

// --- difficulties ---------------------------------------------------------------------------------------------------

void MenuGUI_Menu_Stage_L_M::ListenToButtons() {
    constexpr int count = StagesState::DifficultyCount;
    const auto lead = [this](const Ref<Button>& button, int difficulty) {
        // The number is captured by value, so each listener keeps its own after the loop has moved
        // on.
        button->onClick.Add(this, [this, difficulty] {
            PresetAudio::PlayButtonSE();
            currentData()->currentStageDifficulty = Difficulty(difficulty);       // for the other areas too
            SetDifficulty(Difficulty(difficulty));
        });
    };
    for (int i = 0; i < count; ++i) {
        // The remainder closes the circle: with four difficulties, button 0 leads to 1 and button
        // 3 back to 0.
        lead(m_DifficultyButtons[size_t(i)], (i + 1) % count);
        lead(m_OtherDifficulties[size_t(i)], i);
    }
}

void MenuGUI_Menu_Stage_L_M::SetDifficulty(Difficulty index) {
    // Set before the redraw, which reads it for the rows.
    currentDifficultyInternal = index;
    for (size_t i = 0; i < m_DifficultyButtons.size(); ++i) m_DifficultyButtons[i]->object().SetActive(i == size_t(index));
    Reflesh();
}

void MenuGUI_Menu_Stage_L_M::fields(Fields& f) {
    MenuGUI_Menu_Stage_CourseBase::fields(f);
    // The positions must follow the values of Difficulty, since SetDifficulty compares the index
    // with them.
    f("m_EasyButton", m_DifficultyButtons[0])("m_NormalButton", m_DifficultyButtons[1]);
    f("m_HardButton", m_DifficultyButtons[2])("m_ExtraButton", m_DifficultyButtons[3]);
    f("m_OtherDifficulties", m_OtherDifficulties);
}

} // namespace game
