/*
 * Checks whole scenes by their pixels: hiding, camera order, blending, flares, lights, shadows and
 * mirrors. Each test places squares before a camera, takes a picture and looks at a few places in
 * it. With the usual camera a unit is 10 pixels and the origin is pixel 50, with y counted
 * upwards. Other tests change or destroy things between two pictures, or compare the engine's
 * counts of two frames.
 */
#include "engine/picture/cameras/SceneLook.h"
#include "engine/picture/things/Flare.h"
#include "engine/picture/things/Light.h"
#include "tests/engine/picture/PictureTest.h"

namespace engine {

class ScenePictures : public PictureTest {};

TEST_F(ScenePictures, NearThingsHideFarOnesAndBacksAreUnseen) {
    AddCamera();
    AddSquare({-2, 0, 5}, 2, Red);
    // Larger and farther away: it covers pixels 10 to 50 across, of which the red one hides 20 to
    // 40. At height 65 it shows above the red.
    AddSquare({-2, 0, 8}, 4, Green);
    AddSquare({2, 0, 5}, 2, Red)->object().angles({0, 180, 0});
    AddSquare({2, 3, 5}, 2, Blue)->object().scale({-1, 1, 1});    // mirrored, not turned: still its front
    const Pixels picture = Shot();
    EXPECT_PIXEL(picture, 30, 50, 255, 0, 0);
    EXPECT_PIXEL(picture, 30, 65, 0, 255, 0);
    EXPECT_PIXEL(picture, 70, 50, 0, 0, 0);
    EXPECT_PIXEL(picture, 70, 80, 0, 0, 255);
}

TEST_F(ScenePictures, CamerasDrawInOrderOnTheirLayersAndPartOfThePicture) {
    NameLayer(9, "Other");
    AddSquare({0, 0, 5}, 20, Red);
    AddSquare({0, 0, 9}, 4, Green)->object().layer(9);
    auto above = AddCamera(1), below = AddCamera(0);
    above->layers = {1u << 9};
    // Keeps the colours of the camera below but forgets its depths. Otherwise the red square at 5
    // would hide the green one at 9.
    above->clear = Camera::Clear::Depth;
    below->layers = {1u << 0};
    // 0.9999 × 100 is 99.99, which has to be rounded and not cut off, or pixel 99 would stay
    // black.
    below->viewport = {0, 0, 0.9999f, 0.5f};                  // as parts of a page come out
    const Pixels picture = Shot();
    EXPECT_PIXEL(picture, 50, 45, 0, 255, 0);
    EXPECT_PIXEL(picture, 99, 45, 255, 0, 0);
    EXPECT_PIXEL(picture, 10, 45, 255, 0, 0);
    EXPECT_PIXEL(picture, 10, 80, 0, 0, 0);                   // the picture begins black
}

TEST_F(ScenePictures, TransparentThingsAreMixedFromFarToNear) {
    AddCamera();
    // Added from near to far, so drawing in the order of creation would give a different colour.
    // Green with half blue is (0, 128, 128), and half red over that is (128, 64, 64).
    AddSquare({0, 0, 3}, 4, {1, 0, 0, 0.5f}, "Sprite");
    AddSquare({0, 0, 6}, 4, {0, 0, 1, 0.5f}, "Sprite");
    AddSquare({0, 0, 9}, 4, Green);
    EXPECT_PIXEL(Shot(), 50, 50, 128, 64, 64);
}

TEST_F(ScenePictures, TheLookSaysHowLargeFlaresGlow) {
    AddCamera();
    const auto flare = NewObject("flare")->Add<Flare>();
    flare->object().position({0, 0, 5});
    flare->size = 0.5f;
    flare->fadeSpeed = 999;
    // Below any brightness, so that the first reading passes even if it is 0.
    int before = -1;
    for (const float halo : {0.f, 0.5f, 1.f}) {
        TheLook().haloStrength = halo;
        // Runs a frame with the new strength before the one that is measured.
        Shot();
        const int beside = Shot().At(60, 50).r;               // where the bright middle has ended
        EXPECT_GT(beside, before);
        before = beside;
    }
}

TEST_F(ScenePictures, MeshesMadeAtRunTimeCanChange) {
    AddCamera();
    auto square = AddSquare({0, 0, 5}, 2, Red);
    Shot();
    // The square now spans 2 to 4 units both ways, so its middle is at pixel 80.
    square->mesh->vertices({{2, 2, 0}, {2, 4, 0}, {4, 4, 0}, {4, 2, 0}});
    const Pixels picture = Shot();
    EXPECT_PIXEL(picture, 50, 50, 0, 0, 0);
    EXPECT_PIXEL(picture, 80, 80, 255, 0, 0);
    // The mesh has four vertices, so corner 9 must not be read; nothing is drawn instead.
    square->mesh->triangles({0, 1, 9});                       // a corner that does not exist
    EXPECT_PIXEL(Shot(), 80, 80, 0, 0, 0);
}

TEST_F(ScenePictures, DestroyedAssetsLeaveTheirDrawersEmpty) {
    AddCamera();
    auto withoutMesh = AddSquare({-3, 0, 5}, 2, Red), withoutMaterial = AddSquare({0, 0, 5}, 2, Red),
         withoutPicture = AddSquare({3, 0, 5}, 2, Green);
    // A black picture would turn the green square black, so green below shows that it is no longer
    // used.
    auto picture = NewAsset<Texture>(Pixels(2, 2, {0, 0, 0, 255}));
    withoutPicture->material()->Set("_MainTex", picture);
    Shot();
    Destroy(withoutMesh->mesh);
    Destroy(withoutMaterial->material());
    Destroy(picture);
    const Pixels seen = Shot();
    EXPECT_PIXEL(seen, 20, 50, 0, 0, 0);
    EXPECT_PIXEL(seen, 50, 50, 0, 0, 0);
    EXPECT_PIXEL(seen, 80, 50, 0, 255, 0);                    // plain white in its place
}

class MakesSquareLate : public Component {
public:
    std::function<void()> make;
    void OnLateUpdate() override {
        // Empties make before calling it, so the square is made once and not in each frame.
        if (make) std::exchange(make, nullptr)();
    }
};

TEST_F(ScenePictures, NothingIsDrawnBeforeItHasStarted) {
    AddCamera();
    NewObject("Maker")->Add<MakesSquareLate>()->make = [this] { AddSquare({0, 0, 5}, 2, Red); };
    // The square is made late in this frame, when it is too late for it to start, so it appears in
    // the next one.
    EXPECT_PIXEL(Shot(), 50, 50, 0, 0, 0);
    EXPECT_PIXEL(Shot(), 50, 50, 255, 0, 0);
}

TEST_F(ScenePictures, TheSunLightsAndThingsInItsWayCastAShadow) {
    AddCamera();
    // Without light from around, whatever is bright below is lit by the sun.
    TheLook().ambientSky = TheLook().ambientEquator = TheLook().ambientGround = Colour::Black;
    AddSquare({0, 0, 20}, 8, Colour::White, "Standard");
    AddSquare({-2, 0, 10}, 2, Colour::White, "Standard");
    auto sun = NewObject("Sun")->Add<Light>();
    sun->castsShadow = true;
    // The squares are 10 units apart in depth, and 10 × 0.4 = 4. The shadow of the square at -2
    // thus lies around 2, from pixel 60 to 80, while 85 is still on the lit wall.
    sun->object().forward({0.4f, 0, 1});                      // the shadow falls 4 units to the right
    const Pixels picture = Shot();
    EXPECT_GT(picture.At(50, 80).r, 100);
    EXPECT_LT(picture.At(70, 50).r, 20);
    EXPECT_GT(picture.At(85, 50).r, 100);
}

TEST_F(ScenePictures, LampsShineOnWhatTheyReach) {
    AddCamera();
    TheLook().ambientSky = TheLook().ambientEquator = TheLook().ambientGround = Colour::Black;
    for (const float x : {-4, 0, 4}) AddSquare({x, 0, 10}, 2, Colour::White, "Standard");
    for (int i = 0; i < 3; ++i) {                             // each before its square: the second is too weak, the third looks away
        auto lamp = NewObject("Lamp")->Add<Light>();
        // Two units before the squares at depth 10: a range of 3 reaches them, 1.5 does not.
        lamp->object().position({float(i) * 4 - 4, 0, 8});
        lamp->object().forward({0, 0, i == 2 ? -1.f : 1.f});
        lamp->kind = Light::Kind::Spot;
        lamp->range = i == 1 ? 1.5f : 3;
        lamp->intensity = 4;
    }
    const Pixels picture = Shot();
    EXPECT_GT(picture.At(10, 50).r, 100);
    EXPECT_LT(picture.At(50, 50).r, 5);
    EXPECT_LT(picture.At(90, 50).r, 5);
}

TEST_F(ScenePictures, TheGroundMirrorsWhatStandsOnIt) {
    auto camera = AddCamera();
    camera->orthographic = false;
    camera->near = 0.1f;
    camera->object().position({0, 1, -6});
    // Turned by 90 degrees below, the square lies flat with its front upwards.
    auto floor = AddSquare({}, 12, Colour::White, "Ground");
    floor->object().angles({90, 0, 0});
    auto wall = AddSquare({0, 1, 2}, 2, Red);
    // Pixel 25 is below the horizon and so on the floor, where the red wall can be seen only as a
    // mirror image.
    const Colour8 below = Shot().At(50, 25);
    EXPECT_GT(below.r, below.b + 20);
    // The same pixel without the wall shows that the red came from it and not from the floor.
    wall->object().SetActive(false);
    const Colour8 empty = Shot().At(50, 25);
    EXPECT_LT(empty.r, below.r - 20);
}

TEST_F(ScenePictures, AStillPictureSendsNothingAnew) {
    AddCamera();
    // Each square brings its own mesh, hence 20 uploads in the first frame. The shaders alternate,
    // so both have their variants compiled by then.
    for (int i = 0; i < 20; ++i) AddSquare({0, 0, 5 + i}, 2, Red, i % 2 ? "Standard" : "Unlit");
    Frame();
    const auto first = ThePictures().counts;
    Frame();
    const auto second = ThePictures().counts;
    EXPECT_EQ(first.uploadedMeshes, 20u);
    EXPECT_EQ(second.uploadedMeshes, 0u);
    // Things are still drawn in full; what falls away is the sending of meshes and the compiling.
    EXPECT_EQ(second.draws, 20u);
    EXPECT_EQ(second.compiledVariants, first.compiledVariants);
}

} // namespace engine
