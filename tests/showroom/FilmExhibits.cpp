#include "game/presentation/cutscenes/CutsceneManager.h"
#include "game/presentation/cutscenes/RaceStartCutscene.h"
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

void AddFilmExhibits(std::vector<Showroom::Exhibit>& exhibits) {
    AddPresentationClasses();
    AddCourseClasses();
    for (const std::string course : {"Oborozaka_HillClimb", "Yoigaura_Bypass", "Before_Dawn"})
        exhibits.push_back({"film-start-" + course, [course] { ShowStart(course); }, 8});
}
