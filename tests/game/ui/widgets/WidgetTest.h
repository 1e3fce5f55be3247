#pragma once
#include "engine/data/TemplateReader.h"
#include "engine/interface/canvas/Canvas.h"
#include "engine/interface/canvas/CanvasService.h"
#include "engine/run/FullEngine.h"
#include "game/ui/widgets/Classes.h"
#include "tests/engine/files/TemporaryFolder.h"
#include <gtest/gtest.h>

using namespace game;

/// Widgets on a window of 1080 x 1920, one unit a pixel, without the rest of the game.
class WidgetTest : public testing::Test {
protected:
    WidgetTest() : engine({.data = device.path, .store = device.path, .width = 1080, .height = 1920}) {
        AddWidgetClasses();
        engine.Begin([] {});
    }

    /// Puts a template into the scene.
    Ref<SceneObject> Show(const std::string& text) {
        TemplateReader reader;
        const auto source = reader.Read({text, "test.xml"});
        const auto shown = Instantiate(source);
        Destroy(source);
        return shown;
    }
    void Frames(int count, double seconds = 1 / 30.) {
        for (int i = 0; i < count; ++i) engine.Frame(seconds);
    }
    /// What is new is drawn in the second frame; the third would find nothing to do.
    void Settle() { Frames(2); }
    static const CanvasService::Counts& counts() { return Engine::Get<CanvasService>().counts; }

    const TemporaryFolder device;
    FullEngine engine;
};
