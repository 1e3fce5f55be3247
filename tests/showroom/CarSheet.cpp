#include "tests/showroom/CarSheet.h"
#include "engine/assets/Resources.h"
#include "engine/interface/canvas/Canvas.h"
#include "engine/picture/cameras/Camera.h"
#include "engine/picture/cameras/SceneLook.h"
#include "engine/picture/drawers/MeshDrawer.h"
#include "engine/picture/things/Light.h"
#include "engine/values/Random.h"
#include "game/car/body/CarManager.h"

using namespace game;

Ref<CarSheet> CarSheet::Show(std::vector<Order> orders, int columns, float distance) {
    for (const auto& canvas : FindAll<Canvas>()) Destroy(&canvas->object());
    const auto sheet = NewObject("CarSheet")->Add<CarSheet>();
    sheet->Start(sheet->Build(std::move(orders), columns, distance));
    return sheet;
}

std::vector<CarSheet::Order> CarSheet::Looks(const std::string& carId, int count) {
    std::vector<Order> orders = {{carId, {}}};
    for (int i = 1; i < count; ++i) {
        Dice().Seed(uint64_t(std::hash<std::string>()(carId) % 1000 * 100 + size_t(i)));
        orders.push_back({carId, {}});
        orders.back().look.SetRandomExterior(carId);
    }
    return orders;
}

void CarSheet::AddEye(Vector3 place, float turn, float distance, Rect part) const {
    const auto eye = NewObject("Eye", Ref<SceneObject>(&object()))->Add<Camera>();
    eye->fieldOfView = 19;
    eye->near = 0.1f;
    eye->far = 25;
    eye->viewport = part;
    eye->background = {0.05f, 0.05f, 0.07f, 1};
    const Vector3 middle = place + Vector3(0, 0.22f, 0);
    eye->object().worldPosition(middle + FromEuler({0, turn, 0}) * Vector3(0, 0.42f, -4.1f) * distance);
    eye->object().LookAt(middle);
}

void LightStudio(const Ref<SceneObject>& parent) {
    Look& look = TheLook();
    look.reflection = PackagedResources().Get<SkyTexture>("studio");
    look.reflectionStrength = 1.1f;
    const auto sun = NewObject("Sun", parent)->Add<Light>();
    sun->object().angles({55, -40, 0});
    sun->castsShadow = true;
    sun->intensity = 0.35f;
}

Ref<SceneObject> AddStand(const Ref<SceneObject>& parent, int index) {
    const auto stand = NewObject("Stand", parent);
    stand->position({float(index) * 40, 0, 0});
    const auto floor = NewObject("Floor", stand)->Add<MeshDrawer>();
    floor->mesh = PackagedResources().Get<Mesh>("shapes/floor");
    floor->materials({PackagedResources().Get<Material>("materials/GarageFloor")});
    return stand;
}

FrameTask CarSheet::Build(std::vector<Order> orders, int columns, float distance) {
    LightStudio(Ref<SceneObject>(&object()));

    const int rows = (int(orders.size()) + columns - 1) / columns;
    const float width = 1 / float(columns), height = 0.5f / float(rows);
    for (int i = 0; i < int(orders.size()); ++i) {
        const auto stand = AddStand(Ref<SceneObject>(&object()), i);
        const auto parts = NewObject("SetParts", stand)->Add<SetParts>();
        co_await parts->ApplyCustomizeData(orders[size_t(i)].carId, orders[size_t(i)].look);
        parts->Target(stand);
        co_await parts->CarSetup(true);
        const auto car = parts->Result() ? parts->Result()->Get<CarManager>() : nullptr;
        if (car) {
            car->worldYPosition(0);
            car->OnNight = true;
        }
    }
    for (int i = 0; i < int(orders.size()); ++i) {            // nothing is drawn before
        const Vector3 place(float(i) * 40, 0, 0);
        const float x = float(i % columns) * width, y = 1 - float(i / columns + 1) * 2 * height;
        AddEye(place, -32, distance, {x, y + height, width, height});
        AddEye(place, 148, distance, {x, y, width, height});
    }
    for (int i = 0; i < 5; ++i) co_await NextFrame();
    m_Done = true;
}
