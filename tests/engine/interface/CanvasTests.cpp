/*
 * Builds small scenes from templates, runs frames and checks the geometry that canvases hand to
 * the renderer: its draws, vertices, place and version. Most tests change something, let two
 * frames settle it, and read the result through the fixture's helpers. The service's counters tell
 * how much was built in the last frame, and a replaced global allocator tells whether a frame at
 * rest takes any memory.
 */
#include "engine/interface/canvas/CanvasGroup.h"
#include "engine/interface/canvas/Image.h"
#include "engine/interface/canvas/Outline.h"
#include "engine/interface/canvas/TextureImage.h"
#include "engine/interface/text/Label.h"
#include "engine/values/Numbers.h"
#include "tests/engine/interface/InterfaceFixture.h"
#include <cstdlib>
#include <new>

using namespace engine;

// Counts each call of the operator new below. RestWhenNothingChanges compares it before and after
// a frame.
static size_t s_Allocations = 0;
// Replaces the allocator of the whole test program, not just of this file. malloc may return null
// for a size of 0, which operator new must not, so at least one byte is asked for.
void* operator new(size_t size) {
    ++s_Allocations;
    if (void* memory = std::malloc(size ? size : 1)) return memory;
    throw std::bad_alloc();
}
// The memory comes from malloc above, so both forms of delete have to give it back with free.
// Without this pair the default ones might not match.
void operator delete(void* memory) noexcept { std::free(memory); }
void operator delete(void* memory, size_t) noexcept { std::free(memory); }

namespace {

// A canvas at the root of the scene and two textures. Pictures of the same texture can share a
// draw, while those of different ones cannot, which is what the tests on batching and order rely
// on.
class Canvases : public InterfaceFixture {
protected:
    Ref<SceneObject> canvas = Show(R"(<object name="Canvas"><Canvas/></object>)");
    Ref<Texture> atlas = NewAsset<Texture>(64, 64), other = NewAsset<Texture>(64, 64);

    // Each image gets a sprite of its own, 8 x 8 pixels, on the given texture. Draws can therefore
    // be shared across sprites as long as the texture is the same.
    Ref<Image> AddImage(const Ref<SceneObject>& parent, Vector2 at, Vector2 size, const Ref<Texture>& texture) {
        const auto image = NewObject("Image", parent)->Add<Image>();
        image->sprite(NewAsset<Sprite>(texture, Rect{0, 0, 8, 8}));
        AreaOf(image->object()).anchoredPosition(at);
        AreaOf(image->object()).size(size);
        return image;
    }
    // Copies the pointers into a vector for easy indexing. That takes memory, so a test that
    // counts allocations has to ask the pictures directly.
    static std::vector<const CanvasGeometry*> Drawn(Camera* camera = nullptr) {
        const auto drawn = ThePictures().canvases(camera);
        return {drawn.begin(), drawn.end()};
    }
    static size_t Draws() {
        size_t draws = 0;
        for (const CanvasGeometry* geometry : Drawn()) draws += geometry->draws.size();
        return draws;
    }
};

TEST_F(Canvases, FitTheirScreen) {
    struct Case {
        Vector2 window, reference, size;
        float scale;
    };
    // The scale is the smaller of window / reference in x and y, and the size is window / scale.
    // For 540 x 960 that is 0.5 and 1080 x 1920; for 1080 x 2400 it is min(1, 1.25) = 1, and the
    // spare height goes to the canvas.
    const Case cases[] = {
        {{1080, 1920}, {1080, 1920}, {1080, 1920}, 1}, {{540, 960}, {1080, 1920}, {1080, 1920}, 0.5f},
        {{1080, 2400}, {1080, 1920}, {1080, 2400}, 1},        // never smaller than the reference
        {{1600, 1920}, {1080, 1920}, {1600, 1920}, 1}, {{1920, 1080}, {1920, 1080}, {1920, 1080}, 1},
    };
    const auto corner = Show(R"(<object name="Corner" rect="top-right 0 0 10 10"/>)", canvas);
    for (const Case& each : cases) {
        ThePictures().Resize(int(each.window.x), int(each.window.y));
        canvas->Get<Canvas>()->referenceSize(each.reference);
        engine.Frame(0.01);
        EXPECT_EQ(Area::Of(*canvas)->size(), each.size);
        EXPECT_FLOAT_EQ(canvas->Get<Canvas>()->scale(), each.scale);
        // Corner 2 is the top right one. Without a camera, world units are pixels of the window,
        // so it lies at the window's own size whatever the scale.
        EXPECT_EQ(Area::Of(*corner)->WorldCorners()[2], Vector3(each.window, 0));
    }
}

TEST_F(Canvases, StayWithACameraOfTheirOwn) {
    // The camera is a child of the canvas that places itself before it. If moving the canvas
    // carried the camera along, both would run away a bit further in each frame, hence several
    // frames.
    const auto eye = NewObject("Eye", canvas);
    canvas->Get<Canvas>()->camera(eye->Add<Camera>());
    const Vector3 place = eye->worldPosition();
    for (int frame = 0; frame < 3; ++frame) {
        engine.Frame(0.01);
        EXPECT_EQ(eye->worldPosition(), place);
        EXPECT_EQ(canvas->worldPosition(), place + Vector3(0, 0, 100));
    }
}

TEST_F(Canvases, StandBeforeTheirCamera) {
    const auto eye = NewObject("Camera");
    eye->position({10, 20, 30});
    // Turned by 90 degrees about y, the camera looks along x. The canvas stands 100 units before
    // it, at x = 10 + 100 = 110.
    eye->angles({0, 90, 0});
    const auto camera = eye->Add<Camera>();
    canvas->Get<Canvas>()->camera(camera);
    const auto corner = Show(R"(<object name="Corner" rect="top-right 0 0 10 10"/>)", canvas);
    for (const bool flat : {true, false}) {
        camera->orthographic = flat;
        engine.Frame(0.01);
        EXPECT_NEAR(canvas->worldPosition().x, 110, 0.001f);
        const Vector2 seen = WorldToScreen(Area::Of(*corner)->WorldCorners()[2], camera);
        EXPECT_NEAR(seen.x, 1080, 0.1f);
        EXPECT_NEAR(seen.y, 1920, 0.1f);
        // The way back from the screen: the element hangs by its top right corner, which is also
        // its local origin, so 2 pixels left and 3 down are (-2, -3). One unit is one pixel at
        // this window size.
        const auto back = Area::Of(*corner)->ScreenToLocal(seen - Vector2(2, 3), camera);
        ASSERT_TRUE(back);
        EXPECT_NEAR(back->x, -2, 0.1f);
        EXPECT_NEAR(back->y, -3, 0.1f);
    }
    // The loop ends with the perspective camera. At a distance of 100 and half an angle of 30
    // degrees it sees 2 * 100 * tan 30 = 115.5 units of height, shared out among 1920 units of the
    // canvas.
    EXPECT_FLOAT_EQ(canvas->worldScale().x, 2 * 100 * std::tan(30 * ToRadians) / 1920);
}

TEST_F(Canvases, NestedOnesFillTheirParentAndKeepTheOrder) {
    AddImage(canvas, {0, 0}, {100, 100}, atlas);
    const auto nested = Show(R"(<object name="Nested"><Canvas sortingOrder="7"/></object>)");
    // It was a root until now, with the scale and size of one. Under a parent it has to give these
    // up, and its sorting order counts as 0, because its place among the siblings decides.
    nested->SetParent(canvas);
    AddImage(nested, {0, 0}, {100, 100}, other);
    AddImage(canvas, {0, 0}, {100, 100}, atlas);
    Settle();
    EXPECT_EQ(Area::Of(*nested)->size(), Vector2(1080, 1920));
    EXPECT_EQ(nested->scale(), Vector3(1));
    EXPECT_EQ(nested->Get<Canvas>()->sortingOrder(), 0);
    const auto drawn = Drawn();
    // The nested canvas splits its parent's geometry in two: what comes before it, itself, and
    // what comes after it.
    ASSERT_EQ(drawn.size(), 3u);
    EXPECT_EQ(drawn[1]->draws.front().texture, other);

    nested->Get<Canvas>()->enabled(false);
    engine.Frame(0.01);
    // The two halves of the parent stay apart while the nested canvas is hidden. That is why
    // neither hiding nor showing it needs a canvas to be built again.
    EXPECT_EQ(Drawn().size(), 2u);
    EXPECT_EQ(counts().canvases, 0u);                         // hiding a screen touches nothing else
    nested->Get<Canvas>()->enabled(true);
    engine.Frame(0.01);
    EXPECT_EQ(Drawn().size(), 3u);
    EXPECT_EQ(counts().canvases, 0u);
    Destroy(nested->Get<Canvas>());                           // what it showed belongs to the one above now
    engine.Frame(0.01);
    EXPECT_EQ(Drawn().size(), 1u);
    // All three pictures lie on the same spot and their textures alternate, so joining the first
    // with the last would change what is seen. One geometry with three draws remains.
    EXPECT_EQ(Draws(), 3u);
}

TEST_F(Canvases, DrawTogetherWhatTheirOrderAllows) {
    for (int i = 0; i < 200; ++i) AddImage(canvas, {i * 5, i * 3}, {50, 50}, atlas);
    Settle();
    EXPECT_EQ(Draws(), 1u);

    // Rows of a list: pictures and texts each together, though they take turns.
    const auto list = NewObject("List", canvas);
    for (int i = 0; i < 20; ++i) {
        const auto row = AddImage(list, {0, i * 50}, {400, 50}, atlas);
        NewObject("Text", &row->object())->Add<Label>()->text("峠");
    }
    Settle();
    // The pictures of the rows join the 200 before them, since no text lies beneath them, and the
    // texts share the second draw.
    EXPECT_EQ(Draws(), 2u);
    // It has the texture of the first draw but must come after the texts it covers, so it needs a
    // third one.
    AddImage(canvas, {0, 0}, {1080, 1920}, atlas);            // covers the texts
    Settle();
    EXPECT_EQ(Draws(), 3u);
}

TEST_F(Canvases, RestWhenNothingChanges) {
    const auto screen = Show(R"(<object name="Screen" rect="fill"> <Canvas/> <CanvasGroup/>
        <object name="Row" rect="top 0 0 500 100"> <RowLayout/> <object name="Count"> <Label text="1"/> </object> </object>
        <object name="Title" rect="bottom 0 0 500 100"> <Label text="宵峠"/> </object> </object>)",
                             canvas);
    for (int i = 0; i < 100; ++i) AddImage(screen, {i, i}, {50, 50}, atlas);
    Settle();
    // A third frame and one reading come before the measurement, so that buffers which grow on
    // first use are not counted.
    engine.Frame(0.01);
    Drawn();
    const size_t before = s_Allocations;
    engine.Frame(0.01);
    // Asked directly and not through Drawn, whose vector would be counted as an allocation.
    ThePictures().canvases(nullptr);
    EXPECT_EQ(s_Allocations, before);
    // The counts are unsigned and start anew with each frame, so a sum of 0 means that each of
    // them is 0.
    EXPECT_EQ(counts().meshes + counts().layouts + counts().canvases, 0u);

    // The version of a geometry changes when its vertices do. Alpha and matrix are kept beside the
    // vertices and may change without it.
    const auto version = [&] { return Drawn().front()->version; };
    const uint32_t first = version();
    screen->Get<CanvasGroup>()->alpha = 0.5f;                 // fading or moving a screen sends nothing to the driver
    Area::Of(*screen)->anchoredPosition({100, 0});
    engine.Frame(0.01);
    EXPECT_EQ(version(), first);
    EXPECT_EQ(Drawn().front()->alpha, 0.5f);
    // The screen fills a canvas 1080 wide, so its middle was at 540, and moving it by 100 gives
    // 640.
    EXPECT_EQ(Drawn().front()->toWorld[3].x, 640);

    screen->Child("Row/Count")->Get<Label>()->text("2");
    engine.Frame(0.01);
    // One changed text builds one mesh, its own; the 100 pictures in the same canvas keep theirs.
    // The canvas is put together once from all of them.
    EXPECT_EQ(counts().meshes, 1u);
    EXPECT_EQ(counts().layouts, 2u);
    EXPECT_EQ(counts().canvases, 1u);
    for (int frame = 0; frame < 2; ++frame) {                 // an animator that writes the same values every time
        screen->Child("Row/Count")->Get<Label>()->text("2");
        // Tells each component that its fields may have been written. They have to compare with
        // what they last used, or an animator at rest would rebuild the whole screen in each
        // frame.
        for (const auto& component : screen->GetAllBelow<Component>()) component->OnAnimationApplied();
        engine.Frame(0.01);
    }
    EXPECT_EQ(counts().meshes + counts().layouts + counts().canvases, 0u);
}

TEST_F(Canvases, ClipAndFadeWhatLiesBelow) {
    const auto view = Show(R"(<object name="View" rect="center 0 0 100 100"> <ClipArea/> <CanvasGroup alpha="0.5"/>
        <object name="Far"><Image/></object> <object name="Half" rect="left 0 0 200 50"><Image colour="#ffffff80"/></object> </object>)",
                           canvas);
    view->Child("Far")->position({500, 0, 0});
    Settle();
    // Far lies wholly outside the 100 x 100 view and leaves no vertices. Half hangs on the left
    // edge and reaches from -50 to 150, so it is cut at 50.
    const auto& vertices = Drawn().front()->vertices;
    ASSERT_FALSE(vertices.empty());
    for (const CanvasVertex& vertex : vertices) {
        EXPECT_LE(std::abs(vertex.position.x), 50.001f);
        EXPECT_LE(std::abs(vertex.position.y), 25.001f);
        // Here the group lies below the canvas, so its alpha goes into the vertices: 128 * 0.5 =
        // 64. A group on the canvas itself shows up in the alpha of the geometry instead.
        EXPECT_NEAR(vertex.colour.a, 64, 1);
        // Cutting has to shorten the texture too. At the cut, x = 50, u is (50 + 50) / 200 = 0.5;
        // leaving it at 1 would squeeze the picture.
        EXPECT_NEAR(vertex.uv.x, (vertex.position.x + 50) / 200, 0.001f);
    }

    // A canvas of its own is cut by the same rectangle while it slides below it.
    const auto sliding = Show(R"(<object name="Sliding" rect="center 0 0 400 10"> <Canvas/> <Image/> </object>)", view);
    Settle();
    // Vertices are in the space of the sliding canvas, which reaches from -200 to 200. Moved by
    // -170, it sees the view's -50 to 50 as 120 to 220, and its own end at 200 comes first.
    Area::Of(*sliding)->anchoredPosition({-170, 0});
    engine.Frame(0.01);
    const CanvasGeometry& own = *Drawn().back();
    ASSERT_FALSE(own.vertices.empty());
    for (const CanvasVertex& vertex : own.vertices) {
        EXPECT_GE(vertex.position.x, 119.9f);
        EXPECT_LE(vertex.position.x, 200.1f);
    }
}

TEST_F(Canvases, MasksCloseBehindWhatTheyCut) {
    Show(R"(<object name="Outer"> <Image/> <PictureMask showGraphic="false"/>
        <object name="A"> <Image/> <PictureMask/> <object name="Nested"> <Canvas/> <Image/> </object> </object> </object>)",
         canvas);
    AddImage(canvas, {0, 0}, {10, 10}, atlas);
    Settle();
    // Joined across all geometries in the order of drawing, because the nested canvas interrupts
    // its parent: a mask opened before it is closed after it.
    std::string order;                                        // depth of each draw, with ( and ) for masks
    for (const CanvasGeometry* geometry : Drawn())
        for (const CanvasDraw& draw : geometry->draws) {
            using Mask = CanvasDraw::Mask;
            order += std::to_string(draw.maskDepth) + (draw.mask == Mask::Begin ? "(" : draw.mask == Mask::End ? ")" : " ");
        }
    // The outer mask opens without showing its picture. A shows its own at depth 1 and then opens
    // a second mask, the nested picture is drawn at depth 2, both masks close from the inside out,
    // and the last picture is back at 0.
    EXPECT_EQ(order, "0(1 1(2 1)0)0 ");
}

TEST_F(Canvases, NothingIsDrawnBeforeItIsStartedNorOnceItsPictureIsGone) {
    engine.Frame(0.01);
    const auto image = AddImage(canvas, {0, 0}, {50, 50}, atlas);
    const auto raw = NewObject("Raw", canvas)->Add<TextureImage>();
    raw->texture(other);
    Settle();
    EXPECT_EQ(Draws(), 2u);
    // A destroyed sprite is not the same as none: the image still refers to it and draws nothing,
    // while a null sprite stands for a plain box.
    Destroy(image->sprite());
    Destroy(other);
    engine.Frame(0.01);
    EXPECT_EQ(Draws(), 0u);
    image->sprite(nullptr);                                   // now it is a plain box
    engine.Frame(0.01);
    EXPECT_EQ(Draws(), 1u);
}

TEST_F(Canvases, FadesRunOnRealTime) {
    const auto image = AddImage(canvas, {0, 0}, {50, 50}, atlas);
    engine.Frame(0.1);
    // Game time stands still from here on, so whatever the fade does below comes from the real
    // time of the frames.
    Time().scale(0);
    engine.Frame(0.1);
    image->FadeTo(0, 0.2f);
    engine.Frame(0.1);
    EXPECT_NEAR(image->fade(), 0.5f, 0.01f);
    // Half of 255 is 127.5, rounded up.
    EXPECT_EQ(Drawn().front()->vertices.front().colour.a, 128);
    engine.Frame(0.1);
    engine.Frame(0.1);
    // A graphic faded out completely is left out and costs no draw. The fade is kept apart from
    // the colour, which still has its alpha of 1.
    EXPECT_EQ(Draws(), 0u);
    EXPECT_EQ(image->colour().a, 1);
    // With no duration the fade is set at once, without waiting for a frame.
    image->FadeTo(1, 0);
    EXPECT_EQ(image->fade(), 1);
}

// ------------------------------------------------------------------------------------------------------------- images

TEST_F(Canvases, ImagesCutTheirSprites) {
    const auto image = AddImage(canvas, {0, 0}, {100, 40}, atlas);
    const auto sprite = image->sprite();
    sprite->rect = {0, 0, 40, 20};
    // Gives the box around the mesh, rounded to whole units; adding 0 turns a minus zero into a
    // plain one. An empty mesh leaves the starting values of 1000 and -1000, so then just the
    // number of quads means something.
    const auto outline = [&] {                                // and the number of quads
        std::vector<CanvasVertex> mesh;
        image->BuildMesh(mesh);
        Vector2 low(1000), high(-1000);
        for (const CanvasVertex& vertex : mesh) {
            low = glm::min(low, Vector2(vertex.position));
            high = glm::max(high, Vector2(vertex.position));
        }
        return std::pair(mesh.size() / 6, glm::round(Vector4(low, high)) + 0.f);
    };
    EXPECT_EQ(outline(), std::pair(size_t(1), Vector4(-50, -20, 50, 20)));
    // A sprite of 40 x 20 is twice as wide as high. In a height of 40 it becomes 80 wide, from -40
    // to 40.
    Animate(image, "keepAspect", true);
    EXPECT_EQ(outline(), std::pair(size_t(1), Vector4(-40, -20, 40, 20)));
    Animate(image, "keepAspect", false);
    Animate(image, "type", int(ImageType::Tiled));
    // 100 / 40 makes three columns, the last one cut, and 40 / 20 makes two rows.
    EXPECT_EQ(outline().first, 6u);

    Animate(image, "type", int(ImageType::Sliced));
    sprite->border = {10, 5, 10, 5};
    EXPECT_EQ(outline().first, 9u);
    sprite->border = {10, 0, 10, 0};                          // leaning ends keep their angle: twice as high, twice as wide
    std::vector<CanvasVertex> mesh;
    image->BuildMesh(mesh);
    ASSERT_EQ(mesh.size(), 18u);
    // Without borders above and below there are three quads of six vertices. The sprite is drawn
    // at 40 / 20 = twice its height, so the left border of 10 becomes 20 wide and ends at -50 + 20
    // = -30. Vertex 3 is the corner opposite to vertex 0.
    EXPECT_EQ(mesh[3].position, Vector3(-30, 20, 0));

    sprite->border = Vector4(0);
    Animate(image, "type", int(ImageType::Filled));
    image->fillAmount(0.25f);
    // A quarter of the width of 100 is 25, counted from the left; origin 1 counts from the right.
    EXPECT_EQ(outline().second, Vector4(-50, -20, -25, 20));
    Animate(image, "fillOrigin", 1);
    EXPECT_EQ(outline().second, Vector4(25, -20, 50, 20));
    Animate(image, "fillMethod", int(FillMethod::Vertical));
    Animate(image, "fillOrigin", 2);
    // Origin 2 is the top: a quarter of the height of 40 is the strip from 10 to 20.
    EXPECT_EQ(outline().second, Vector4(-50, 10, 50, 20));
    Animate(image, "fillMethod", int(FillMethod::Radial));    // from the top, clockwise
    // A quarter turn from the top is exactly the upper right quadrant, and the upper left one when
    // it runs the other way.
    EXPECT_EQ(outline().second, Vector4(0, 0, 50, 20));
    Animate(image, "fillClockwise", false);
    EXPECT_EQ(outline().second, Vector4(-50, 0, 0, 20));
    image->fillAmount(0);
    EXPECT_EQ(outline().first, 0u);
}

TEST_F(Canvases, ImagesTellHowLargeTheyShowThePixelsOfTheirSprites) {
    const auto texture = NewAsset<Texture>(64, 64);
    const auto image = AddImage(Show("<object name='Root'> <Canvas/> </object>"), {0, 0}, {24, 8}, texture);
    const auto sprite = image->sprite();                      // 8 x 8 pixels
    const struct {
        ImageType type;
        bool keepAspect;
        Vector4 border;
        Vector2 size;
        float expected;
    } cases[] = {
        {ImageType::Simple, false, {}, {24, 8}, 3},
        {ImageType::Simple, true, {}, {24, 8}, 1},
        {ImageType::Simple, false, {}, {800, 8}, 0},          // for its colour
        {ImageType::Tiled, false, {}, {24, 8}, 1},
        {ImageType::Sliced, false, {2, 2, 2, 2}, {24, 16}, 1},
        {ImageType::Sliced, false, {2, 0, 2, 0}, {24, 16}, 2},
    };
    for (const auto& [type, keepAspect, border, size, expected] : cases) {
        Animate(image, "type", int(type));
        Animate(image, "keepAspect", keepAspect);
        sprite->border = border;
        AreaOf(image->object()).size(size);
        EXPECT_FLOAT_EQ(image->pixelSize(), expected);
        // With a sprite scale of 2 a pixel is half as large, so at half the size each case must
        // give half the result.
        sprite->scale = 2;
        AreaOf(image->object()).size(size / 2.f);
        EXPECT_FLOAT_EQ(image->pixelSize(), expected / 2);
        sprite->scale = 1;
    }
}

TEST_F(Canvases, ModifiersWorkOnTheWholeMeshInTheirOrder) {
    const auto image = AddImage(canvas, {0, 0}, {100, 100}, atlas);
    for (const Vector2& distance : {Vector2(10, -10), Vector2(0, 50)}) {
        const auto shadow = image->object().Add<Shadow>();
        Animate(shadow, "distance.x", distance.x);
        Animate(shadow, "distance.y", distance.y);
    }
    Settle();
    // Each shadow doubles the mesh it finds, 6 to 12 to 24, so the second one also copies the
    // first one's shadow. Copies go before what they are taken from, which leaves the picture
    // itself in the last six vertices.
    ASSERT_EQ(image->mesh().size(), 24u);
    // The copy of the copy comes first: (-50, -50) moved by (10, -10) and then by (0, 50).
    EXPECT_EQ(image->mesh()[0].position, Vector3(-40, -10, 0));
    EXPECT_EQ(image->mesh()[18].position, Vector3(-50, -50, 0));
    EXPECT_EQ(image->mesh()[18].colour, Colour8(255, 255, 255));
}

TEST_F(Canvases, AnOutlineIsNoDenserThanWhatFadesWithinIt) {
    const auto image = AddImage(canvas, {0, 0}, {100, 100}, atlas);
    image->object().Add<Outline>()->colour(Colour::Black);
    const auto group = image->object().Add<CanvasGroup>();
    for (const float alpha : {1.f, 0.5f, 0.1f}) {
        group->alpha = alpha;
        Settle();
        // The mesh does not yet contain the alpha of the group, so it is multiplied in here. At
        // 0.5 a copy needs 1 - 0.5^(1/8) = 0.083, so the mesh must hold about 42 of 255.
        const float copy = alpha * float(image->mesh().front().colour.a) / 255;
        // Eight copies lie on top of each other. What they let through together is (1 - copy)^8,
        // and what remains must look as dense as the group asks for.
        EXPECT_NEAR(1 - std::pow(1 - copy, 8), alpha, 0.02f);
    }
}

} // namespace
