#include "tests/showroom/FilmSet.h"
#include "engine/assets/Resources.h"
#include "engine/picture/cameras/Camera.h"
#include "engine/run/Pilot.h"
#include "game/car/assembler/SetParts.h"
#include "game/car/body/BodyManager.h"
#include "game/gamedata/AssetListManager.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/StageMasters.h"
#include "game/gamedata/status/ExteriorCustomState.h"
#include "game/presentation/cameras/CameraFollowing.h"
#include "game/race/course/CourseScenery.h"
#include "game/race/course/PlayerRoute.h"

using namespace game;

FilmSet::FilmSet(const std::string& course) {
    AssetListManager::fields->UnloadCache();                  // else a course that was shown before does not come again
    const auto loading = MainManagements::GetMainManagements()->Start(AssetListManager::fields->LoadLevel(course, SceneMode::Single));
    Pilot(Engine::Running()).WaitFor([&] { return !loading.running(); }, 20, "the course");
    for (const auto& stage : MasterDataManager::stages())
        if (stage->objectId() == course) goal = Vector3(0, 0, stage->raceLength());
    const auto route = PlayerRoute::instance();
    route->Initialize();
    goal = route->FinishPositionFromLength(goal.z);
    goalDirection = route->GoalDirection();
    const auto mark = NewObject("FinishMark");
    mark->worldPosition(goal);
    mark->forward(goalDirection);
    Instantiate(PackagedResources().Get<SceneObject>("race/FinishLine"), mark);
    player = NewCar("CAR_00000001", {0.58f, 0, 0});
    rival = NewCar("CAR_00000006", {-0.58f, 0, 0});
    if (const auto scenery = CourseScenery::instance()) {
        scenery->Follow(0, player->object().parent());
        scenery->Follow(1, rival->object().parent());
    }
}

Ref<CarManager> FilmSet::NewCar(const std::string& id, Vector3 place) {
    const auto lane = NewObject("Lane");
    lane->worldPosition(place);
    const auto builder = lane->Add<SetParts>();
    builder->isRace = true;
    builder->Target(lane);
    const auto build = [](Ref<SetParts> parts, std::string car) -> FrameTask {
        co_await parts->ApplyCustomizeData(car, ExteriorCustomState());
        co_await parts->CarSetup(true);
    };
    const auto building = builder->Start(build(builder, id));
    Pilot(Engine::Running()).WaitFor([&] { return !building.running(); }, 20, "the car " + id);
    const auto car = builder->Result()->Get<CarManager>();
    car->object().angles({0, 180, 0});
    car->object().scale(Vector3(1.2f));
    car->OnNight = car->StaringEngine = true;
    car->BodyManager->SetupExhaustEffects();
    return car;
}

void FilmSet::Place(const CarManager& car, Vector3 place) const {
    const auto stand = car.object().parent();
    stand->forward(goalDirection);
    stand->worldPosition(goal + stand->worldRotation() * place);
}

Ref<Camera> FilmSet::Chase() const {
    Place(*player, {0.58f, 0, -1});
    Place(*rival, {-0.58f, 0, 7});
    const auto picture = Instantiate(PackagedResources().Get<SceneObject>("race/RaceCamera"));
    const auto rig = picture->Child("Rig"), car = player->object().parent();
    rig->worldRotation(car->worldRotation());
    rig->worldPosition(car->worldPosition());
    return picture->GetBelow<CameraFollowingManualy>()->manualyCamera();
}
