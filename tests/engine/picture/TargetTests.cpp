/*
 * Draws small scenes and compares single pixels, for pictures that reach the screen by way of
 * something else: textures, stacked cameras, image effects, reflection probes and virtual cameras.
 * A test places objects, takes a picture with `Shot()`, changes something and takes another, so
 * its later checks rest on the state the earlier ones left. Rows count from the bottom in these
 * pictures, so a low `y` lies low in the scene. Some tests look past the picture, at what OpenGL
 * still holds, at counters or at rows decoded from a PNG.
 */
#include "engine/picture/cameras/CameraDirector.h"
#include "engine/picture/cameras/ImageEffect.h"
#include "engine/picture/cameras/ReflectionProbe.h"
#include "tests/engine/picture/PictureTest.h"
#include <epoxy/gl.h>
#include <png.h>

namespace engine {

class TargetPictures : public PictureTest {};

TEST_F(TargetPictures, CamerasDrawIntoTexturesThatOthersShow) {
    auto target = NewAsset<RenderTexture>(20, 20, RenderTexture::Setup{.samples = 4, .mips = true});
    // The lower number draws first, so the outer camera shows what the inner one drew for the same
    // picture.
    auto inner = AddCamera(-1), outer = AddCamera(0);
    inner->target = target;
    inner->object().position({100, 0, 0});
    inner->background = {0, 0, 1, 1};
    // Reaches from y -5 to 0 and so fills only the lower half of the inner view; a picture upside
    // down would put blue at row 20.
    AddSquare({100, -2.5f, 5}, 5, Green);
    AddSquare({0, 0, 5}, 10, Colour::White)->material()->Set("_MainTex", Ref<Texture>(target));
    Pixels picture = Shot();
    EXPECT_PIXEL(picture, 50, 20, 0, 255, 0);                 // upright
    EXPECT_PIXEL(picture, 50, 80, 0, 0, 255);

    inner->enabled(false);
    // Red would show up if the disabled camera still cleared its target.
    inner->background = Red;
    EXPECT_PIXEL(Shot(), 50, 80, 0, 0, 255);                  // the last picture stays
    // Destroying the texture empties the camera's reference to it, and the square falls back to
    // its plain white.
    Destroy(target);
    EXPECT_FALSE(inner->target);
    EXPECT_PIXEL(Shot(), 50, 80, 255, 255, 255);
}

TEST_F(TargetPictures, TexturesThatRestAreDrawnAgain) {
    const auto texture = NewAsset<Texture>(Pixels(4, 4, {0, 255, 0, 255}).ToPng());
    AddCamera();
    AddSquare({0, 0, 5}, 10, Colour::White)->material()->Set("_MainTex", texture);
    EXPECT_PIXEL(Shot(), 50, 50, 0, 255, 0);
    const uint32_t name = texture->Upload();
    // The texture was used for the present picture, so a limit one lower leaves it alone and only
    // the present number frees it in OpenGL.
    Pictures::LetTexturesRest(ThePictures().number() - 1);    // too early for it
    EXPECT_TRUE(glIsTexture(name));
    Pictures::LetTexturesRest(ThePictures().number());
    EXPECT_FALSE(glIsTexture(name));
    EXPECT_PIXEL(Shot(), 50, 50, 0, 255, 0);
}

TEST_F(TargetPictures, ShadersOfAnOldSceneRestOnceTheNewOneIsSeen) {
    AddCamera();
    const auto old = AddSquare({0, 0, 5}, 10, Colour::White, "Standard");
    Shot();
    old->enabled(false);
    // Marks the last picture in which the old shader was seen; what is used after it has to stay.
    const uint64_t last = ThePictures().number();
    AddSquare({0, 0, 5}, 10, Green);
    Shot();
    ThePictures().LetShadersRest(last);
    for (int i = 0; i < 70; ++i) Frame();
    const uint32_t compiled = ThePictures().counts.compiledVariants;
    EXPECT_PIXEL(Shot(), 50, 50, 0, 255, 0);
    EXPECT_EQ(ThePictures().counts.compiledVariants, compiled);
    old->enabled(true);
    Shot();
    // Only the software renderer has to compile the old shader once more; elsewhere the count
    // stays as it was.
    EXPECT_EQ(ThePictures().counts.compiledVariants, compiled + (ThePictures().isSoftware() ? 1 : 0));
}

TEST_F(TargetPictures, OfAPictureOnlyTheSizeThatIsSeenIsKept) {
    Pixels halves(4, 5, {0, 0, 255, 255});
    // Eight of the twenty colours are red, which makes two red rows and three blue ones.
    std::fill_n(halves.colours.begin(), 8, Colour8{255, 0, 0, 255});
    const auto texture = NewAsset<Texture>(halves.ToPng());
    // Reads back level 0 as OpenGL holds it. `Upload()` is called each time, so a size asked for
    // with `SeenAt` is in place before the measuring.
    const auto kept = [&] {
        GLint width = 0, height = 0;
        glBindTexture(GL_TEXTURE_2D, texture->Upload());
        glGetTexLevelParameteriv(GL_TEXTURE_2D, 0, GL_TEXTURE_WIDTH, &width);
        glGetTexLevelParameteriv(GL_TEXTURE_2D, 0, GL_TEXTURE_HEIGHT, &height);
        Pixels pixels(width, height);
        glGetTexImage(GL_TEXTURE_2D, 0, GL_RGBA, GL_UNSIGNED_BYTE, pixels.colours.data());
        return pixels;
    };
    texture->SeenAt(0.5f);
    const Pixels small = kept();
    ASSERT_EQ(std::pair(small.width, small.height), std::pair(2, 2));
    EXPECT_PIXEL(small, 1, 0, 255, 0, 0);
    EXPECT_PIXEL(small, 0, 1, 0, 0, 255);
    texture->SeenAt(1);                                       // someone came closer
    const Pixels whole = kept();
    ASSERT_EQ(std::pair(whole.width, whole.height), std::pair(4, 5));
    EXPECT_PIXEL(whole, 3, 1, 255, 0, 0);
    EXPECT_PIXEL(whole, 3, 4, 0, 0, 255);
}

TEST_F(TargetPictures, PngsOfEveryKindComeRowByRow) {
    for (const png_uint_32 format : std::initializer_list<png_uint_32>{PNG_FORMAT_GRAY, PNG_FORMAT_GA, PNG_FORMAT_RGB, PNG_FORMAT_RGBA}) {
        // Sixteen bytes are enough for 2 by 2 pixels of four channels; the narrower formats read
        // just the first 4, 8 or 12.
        const std::string bytes("\x10\x80\xff\x40\x20\x60\xa0\xe0\x30\x70\xb0\xf0\x08\x18\x28\x38", 16);
        png_image image{.version = PNG_IMAGE_VERSION, .width = 2, .height = 2, .format = format};
        std::string png(1000, '\0');
        png_alloc_size_t size = png.size();
        ASSERT_TRUE(png_image_write_to_memory(&image, png.data(), &size, 0, bytes.data(), 0, nullptr));
        png.resize(size);
        const Pixels whole = Pixels::FromPng(png);
        int rows = 0;
        Pixels::RowsOfPng(png, [&](int y, std::span<const Colour8> row) {
            ++rows;
            for (int x = 0; x < 2; ++x) EXPECT_EQ(row[size_t(x)], whole.At(x, y)) << format;
        });
        EXPECT_EQ(rows, 2);
        // The closing chunk of a PNG takes 12 bytes, so cutting 20 also breaks the chunk before
        // it.
        EXPECT_THROW(Pixels::RowsOfPng(png.substr(0, size - 20), [](int, auto) {}), std::runtime_error);
    }
}

TEST_F(TargetPictures, CoveredScenesAreNotDrawn) {
    AddCamera();
    AddSquare({0, 0, 5}, 10, Green);
    ThePictures().isCovered = true;
    EXPECT_PIXEL(Shot(), 50, 50, 0, 0, 0);
    ThePictures().isCovered = false;
    EXPECT_PIXEL(Shot(), 50, 50, 0, 255, 0);
}

/// Shows something else from close by, as a rear mirror does.
class RearMirror : public Component {
public:
    Ref<Camera> eye;
    void OnWillDraw(Camera& camera) override {
        // The eye sees the squares too; without the second check its own drawing could call
        // `Draw()` again without end.
        if (eye && &camera != eye.get()) eye->Draw();
    }
};

TEST_F(TargetPictures, CamerasMayBeDrawnWhileAnotherOneBegins) {
    const auto eye = AddCamera();
    eye->enabled(false);
    eye->target = NewAsset<RenderTexture>(20, 20);
    AddCamera();
    // The three squares ask for the same eye, so it is drawn repeatedly while the other camera is
    // beginning its picture.
    for (int i = 0; i < 3; ++i) {
        const auto square = AddSquare({i * 3 - 3, 0, 5}, 2, Green);
        square->object().Add<RearMirror>()->eye = eye;
    }
    Frame();
    EXPECT_PIXEL(Shot(), 80, 50, 0, 255, 0);
    EXPECT_PIXEL(eye->target->ReadPixels(), 10, 10, 0, 255, 0);
}

TEST_F(TargetPictures, WhatALaterCameraClearsAwayIsNotDrawn) {
    AddCamera(0);
    const auto square = AddSquare({0, 0, 5}, 4, Green);
    const auto cover = AddCamera(1);
    cover->object().position({100, 0, 0});
    cover->background = Blue;
    EXPECT_PIXEL(Shot(), 50, 50, 0, 0, 255);
    EXPECT_FALSE(square->isVisible());
    for (const auto clear : {Camera::Clear::Depth, Camera::Clear::Nothing}) {
        cover->clear = clear;
        EXPECT_PIXEL(Shot(), 50, 50, 0, 255, 0);
    }
    cover->clear = Camera::Clear::All;
    // The cover now clears just the left two fifths, so the middle still shows the square.
    cover->viewport = {0, 0, 0.4f, 1};
    EXPECT_PIXEL(Shot(), 50, 50, 0, 255, 0);
}

TEST_F(TargetPictures, ACoarseCameraKeepsWhatIsThere) {
    AddSquare({-3, 0, 5}, 3, Green);
    AddCamera(0);
    const auto coarse = AddCamera(1);                         // sees the square at the right
    // From here the square lies 1.5 to 4.5 units to the right, while the first camera has it as
    // far to the left.
    coarse->object().position({-6, 0, 0});
    coarse->clear = Camera::Clear::Depth;
    for (const int samples : {1, 4}) {
        Quality().now().samples = samples;
        for (const float sharpness : {1.f, 0.1f}) {
            coarse->sharpness = sharpness;
            const Pixels picture = Shot();
            EXPECT_PIXEL(picture, 20, 50, 0, 255, 0);
            EXPECT_PIXEL(picture, 80, 50, 0, 255, 0);
            EXPECT_PIXEL(picture, 50, 50, 0, 0, 0);
            EXPECT_EQ(picture.At(62, 50).g > 50, sharpness < 1) << "its edge is soft";
        }
    }
}

class SwapsRedAndBlue : public ImageEffect {
public:
    Ref<Material> material;
    void Apply(EffectPass& pass) override { pass.Finish(pass.picture(), material); }
};

// Sums the squared differences of the green channel, scaled to 0 to 1; 255 against 128 adds about
// 0.25. Green is enough for white on black. `other` must be at least as large as `picture`.
static float Difference(const Pixels& picture, const Pixels& other) {
    float sum = 0;
    for (int y = 0; y < picture.height; ++y)
        for (int x = 0; x < picture.width; ++x) sum += std::pow(float(picture.At(x, y).g - other.At(x, y).g) / 255, 2.f);
    return sum;
}

/// Nearly as with several samples a pixel.
TEST_F(TargetPictures, SlantingEdgesAreSmoothed) {
    AddCamera();
    const auto square = AddSquare({0, 0, 5}, 5, Colour::White);
    QualityLevel& quality = Quality().now();
    for (const float angle : {10, 25, 65}) {
        square->object().angles({0, 0, angle});
        quality.samples = 4;
        const Pixels fine = Shot();
        quality.samples = 1;
        const Pixels rough = Shot();
        quality.smoothEdges = true;
        // Smoothing must take away more than 40 percent of the error that the rough picture has
        // against the one with four samples.
        EXPECT_LT(Difference(Shot(), fine), 0.6f * Difference(rough, fine)) << angle;
        quality.smoothEdges = false;
    }
}

TEST_F(TargetPictures, EffectsChangeTheirCamerasPictureInOrder) {
    const auto shader = NewAsset<Shader>(
        ShaderText::Read("depth none\ncull none\ntexture _MainTex\nvector _Gain 1 1 1 1\n--- vertex\nvoid main() { PlaceScreen(0.); }\n"
                         "--- fragment\nvoid main() { result = texture(_MainTex, uv).bgra * _Gain; }\n"));
    auto camera = AddCamera();
    AddSquare({0, -2.5f, 5}, 5, Red);
    // Three swaps turn red into blue, and two or none would leave it red. The one gain of 0.5
    // makes 127.5 of 255, which becomes 128.
    for (const float gain : {0.5f, 1.f, 1.f}) {
        auto effect = camera->object().Add<SwapsRedAndBlue>();
        effect->material = NewAsset<Material>(shader);
        effect->material->Set("_Gain", Vector4(gain, gain, gain, 1));
    }
    for (const int samples : {1, 4}) {
        Quality().now().samples = samples;
        const Pixels picture = Shot();
        EXPECT_PIXEL(picture, 50, 25, 0, 0, 128);
        EXPECT_PIXEL(picture, 50, 75, 0, 0, 0);
    }
    Quality().now().effects = false;
    EXPECT_PIXEL(Shot(), 50, 25, 255, 0, 0);
}

TEST_F(TargetPictures, ShiningThingsMirrorWhatAProbeSees) {
    AddCamera();
    TheLook().ambientSky = TheLook().ambientEquator = TheLook().ambientGround = Colour::Black;
    AddSquare({0, 0, -20}, 200, Red)->object().angles({0, 180, 0});       // behind the camera
    auto mirror = AddSquare({0, 0, 5}, 4, Colour::White, "Standard");
    // A smooth metal shows hardly anything but reflections, so it stays black until the probe has
    // seen the red square.
    mirror->material()->Set("_Metallic", 1.f);
    mirror->material()->Set("_Roughness", 0.1f);
    EXPECT_PIXEL(Shot(), 50, 50, 0, 0, 0);
    const auto probe = NewObject("Probe")->Add<ReflectionProbe>();
    probe->resolution = 32;
    const Pixels picture = Shot();
    EXPECT_GT(picture.At(50, 50).r, 150);
    EXPECT_LT(picture.At(50, 50).b, 60);

    // Counted while the first surroundings live, so new ones that did not replace them would raise
    // the number.
    const size_t assets = LivingAssets().size();
    probe->Refresh();
    EXPECT_EQ(Shot().At(50, 50).r, picture.At(50, 50).r);
    EXPECT_EQ(LivingAssets().size(), assets) << "the old surroundings are gone";
}

TEST_F(TargetPictures, MattThingsAreLitByWhatAProbeSees) {
    AddCamera();
    TheLook().ambientSky = TheLook().ambientEquator = TheLook().ambientGround = Colour::Black;
    AddSquare({0, 0, -20}, 200, Red)->object().angles({0, 180, 0});       // behind the camera
    AddSquare({0, 0, 5}, 4, Colour::White, "Standard")->material()->Set("_Roughness", 1.f);
    NewObject("Probe")->Add<ReflectionProbe>()->resolution = 32;
    const Pixels picture = Shot();
    EXPECT_GT(picture.At(50, 50).r, 150);
    EXPECT_LT(picture.At(50, 50).b, 60);
}

TEST_F(TargetPictures, TheCameraFollowsTheVirtualOneActivatedLast) {
    auto camera = AddCamera();
    auto director = camera->object().Add<CameraDirector>();
    director->blendSeconds = 1;
    const auto place = [](float x) {
        auto lens = NewObject("Shot")->Add<VirtualCamera>();
        lens->object().position({x, 0, 0});
        return lens;
    };
    auto left = place(0);
    Frame();
    auto right = place(10);
    // Fifteen frames are about half of the one second blend; the 16 after them complete it.
    for (int i = 0; i < 15; ++i) Frame();
    EXPECT_NEAR(camera->object().position().x, 5, 0.5f);
    for (int i = 0; i < 16; ++i) Frame();
    EXPECT_EQ(camera->object().position().x, 10);
    left->Activate();
    director->Cut();
    Frame();
    EXPECT_EQ(camera->object().position().x, 0);
    // With the one activated last gone, the one before it takes over.
    Destroy(left);
    director->Cut();
    Frame();
    EXPECT_EQ(camera->object().position().x, 10);
}

TEST_F(TargetPictures, TheWayToTheOtherSideLeadsAround) {
    const auto thing = NewObject("Thing");
    thing->position({1, 0, 1});
    auto camera = AddCamera();
    auto director = camera->object().Add<CameraDirector>();
    director->blendSeconds = 1;
    director->around = thing;
    const auto place = [&](Vector3 from) {
        auto lens = NewObject("Shot")->Add<VirtualCamera>();
        lens->object().position(thing->position() + from);
        lens->object().LookAt(thing->position());
    };
    // A little to the side, so the two places are not exactly opposite and one way around is the
    // shorter. The distance becomes about 4.001, still within the tolerance below.
    place({-0.1f, 0, -4});
    Frame();
    place({0, 0, 4});
    for (int i = 0; i < 40; ++i) {
        Frame();
        const Vector3 way = thing->position() - camera->object().position();
        // A straight blend would run almost through the thing; the distance of 4 must hold on the
        // whole way.
        EXPECT_NEAR(glm::length(way), 4, 0.01f);
        EXPECT_GT(glm::dot(glm::normalize(way), camera->object().rotation() * Vector3(0, 0, 1)), 0.999f) << "it looks away";
    }
    EXPECT_EQ(camera->object().position().z, 5);
}

} // namespace engine
