#include "game/car/Classes.h"
#include "game/presentation/cutscenes/CutsceneManager.h"
#include "game/presentation/cutscenes/RaceGoalCutscene.h"
#include "game/presentation/cutscenes/RaceLoseCutscene.h"
#include "game/presentation/cutscenes/RaceStartCutscene.h"
#include "game/presentation/effects/ImageFilters.h"
#include "game/race/course/CourseScenery.h"
#include "game/race/course/PlayerRoute.h"
#include "game/presentation/Classes.h"
#include "game/race/course/Classes.h"
#include "tests/showroom/FilmSet.h"
#include "tests/showroom/Showroom.h"

using namespace game;

static void ShowStart(const std::string& course) {
    const FilmSet set(course);
    CutsceneManager::PlayCutscene<RaceStartCutscene>("RaceStartCutscene", {}, {}, [set](const Ref<RaceStartCutscene>& cutscene) {
        cutscene->playerCar = set.player;
        cutscene->rivalCar = set.rival;
        cutscene->screenFixedAction = [] { CutsceneManager::SkipCutscene(); };
    });
}

/// The finish mark lies where the course has its goal.
static void ShowGoal(const std::string& course, float length) {
    const FilmSet set(course);
    const auto route = PlayerRoute::instance();
    route->Initialize();
    CutsceneManager::PlayCutscene<RaceGoalCutscene>("RaceGoalCutscene", {}, {}, [=](const Ref<RaceGoalCutscene>& cutscene) {
        cutscene->playerCar = set.player;
        cutscene->cutsceneRootPosition = route->FinishPositionFromLength(length);
        cutscene->cutsceneRootDirection = route->GoalDirection();
        if (const auto scenery = CourseScenery::instance()) scenery->Follow(0, cutscene->playerCarPlace());
    });
}

static void ShowLose(const std::string& course, float length) {
    FilmSet set(course);
    const auto route = PlayerRoute::instance();
    route->Initialize();
    const Ref<Camera> camera = set.Chase(*set.player, route->FinishPositionFromLength(length - 1), route->GoalDirection());
    set.Place(*set.rival, route->FinishPositionFromLength(length + 7), route->GoalDirection(), -0.58f);
    const auto lose = CutsceneManager::LoadCutscene("RaceLoseCutscene", true, false);
    CutsceneManager::PlayCutscene<RaceLoseCutscene>(lose, {}, {}, [=](const Ref<RaceLoseCutscene>& cutscene) {
        cutscene->targetCamera = camera;
        for (const auto& effect : camera->object().GetAll<ImageEffect>()) cutscene->imageEffects.push_back(effect);
    });
}

void AddFilmExhibits(std::vector<Showroom::Exhibit>& exhibits) {
    AddCarClasses();
    AddPresentationClasses();
    AddCourseClasses();
    for (const auto& [course, length] : std::map<std::string, float>{{"Oborozaka_HillClimb", 900}, {"Yoigaura_Bypass", 900}}) {
        exhibits.push_back({"film-start-" + course, [course] { ShowStart(course); }, 8});
        exhibits.push_back({"film-goal-" + course, [course, length] { ShowGoal(course, length); }, 6.5});
        exhibits.push_back({"film-lose-" + course, [course, length] { ShowLose(course, length); }, 3.5});
    }
}
