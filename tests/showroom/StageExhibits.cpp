#include "engine/run/Pilot.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"
#include "game/gamedata/RaceParameters.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/menus/agent/Classes.h"
#include "game/menus/agent/MenuGUI_Menu_Agent_Detail.h"
#include "game/menus/stage/Classes.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "tests/showroom/Showroom.h"

using namespace game;

/// Some courses won, one lost, one new.
static void RaceThrough(int courses) {
    StageListState& stages = StatusDataBase::current()->stageState;
    for (const auto& stage : MasterDataManager::stages()) {
        if (stage->raceType() != RaceType::Normal || courses-- < 0) continue;
        const auto state = stages.AddOrIgnore(std::make_shared<StagesState>(stage->id()));
        state->SetAllNew(courses < 0);
        if (courses < 0) continue;
        const RaceLevel& level = stage->GetLevelFromDifficulty(Difficulty::Easy);
        const float times[] = {level.goldGoalTime(), level.silverGoalTime(), level.bronzeGoalTime(), level.bronzeGoalTime() + 4};
        state->SetBestTime(Difficulty::Easy, times[courses % 4]);
    }
}

static void Choose(const char* stage) {
    CurrentDatas& current = *MainManagements::GetCurrentDatas();
    current.ChooseStage(*MasterDataManager::stages()[stage], Difficulty::Easy);
    current.helperAgent = std::make_shared<AgentState>("AGE_00000004");
}

static void Visit(const std::string& key, const std::string& tapped = {}) {
    MakeModest();
    OpenScreen(key);
    Pilot player(Engine::Running());
    player.Wait(1.5);
    if (!tapped.empty()) player.Tap(tapped).Wait(1);
}

static void OpenDetail(const char* id, int level, int pages) {
    MakeModest();
    OpenScreen("Menu_Agent_List");
    Pilot player(Engine::Running());
    player.Wait(1);
    const auto agent = std::make_shared<AgentState>(id);
    agent->level(level);
    agent->exp(level * level * 4);
    MenuGUIRoot::current()->LoadScreenContent<MenuGUI_Menu_Agent_Detail>(
        "Menu_Agent_Detail", [agent](MenuGUI_Menu_Agent_Detail& detail, bool) { detail.SetAgent(agent, true, true); });
    player.Wait(2);
    for (int i = 0; i < pages; ++i) player.Tap("Facts/Title/Right").Wait(0.5);
}

static void FillAgents() {
    for (const auto& agent : MasterDataManager::agents())
        StatusDataBase::current()->agentState.AddOrIgnore(std::make_shared<AgentState>(agent->id()));
}

void AddStageExhibits(std::vector<Showroom::Exhibit>& exhibits) {
    AddStageClasses();
    AddAgentClasses();
    const auto add = [&exhibits](const char* name, std::function<void()> open) { exhibits.push_back({name, std::move(open)}); };
    add("stage-hub", [] { Visit("Menu_Stage"); });
    add("stage-areas", [] {
        RaceThrough(13);
        Visit("Menu_Stage_L");
    });
    add("stage-courses", [] {
        RaceThrough(9);
        Choose("STG_B_00000001_01");
        Visit("Menu_Stage_L_M");
    });
    add("stage-daily", [] { Visit("Menu_Stage_Daily"); });
    add("stage-event", [] { Visit("Menu_Stage_Event"); });
    add("stage-helper", [] { Visit("Menu_Stage_Helper"); });
    add("stage-helper-values", [] { Visit("Menu_Stage_Helper", "Switch"); });
    add("stage-organize", [] {
        Choose("STG_B_00000001_01");
        Visit("Menu_Stage_Organize");
    });
    add("agent-hub", [] { Visit("Menu_Agent"); });
    add("agent-organize", [] { Visit("Menu_Agent_Organize"); });
    add("agent-organize-list", [] {
        FillAgents();
        Visit("Menu_Agent_Organize_List");
    });
    add("agent-list", [] {
        FillAgents();
        Visit("Menu_Agent_List");
    });
    add("agent-detail", [] { OpenDetail("AGE_00000001", 38, 0); });
    add("agent-detail-figure", [] {
        OpenDetail("AGE_00000001", 38, 0);
        Pilot(Engine::Running()).Tap("Facts/ShowFigure").Wait(1);
    });
    add("agent-detail-skills", [] { OpenDetail("AGE_00000020", 12, 1); });
    add("agent-detail-story", [] { OpenDetail("AGE_00000010", 12, 2); });
}
