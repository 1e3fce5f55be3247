#include "engine/assets/Resources.h"
#include "engine/picture/cameras/Camera.h"
#include "engine/picture/drawers/MeshDrawer.h"
#include "engine/picture/Pictures.h"
#include "engine/run/FullEngine.h"
#include "tests/bench/Table.h"

using namespace engine;

namespace {

void SetUpCar() {
    const auto eye = NewObject("eye");
    eye->position({6, 2.2f, 8.6f});
    eye->Add<Camera>()->fieldOfView = 40;
    eye->LookAt({0, 0.6f, 0});
    Instantiate(PackagedResources().Get<SceneObject>("cars/coupe"));
}

/// Time of a frame with a car in a picture of that size; 0 x 0: without a display.
double CarFrame(const std::string& content, int width, int height, uint32_t* variantsLater = nullptr) {
    FullEngine engine({.display = width ? DisplayMode::Offscreen : DisplayMode::None,
                       .data = content,
                       .width = std::max(width, 540),
                       .height = std::max(height, 960)});
    SetUpCar();
    engine.Frame(1 / 60.0);
    const uint32_t variants = ThePictures().counts.compiledVariants;
    const double time = TimeOf([&] { engine.Frame(1 / 60.0); }, 0.2);
    if (variantsLater) *variantsLater = ThePictures().counts.compiledVariants - variants;
    return time;
}

double SmallDraws(const std::string& content) {
    FullEngine engine({.display = DisplayMode::Offscreen, .data = content});
    SetUpCar();
    engine.Frame(1 / 60.0);
    const double without = TimeOf([&] { engine.Frame(1 / 60.0); }, 0.2);
    const auto tile = NewAsset<Mesh>();
    tile->vertices({{0, 0, 0}, {0, 0.05f, 0}, {0.05f, 0.05f, 0}});
    tile->triangles({0, 1, 2});
    tile->RecalculateBounds();
    const auto material = NewAsset<Material>("Unlit");
    for (int i = 0; i < 500; ++i) {
        const auto drawer = NewObject("tile")->Add<MeshDrawer>();
        drawer->mesh = tile;
        drawer->materials({material});
        drawer->object().position({float(i % 25) * 0.1f - 1.2f, float(i / 25) * 0.1f + 1.5f, 0});
    }
    engine.Frame(1 / 60.0);
    return TimeOf([&] { engine.Frame(1 / 60.0); }, 0.2) / without;
}

} // namespace

void MeasurePictures(const std::string& content) {
    uint32_t variantsLater = 0;
    const double small = CarFrame(content, 540, 960, &variantsLater), large = CarFrame(content, 1080, 1920);
    Row("Frame at 1080 x 1920 / at 540 x 960, a car of 40,000 triangles", 1.8, large / small);
    Row("Frame with 500 more small draws / without", 1.3, SmallDraws(content));
    Row("Shader variants compiled after a scene reports loaded", 0, variantsLater);
    Row("The same frame without a display / drawn", 0.2, CarFrame(content, 0, 0) / small);
    Row("That frame drawn at 540 x 960, in software", 33, small * 1000, "ms");
}
