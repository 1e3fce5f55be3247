#include "engine/assets/Resources.h"
#include "engine/interface/canvas/Canvas.h"
#include "engine/interface/canvas/CanvasService.h"
#include "engine/interface/canvas/Image.h"
#include "engine/interface/layout/LineLayout.h"
#include "engine/interface/text/Label.h"
#include "engine/picture/Pictures.h"
#include "engine/run/FullEngine.h"
#include "tests/bench/Table.h"

using namespace engine;

static Ref<SceneObject> NewCanvas(const std::string& name) {
    const auto canvas = NewObject(name);
    canvas->Add<Canvas>();
    return canvas;
}

static void AddImages(const Ref<SceneObject>& canvas, int count) {
    const auto sprite = PackagedResources().Get<Sprite>("icons/car");
    for (int i = 0; i < count; ++i) {
        const auto image = NewObject("image", canvas)->Add<Image>();
        image->sprite(sprite);
        AreaOf(image->object()).anchoredPosition({float(i % 20) * 50 - 500, float(i / 20) * 50 - 600});
    }
}

void MeasureInterface(const std::string& content) {
    FullEngine engine({.display = DisplayMode::Offscreen, .data = content});
    const auto frame = [&] { engine.Frame(1 / 60.0); };
    const auto shown = NewCanvas("shown");
    const auto row = NewObject("row", shown);
    row->Add<RowLayout>();
    std::vector<Ref<Label>> labels;
    for (int i = 0; i < 20; ++i) {
        labels.push_back(NewObject("label", row)->Add<Label>());
        labels.back()->text(std::to_string(100 + i));
    }
    for (int i = 0; i < 90; ++i) frame();                     // until what compiling left is tidied up
    const size_t before = AllocationCount();
    for (int i = 0; i < 100; ++i) frame();
    const size_t allocations = AllocationCount() - before;    // before the row's own text is made
    Row("Heap allocations in a still menu frame", 0, double(allocations) / 100);

    labels[7]->text("999");
    frame();
    Row("Meshes rebuilt when one number changes", 1, Engine::Get<CanvasService>().counts.meshes);
    Row("Layouts run for it, along both axes", 2, Engine::Get<CanvasService>().counts.layouts);

    Destroy(row);
    AddImages(shown, 200);
    frame();
    frame();
    Row("Draw calls of 200 images from one atlas on one canvas", 1, ThePictures().counts.draws);

    const auto hidden = NewCanvas("hidden");
    AddImages(hidden, 500);
    hidden->Get<Canvas>()->enabled(false);
    frame();
    const double with = TimeOf(frame, 0.1);
    Destroy(hidden);
    frame();
    Row("Frame with a disabled canvas of 500 graphics / without it", 1.05, with / TimeOf(frame, 0.1));
}
