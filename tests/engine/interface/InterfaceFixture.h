#pragma once
#include "engine/core/Fields.h"
#include "engine/data/TemplateReader.h"
#include "engine/interface/canvas/Canvas.h"
#include "engine/interface/canvas/CanvasService.h"
#include "engine/picture/Pictures.h"
#include <gtest/gtest.h>

/// An engine with pictures and canvases, on a window of 1080 x 1920: one unit a pixel.
class InterfaceFixture : public testing::Test {
protected:
    explicit InterfaceFixture(engine::EngineSetup setup = {.width = 1080, .height = 1920}) : engine(std::move(setup)) {
        engine.Add<engine::Pictures>(engine.setup);
        engine::AddCanvasServices(engine);
    }

    /// Puts a template into the scene.
    engine::Ref<engine::SceneObject> Show(const std::string& text, const engine::Ref<engine::SceneObject>& parent = {}) {
        engine::TemplateReader reader;
        const auto source = reader.Read({text, "test.xml"});
        const auto shown = engine::Instantiate(source, parent);
        engine::Destroy(source);
        return shown;
    }
    /// Writes a field as an animation does.
    template <class T> static void Animate(const engine::Ref<T>& component, std::string_view field, double value) {
        ASSERT_TRUE(engine::FindField(*component, field).SetNumber(value)) << field;
        component->OnAnimationApplied();
    }
    /// Two frames: what is new is drawn in the second one, and the third would find nothing to do.
    void Settle() {
        engine.Frame(1 / 60.f);
        engine.Frame(1 / 60.f);
    }
    const engine::CanvasService::Counts& counts() { return engine::Engine::Get<engine::CanvasService>().counts; }

    engine::Engine engine;
};
