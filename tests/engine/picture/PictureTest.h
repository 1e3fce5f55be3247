#pragma once
#include "engine/assets/Resources.h"
#include "engine/picture/cameras/Camera.h"
#include "engine/picture/drawers/MeshDrawer.h"
#include "engine/picture/Pictures.h"
#include "engine/picture/PictureServices.h"
#include <gtest/gtest.h>

namespace engine {

/// Runs an engine that draws 100 × 100 pixels, with the game's own shaders.
class PictureTest : public testing::Test {
protected:
    explicit PictureTest(DisplayMode display = DisplayMode::Offscreen);

    void Frame() { engine.Frame(1 / 30.f); }
    /// Runs a frame and reads its picture.
    Pixels Shot();

    /// At the origin, looking along z, with 10 units across the picture: pixel = 50 + 10 × unit.
    Ref<Camera> AddCamera(float depth = 0);
    /// An upright square that faces the camera.
    Ref<MeshDrawer> AddSquare(Vector3 centre, float size, Colour colour, std::string_view shader = "Unlit");
    static Ref<Mesh> Square(float size);

    Engine engine;
};

/// Drivers round differently.
testing::AssertionResult Looks(Colour8 seen, Colour8 expected, int tolerance = 3);
#define EXPECT_PIXEL(picture, x, y, ...) EXPECT_TRUE(Looks((picture).At(x, y), Colour8(__VA_ARGS__))) << "at " << (x) << ", " << (y)

inline constexpr Colour Red{1, 0, 0, 1}, Green{0, 1, 0, 1}, Blue{0, 0, 1, 1};

} // namespace engine
