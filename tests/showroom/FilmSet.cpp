#include "tests/showroom/FilmSet.h"
#include "engine/assets/Resources.h"
#include "engine/picture/drawers/MeshDrawer.h"
#include "engine/run/Pilot.h"
#include "game/gamedata/AssetListManager.h"
#include "game/gamedata/MainManagements.h"
#include "game/race/course/CourseScenery.h"

using namespace game;

FilmSet::FilmSet(const std::string& course) {
    const auto loading = MainManagements::GetMainManagements()->Start(AssetListManager::fields->LoadLevel(course, SceneMode::Single));
    Pilot(Engine::Running()).WaitFor([&] { return !loading.running(); }, 20, "the course");
    player = NewCar("coupe", {0.75f, 0.77f, 0.82f, 1}, {0.58f, 0, 0});
    rival = NewCar("wedge", {0.78f, 0.05f, 0.08f, 1}, {-0.58f, 0, 0});
    if (const auto scenery = CourseScenery::instance()) {
        scenery->Follow(0, player->object().parent());
        scenery->Follow(1, rival->object().parent());
    }
}

Ref<CarManager> FilmSet::NewCar(const std::string& model, Colour paint, Vector3 place) {
    const auto lane = NewObject("Lane");
    lane->worldPosition(place);
    const auto car = NewObject("Car", lane)->Add<CarManager>();
    car->object().angles({0, 180, 0});
    car->object().scale(Vector3(1.2f));
    const auto body = Instantiate(PackagedResources().Get<SceneObject>("cars/" + model), &car->object());
    body->angles({0, 180, 0});
    body->scale(Vector3(0.375f));
    for (const auto& drawer : body->GetAllBelow<MeshDrawer>())
        for (size_t slot = 0; slot < drawer->slotCount(); ++slot)
            if (drawer->material(slot) && drawer->material(slot)->shader()->name == "Car/Paint") drawer->ownMaterial(slot)->Set("_Color", paint);
    return car;
}
