#include "game/car/Classes.h"
#include "game/presentation/Classes.h"
#include "game/presentation/cutscenes/CutsceneManager.h"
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

void AddFilmExhibits(std::vector<Showroom::Exhibit>& exhibits) {
    AddCarClasses();
    AddPresentationClasses();
    AddCourseClasses();
    for (const std::string course : {"Oborozaka_HillClimb", "Yoigaura_Bypass"}) {
        exhibits.push_back({"film-start-" + course, [course] { ShowStart(course); }, 8});
        exhibits.push_back({"film-goal-" + course, [course] { ShowGoal(course); }, 6.5});
        exhibits.push_back({"film-lose-" + course, [course] { ShowLose(course); }, 3.5});
    }
}
