/*
 * Shows the chosen course and the deck with its borrowed helper, then takes the fuel and loads the
 * race. Course, area and helper come from the current data, where the earlier screens left them.
 * The line-up is built by CurrentDeckAgents and drawn by UpdateDeckView. Starting is guarded by a
 * flag that is released at each entry.
 */
#include "game/menus/stage/MenuGUI_Menu_Stage_Organize.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/controls/Gesture.h"
#include "engine/interface/text/Label.h"
#include "game/flow/ScreenTransition.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/StageMasters.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/menus/tutorial/TutorialManager.h"
#include "game/sound/PresetAudio.h"
#include "game/sound/SoundManager.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "game/ui/widgets/viewers/IconViewers.h"

namespace game {

FrameTask MenuGUI_Menu_Stage_Organize::Initialize(bool isStart, bool isTriggerBackButton) {
    if (isStart) {
        m_GoRace->onClick.Add(this, [this] { GoRace(); });
        m_Organize->onClick.Add(this, [] {
            PresetAudio::PlayNegativeSE();
            menuGuiRoot()->LoadScreenContent("Menu_Agent_Organize");
        });
        // Each gesture captures its own place by value, so a long tap shows the agent in that
        // place.
        for (int order = 0; order < int(m_Agents.size()); ++order)
            m_Agents[size_t(order)].m_ShowAgentDetail->onBegan.Add(this, [this, order] { ShowDetailDeckCharacter(order); });
    }
    // Without this, a screen used once for a start would ignore the button on a later visit.
    m_IsGoing = false;
    ShowCourse();
    return MenuGUI_OrganizeBase::Initialize(isStart, isTriggerBackButton);
}

void MenuGUI_Menu_Stage_Organize::RegisterPreloadScreenContents(std::vector<std::string>& preloadScreenContents) {
    preloadScreenContents = {"Menu_Agent_Organize"};
}

/// Without a course there is nothing to start.
void MenuGUI_Menu_Stage_Organize::ShowCourse() {
    // Area and course are looked up separately, and a missing one empties its label so that no
    // former name remains.
    const auto area = MasterDataManager::stageParents()[currentData()->CurrentStageList];
    const auto course = MasterDataManager::stages()[currentData()->currentStageData];
    m_StageName->text(area ? area->name() : "");
    m_CourseName->text(course ? course->name() : "");
    m_GoRace->interactable(bool(course));
}

MenuGUI_OrganizeBase::Agents MenuGUI_Menu_Stage_Organize::CurrentDeckAgents() const {
    Agents agents = currentDeck()->GetAgents();
    // This is a local copy, so the helper joins the line-up shown but not the deck itself. Behind
    // four deck agents the helper gets index 4.
    agents.push_back(currentData()->helperAgent);
    return agents;
}

void MenuGUI_Menu_Stage_Organize::UpdateDeckView(const Agents& agents) {
    // Runs over the icons and not the agents: with five icons and four agents the last icon is
    // given null. Agents beyond the icons are not shown.
    for (size_t i = 0; i < m_Agents.size(); ++i)
        m_Agents[i].m_Icon->SetView(i < agents.size() ? agents[i] : nullptr, IconViewerBase::ViewState::Rarity);
}

FrameTask MenuGUI_Menu_Stage_Organize::CallBackTutorialSettings() {
    if (TutorialManager::state() != TutorialState::PlayRacePhase) co_return;
    co_await TutorialManager::instance()->raceStandby(4);
    co_await TutorialManager::PointAt(m_GoRace);
}

// --- the start ------------------------------------------------------------------------------------------------------

void MenuGUI_Menu_Stage_Organize::GoRace() {
    // The exchange returns the former value: the first tap gets false and goes on, a second gets
    // true and stops before paying.
    if (std::exchange(m_IsGoing, true)) return;               // pays once
    PresetAudio::PlayEngineKeySE();
    SoundManager::StopBGM(1);
    // Paid before the scene is loaded, while the current data still describes this choice.
    PayStamina();
    ScreenTransition::LoadScene("Race_StageLoader");
}

/// Battles come here without a look at the tank: it may hold less than they cost.
void MenuGUI_Menu_Stage_Organize::PayStamina() {
    ServerSaveData& save = *status()->savedata;
    // Both conditions are needed: a free daily race left over does not make other courses free.
    const bool isFree = currentData()->isDailyRace() && save.dailyState.isPossibleFreePlay();
    // Never takes more than there is. A cost of 12 with 5 in the tank takes 5 and leaves 0; with
    // 20 it takes 12 and leaves 8.
    const int price = isFree ? 0 : std::min(currentData()->CurrentStageUseGas, save.playerState.Stamina());
    save.playerState.Stamina(save.playerState.Stamina() - price);
    // Records what was really taken and not the nominal cost: 5 in the first case above, and 0 for
    // a free race.
    currentData()->paidStamina = price;
}

void MenuGUI_Menu_Stage_Organize::OrganizeField::fields(Fields& f) { f("m_Icon", m_Icon)("m_ShowAgentDetail", m_ShowAgentDetail); }

void MenuGUI_Menu_Stage_Organize::fields(Fields& f) {
    MenuGUI_OrganizeBase::fields(f);
    f("m_GoRace", m_GoRace)("m_Organize", m_Organize)("m_StageName", m_StageName)("m_CourseName", m_CourseName)("m_Agents", m_Agents);
}

} // namespace game
