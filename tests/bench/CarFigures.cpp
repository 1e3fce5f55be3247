#include "engine/picture/cameras/Camera.h"
#include "engine/picture/cameras/SceneLook.h"
#include "engine/picture/drawers/MeshDrawer.h"
#include "engine/picture/Pictures.h"
#include "engine/values/Random.h"
#include "game/car/assembler/SetParts.h"
#include "tests/bench/Table.h"
#include "tests/world/GameWorld.h"
#include <chrono>
#include <set>
#include <thread>

namespace {

struct Built {
    double seconds = 0;
    double longestFrame = 0;
};

/// Runs 60 frames a second until the task has ended.
Built Run(Engine& engine, Component& host, FrameTask task) {
    Built built;
    built.seconds = SecondsOf([&] {
        const TaskHandle running = host.Start(std::move(task));
        while (running.running()) {
            const double frame = SecondsOf([&] { engine.Frame(1 / 60.0); });
            built.longestFrame = std::max(built.longestFrame, frame);
            std::this_thread::sleep_for(std::chrono::duration<double>(1 / 60.0 - frame));
        }
    });
    return built;
}

FrameTask Build(SetParts& parts, std::string carId, ExteriorCustomState look) {
    co_await parts.ApplyCustomizeData(carId, look);
    co_await parts.CarSetup(true);
}

ExteriorCustomState AnyLook(const std::string& carId, uint64_t seed) {
    Dice().Seed(seed);
    ExteriorCustomState look;
    look.SetRandomExterior(carId);
    return look;
}

/// Of meshes and pictures that the car shows.
double Megabytes(SceneObject& car) {
    std::set<const Mesh*> meshes;
    std::set<const Texture*> textures;
    for (const auto& drawer : car.GetAllBelow<MeshDrawer>()) {
        meshes.insert(drawer->mesh.get());
        for (const auto& material : drawer->materials())
            if (material)
                for (const auto& placed : material->textures()) textures.insert(placed.texture.get());
    }
    double bytes = 0;
    for (const Mesh* mesh : meshes)
        if (mesh) bytes += double(mesh->vertices().size()) * 40 + double(mesh->triangleCount()) * 12;
    for (const Texture* texture : textures)
        if (texture) bytes += double(texture->width()) * texture->height() * 4 * 4 / 3;
    return bytes / 1e6;
}

void MeasureModel(GameWorld& game, SetParts& parts, const std::string& what, bool isRace, double triangles, double draws) {
    parts.isRace = isRace;
    Run(game.engine, parts, Build(parts, "CAR_00000001", {}));
    const auto eye = NewObject("Eye")->Add<Camera>();
    eye->object().worldPosition(parts.Result()->worldPosition() + Vector3(1.5f, 0.8f, -2.2f));
    eye->object().LookAt(parts.Result()->worldPosition() + Vector3(0, 0.2f, 0));
    game.player.Frames(2);
    Row("Triangles of " + what, triangles, ThePictures().counts.triangles);
    Row("Draw calls of " + what, draws, ThePictures().counts.draws);
    Row("Memory of " + what, 60, Megabytes(*parts.Result()), "MB");
    Destroy(&eye->object());
    Destroy(parts.Result());
}

} // namespace

void MeasureCars() {
    {
        FullEngine game({.data = ContentFolder(), .wait = Wait::Never});      // as on a device
        BeginWorld(game);
        const auto parts = NewObject("SetParts")->Add<SetParts>();
        Pilot(game).Frames(30);
        const Built first = Run(game, *parts, Build(*parts, "CAR_00000001", AnyLook("CAR_00000001", 1)));
        Destroy(parts->Result());
        const Built next = Run(game, *parts, Build(*parts, "CAR_00000001", AnyLook("CAR_00000001", 1)));
        const Built changed = Run(game, *parts, parts->DifferenceApplyCar(AnyLook("CAR_00000001", 2)));
        Row("A car in a look of its own, the first time", 2.5, first.seconds, "s");
        Row("The same car again", 1, next.seconds, "s");
        Row("Longest frame while the first one is built", 33, first.longestFrame * 1000, "ms");
        Row("Longest frame while it is built again", 16, next.longestFrame * 1000, "ms");
        Row("Longest frame while every part of it changes", 33, changed.longestFrame * 1000, "ms");
        Row("A new wheel on the car that stands there", 10, TimeOf([&] { parts->FrontWheelSetup(); }) * 1000, "ms");
        Row("A new paint", 10, TimeOf([&] { parts->BodyColorSetup(); }) * 1000, "ms");
        Row("A new body kit", 30, TimeOf([&] { parts->BodyKitSetup(); }) * 1000, "ms");
    }
    GameWorld game({.display = DisplayMode::Offscreen});
    const auto parts = NewObject("SetParts")->Add<SetParts>();
    MeasureModel(game, *parts, "a garage car", false, 60000, 90);
    MeasureModel(game, *parts, "a race car", true, 11000, 90);
}
