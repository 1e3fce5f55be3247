/*
 * Sets up the engine that the picture tests share and builds their cameras and squares. The
 * constructor starts a window of 100 × 100 pixels, adds the services and then fixes the quality,
 * so that pictures can be compared pixel by pixel. Shot runs a frame before it reads, so changes
 * made by a test are in its picture.
 */
#include "tests/engine/picture/PictureTest.h"
#include "engine/assets/AssetServices.h"
#include <epoxy/gl.h>

namespace engine {

static EngineSetup SmallSetup(DisplayMode display) {
    EngineSetup setup;
    setup.display = display;
    setup.data = "content";
    setup.width = setup.height = 100;
    return setup;
}

PictureTest::PictureTest(DisplayMode display) : engine(SmallSetup(display)) {
    AddAssetServices(engine);
    AddPictureServices(engine);
    // The level comes first, since now() changes the settings of the level in force.
    Quality().level(1);
    Quality().now().smoothEdges = false;
    Quality().now().shadowSize = 512;
}

Pixels PictureTest::Shot() {
    Frame();
    const Pixels picture = ThePictures().ReadPixels();
    // Without a display there may be no OpenGL to ask.
    if (ThePictures().draws()) EXPECT_EQ(glGetError(), GLenum(GL_NO_ERROR));
    return picture;
}

Ref<Camera> PictureTest::AddCamera(float depth) {
    auto camera = NewObject("Camera")->Add<Camera>();
    camera->orthographic = true;
    camera->depth = depth;
    camera->near = 0;
    camera->far = 100;
    return camera;
}

Ref<Mesh> PictureTest::Square(float size) {
    const float half = size / 2;
    auto mesh = NewAsset<Mesh>();
    mesh->vertices({{-half, -half, 0}, {-half, half, 0}, {half, half, 0}, {half, -half, 0}});
    mesh->normals(std::vector<Vector3>(4, -Forward));
    mesh->uvs({{0, 0}, {0, 1}, {1, 1}, {1, 0}});
    // Both triangles run clockwise as the camera sees them, which makes this side the front.
    mesh->triangles({0, 1, 2, 0, 2, 3});
    return mesh;
}

Ref<MeshDrawer> PictureTest::AddSquare(Vector3 centre, float size, Colour colour, std::string_view shader) {
    auto drawer = NewObject("Square")->Add<MeshDrawer>();
    drawer->object().position(centre);
    drawer->mesh = Square(size);
    auto material = NewAsset<Material>(shader);
    material->Set("_Color", colour);
    drawer->SetMaterial(material);
    return drawer;
}

testing::AssertionResult Looks(Colour8 seen, Colour8 expected, int tolerance) {
    // The bytes become int before they are subtracted, so 0 - 3 is -3 and does not wrap round.
    // Alpha is not compared.
    const auto isNear = [&](uint8_t a, uint8_t b) { return std::abs(a - b) <= tolerance; };
    if (isNear(seen.r, expected.r) && isNear(seen.g, expected.g) && isNear(seen.b, expected.b)) return testing::AssertionSuccess();
    return testing::AssertionFailure() << "sees #" << ToHex(seen) << " instead of #" << ToHex(expected);
}

} // namespace engine
