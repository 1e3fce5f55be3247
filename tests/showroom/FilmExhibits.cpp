#include "engine/interface/controls/Button.h"
#include "engine/picture/cameras/Camera.h"
#include "engine/run/Pilot.h"
#include "game/car/Classes.h"
#include "game/gamedata/AssetListManager.h"
#include "game/gamedata/master/AgentMasters.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/presentation/Classes.h"
#include "game/presentation/cutscenes/AgentGachaCutscene.h"
#include "game/presentation/cutscenes/CutsceneManager.h"
#include "game/presentation/cutscenes/PartsGachaCutscenes.h"
#include "game/presentation/cutscenes/PhoneCutscene.h"
#include "game/presentation/cutscenes/RaceGoalCutscene.h"
#include "game/presentation/cutscenes/RaceLoseCutscene.h"
#include "game/presentation/cutscenes/RaceStartCutscene.h"
#include "game/presentation/effects/ImageFilters.h"
#include "game/race/course/Classes.h"
#include "game/race/course/CourseScenery.h"
#include "tests/showroom/FilmSet.h"
#include "tests/showroom/Showroom.h"

using namespace game;

static void ShowStart(const std::string& course) {
    const FilmSet set(course);
    CutsceneManager::PlayCutscene<RaceStartCutscene>("RaceStartCutscene", {}, {}, [set](const Ref<RaceStartCutscene>& cutscene) {
        cutscene->playerCar = set.player;
        cutscene->rivalCar = set.rival;
        cutscene->screenFixedAction = [] { CutsceneManager::SkipCutscene(); };
        cutscene->wakeLamps = [](float reach) { CourseScenery::instance()->lampReach = reach; };
    });
}

static void ShowGoal(const std::string& course) {
    const FilmSet set(course);
    CutsceneManager::PlayCutscene<RaceGoalCutscene>("RaceGoalCutscene", {}, {}, [set](const Ref<RaceGoalCutscene>& cutscene) {
        cutscene->playerCar = set.player;
        cutscene->cutsceneRootPosition = set.goal;
        cutscene->cutsceneRootDirection = set.goalDirection;
        CourseScenery::instance()->Follow(0, cutscene->playerCarPlace());
    });
}

static void ShowLose(const std::string& course) {
    const FilmSet set(course);
    const Ref<Camera> camera = set.Chase();
    const auto lose = CutsceneManager::LoadCutscene("RaceLoseCutscene", true, false);
    CutsceneManager::PlayCutscene<RaceLoseCutscene>(lose, {}, {}, [camera](const Ref<RaceLoseCutscene>& cutscene) {
        cutscene->targetCamera = camera;
        for (const auto& effect : camera->object().GetAll<ImageEffect>()) cutscene->imageEffects.push_back(effect);
    });
}

// ------------------------------------------------------------------------------------------------------- the lottery

/// Takes the call as soon as the phone can be read.
static FrameTask Answer(Ref<CutsceneManager>) {
    co_await Until([] { return bool(Find<PhoneCutscene>()); });
    co_await RealSeconds(1.8f);
    Find<PhoneCutscene>()->object().GetBelow<Button>()->onClick.Raise();
}

template <class Cutscene, class Table> static void ShowDelivery(const std::string& name, int rarity, const Table& table) {
    const auto isSo = [rarity](const auto& row) { return row->rarity() == rarity; };
    const auto part = *std::find_if(table.begin(), table.end(), isSo);
    CutsceneManager::PlayCutscene<Cutscene>(name, {}, {}, [part](const Ref<Cutscene>& cutscene) { cutscene->itemStateList = {{part}}; });
    CutsceneManager::instance()->Start(Answer(CutsceneManager::instance()));
}

static void ShowStranger(int rarity) {
    const auto& table = MasterDataManager::agents();
    const auto agent = *std::find_if(table.begin(), table.end(), [rarity](const auto& row) { return row->rarity() == rarity; });
    const auto image = AssetListManager::agentOverrallImage->GetDataAsync(agent->overrallImageId());
    Pilot(Engine::Running()).WaitFor([&] { return !image->keepWaiting(); }, 20, "the agent's picture");
    CutsceneManager::PlayCutscene<AgentGachaCutscene>("AgentCutscene", {}, {}, [agent, image](const Ref<AgentGachaCutscene>& cutscene) {
        cutscene->itemStateList = {{.agentImage = image->asset(), .agentName = agent->name(), .agentRarity = agent->rarity()}};
    });
    CutsceneManager::instance()->Start(Answer(CutsceneManager::instance()));
}

/// From one thing to the next.
static void ShowTwo() {
    const auto& table = MasterDataManager::performances();
    CutsceneManager::PlayCutscene<PerformanceGachaCutscene>("PartsCutscene", {}, {}, [&](const Ref<PerformanceGachaCutscene>& cutscene) {
        for (const int rarity : {5, 4})
            cutscene->itemStateList.push_back({*std::ranges::find_if(table, [&](const auto& row) { return row->rarity() == rarity; })});
    });
    CutsceneManager::instance()->Start(Answer(CutsceneManager::instance()));
    CutsceneManager::instance()->Start([]() -> FrameTask {
        co_await RealSeconds(11);
        FindObject("Poster")->Child("Next")->Get<Button>()->onClick.Raise();
    }());
}

/// As a player comes to it.
static void ShowDraw() {
    MakeRich();
    OpenScreen("Menu_Gacha");
    Pilot(Engine::Running()).Tap("Menu_Gacha/One").Tap("Dialog_Basic/Button2");
    CutsceneManager::instance()->Start(Answer(CutsceneManager::instance()));
}

void AddFilmExhibits(std::vector<Showroom::Exhibit>& exhibits) {
    AddCarClasses();
    AddPresentationClasses();
    AddCourseClasses();
    for (const std::string course : {"Oborozaka_HillClimb", "Yoigaura_Bypass"}) {
        exhibits.push_back({"film-start-" + course, [course] { ShowStart(course); }, 8});
        exhibits.push_back({"film-goal-" + course, [course] { ShowGoal(course); }, 6.5});
        exhibits.push_back({"film-lose-" + course, [course] { ShowLose(course); }, 3.5});
    }
    exhibits.push_back({"film-draw", ShowDraw, 14});
    exhibits.push_back({"film-two", ShowTwo, 18});
    for (int rarity = 1; rarity <= 5; ++rarity) {
        exhibits.push_back({"film-parts-" + std::to_string(rarity), [rarity] {
            ShowDelivery<PerformanceGachaCutscene>("PartsCutscene", rarity, MasterDataManager::performances());
        }, 9});
        exhibits.push_back({"film-exterior-" + std::to_string(rarity), [rarity] {
            ShowDelivery<ExteriorGachaCutscene>("ExteriorGachaCutscene", rarity, MasterDataManager::exteriors());
        }, 9});
        exhibits.push_back({"film-agent-" + std::to_string(rarity), [rarity] { ShowStranger(rarity); }, 8.5});
    }
}
