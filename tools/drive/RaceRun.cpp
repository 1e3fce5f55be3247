#include "tools/drive/RaceRun.h"
#include "engine/space/BoxShape.h"
#include "engine/values/Numbers.h"
#include "game/gamedata/Classes.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/MasterTables.h"
#include "game/gamedata/master/StageMasters.h"
#include "game/gamedata/RaceParameters.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/race/cars/AcceleratorManager.h"
#include "game/race/cars/PlayerCarManager.h"
#include "game/race/cars/RivalCarManager.h"
#include "game/race/course/PlayerRoute.h"
#include "game/race/driver/FlickGameManager.h"
#include "game/race/driver/LevelGameManager.h"
#include "game/race/skills/AgentSkillManager.h"
#include "game/race/ui/curve/DriftTrigger.h"

namespace drive {

Course MakeCourse(const std::vector<Piece>& pieces) {
    constexpr float between = 8;
    Course course{Mark()};
    float heading = 0;
    for (const auto& [length, turn] : pieces) {
        const int count = int(std::lround(length / between));
        for (int i = 0; i < count; ++i) {
            heading += turn / float(count) * ToRadians;
            const Vector3 way(std::sin(heading), 0, std::cos(heading));
            course.push_back({course.back().place + way * (length / float(count)), turn == 0});
        }
    }
    return course;
}

static const Course& UsualCourse() {
    static const Course course = MakeCourse({{120}, {64, 90}, {140}, {64, -90}, {160}, {80, -90}, {140}, {80, 90}, {280}});
    return course;
}

// --------------------------------------------------------------------------------------------------------- spectator

void Spectator::SetActionNotes(const std::vector<RequiredActionType>& shown) {
    notes = shown;
    shownSince = Time().realNow();
}

void Spectator::ReloadActionNote(RequiredActionType note) {
    notes.erase(notes.begin());
    notes.push_back(note);
    shownSince = Time().realNow() + 0.1;                      // the pause between two swipes
}

void Spectator::EndOfFlickGameView(FlickEvaluation evaluation) {
    notes.clear();
    curves.push_back(evaluation);
    points.push_back(LevelGameManager::instance()->flickGame()->points());
}

void Spectator::UIEvent_RaceFinished(bool win) { SetRaceResult(win, false); }

void Spectator::SetRaceResult(bool win, bool retire) {
    ++results;
    isWon = win;
    isRetired = retire;
}

// -------------------------------------------------------------------------------------------------------------- race

static const std::vector<Ref<BaseMaster>>& AllRows() {
    static const std::vector<Ref<BaseMaster>> rows = [] {
        AddGameDataClasses();
        return MasterTables::OfFolder("content/master").masters();
    }();
    return rows;
}

std::vector<Ref<StageMaster>> AllStages() {
    std::vector<Ref<StageMaster>> stages;
    for (const auto& row : AllRows())
        if (const auto stage = dynamic_cast<StageMaster*>(row.get())) stages.emplace_back(stage);
    return stages;
}

static void BuildManagements(const RaceRun::Setup& setup) {
    MasterDataManager::SetRows(AllRows());
    const auto main = NewObject("MainManagements");
    main->Add<StatusDataBase>();
    main->Add<CurrentDatas>();
    main->Add<MainManagements>();
    ServerSaveData& save = *StatusDataBase::current();
    save.SetNewGame();
    save.playerState.SetTutorialClear(true);
    save.bgmState.Clear();

    CurrentDatas& current = *MainManagements::GetCurrentDatas();
    const auto stage = MasterDataManager::stages()[setup.stage];
    current.ChooseStage(*stage, setup.difficulty);
    current.helperAgent = std::make_shared<AgentState>("AGE_00000004");
    if (setup.rivalTime <= 0) return;
    RaceLevel level = stage->GetLevelFromDifficulty(setup.difficulty);
    level.bronzeGoalTime(setup.rivalTime);
    current.raceParameters->raceLevel(level);
}

static void BuildRoute(const Course& course) {
    const auto route = NewObject("Route");
    for (const Mark& mark : course) {
        const auto object = NewObject("Mark", route);
        object->position(mark.place);
        object->tag = mark.isStraight ? "IgnoreCurve" : "Curve";
    }
    route->Add<PlayerRoute>();
}

static void AddBox(SceneObject& object, Vector3 size, bool isTrigger) {
    const auto box = object.Add<BoxShape>();
    box->size = size;
    box->isTrigger = isTrigger;
}

/// As a template sets it.
static void Set(Object& owner, std::string_view field, const Ref<SceneObject>& value) {
    const FieldValue found = FindField(owner, field);
    found.type->assign(found.address, value.get());
}

template <class Car> static void BuildCar(const std::string& name, const std::string& tag) {
    const auto object = NewObject(name);
    object->SetActive(false);                                 // until it is complete
    object->tag = tag;
    const auto car = object->Add<Car>();
    Set(*car, "hitZoneContainer", NewObject("HitZones", object));
    Set(*car, "carContainerTransform", NewObject("Container", object));
    if constexpr (std::is_same_v<Car, PlayerCarManager>) object->Add<AcceleratorManager>();
    object->Add<MovingBody>();
    AddBox(*object, Vector3(1, 1, 2), false);
    object->SetActive(true);
}

RaceRun::RaceRun(Engine& engine, const Setup& setup) {
    engine.Begin([] {});
    engine.Restart();
    Dice().Seed(setup.seed);
    BuildManagements(setup);
    BuildRoute(setup.course.empty() ? UsualCourse() : setup.course);

    BuildCar<PlayerCarManager>("PlayerCar", "Player");
    BuildCar<RivalCarManager>("RivalCar", "Enemy");
    const auto gate = NewObject("CurveMark");
    gate->position(Vector3(0, -100, 0));                      // only its copies stand on the road
    AddBox(*gate, Vector3(4, 2, 4), true);
    gate->Add<DriftTrigger>();

    m_Spectator = NewObject("Interface")->Add<Spectator>();
    const auto driver = NewObject("LEVEL_GAME_MANAGER")->Add<LevelGameManager>();
    Set(*driver, "driftMark", gate);
    if (setup.hasSkills) driver->agentSkillManager = NewObject("Skills")->Add<AgentSkillManager>();
    while (!player().accelManager()->isCountDown()) engine.Frame(0.02);
    if (setup.strength.topSpeed > 0) player().SetAbility(setup.strength);
    player().ConvertCarSpeedSetting();
}

void RaceRun::pedal(bool isDown) const {
    AcceleratorManager& pedal = *player().accelManager();
    if (isDown == pedal.isOnPress()) return;
    if (isDown) pedal.OnPressAccelerator();
    else pedal.OnReleaseAccelerator();
}

float RaceRun::time() const { return driver().raceTime(); }
LevelGameManager& RaceRun::driver() const { return *LevelGameManager::instance(); }
PlayerCarManager& RaceRun::player() const { return *PlayerCarManager::instance(); }
RivalCarManager& RaceRun::rival() const { return *RivalCarManager::instance(); }

} // namespace drive
