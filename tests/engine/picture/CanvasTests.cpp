/*
 * Checks flat canvases drawn over the window or over a camera's scene. The fixture keeps one
 * canvas whose list of vertices and draws grows with each Add, and hands it to the engine through
 * a callback. A test adds boxes, adjusts the returned draw, takes a picture and compares pixels.
 * Draws are painted in the order they were added, which both blending and masks depend on.
 */
#include "tests/engine/picture/PictureTest.h"

namespace engine {

class CanvasPictures : public PictureTest {
protected:
    CanvasPictures() {
        using List = std::span<CanvasGeometry* const>;
        // While owner is empty the canvas goes to the call without a camera, which is the window;
        // once owner is set it goes to that camera alone.
        ThePictures().canvases = [this](Camera* camera) { return camera == owner.get() ? List(shown) : List(); };
    }
    // Set up the returned draw before the next Add, which grows the same list and may move it.
    CanvasDraw& Add(Rect box, Colour8 colour) {
        const auto corner = [&](float x, float y) {
            canvas.vertices.push_back({{box.x + x * box.width, box.y + y * box.height, 0}, colour, {x, y}, {}});
        };
        const auto first = uint32_t(canvas.vertices.size());
        for (const auto& [x, y] : std::initializer_list<std::pair<float, float>>{{0, 0}, {0, 1}, {1, 1}, {1, 1}, {1, 0}, {0, 0}})
            corner(x, y);
        // Tells the engine that the vertices changed. Alpha and toWorld need no new version: the
        // first test changes both and sees no upload.
        ++canvas.version;
        CanvasDraw& draw = canvas.draws.emplace_back();
        draw.first = first;
        draw.count = 6;
        return draw;
    }

    CanvasGeometry canvas;
    std::vector<CanvasGeometry*> shown{&canvas};
    Ref<Camera> owner;
};

TEST_F(CanvasPictures, CoverTheWindowInPixelsWithColoursAndPictures) {
    Pixels halves(2, 1, {0, 255, 0, 255});
    halves.At(1, 0) = {0, 0, 255, 255};
    auto picture = NewAsset<Texture>(halves);
    picture->smooth = false;
    const uint8_t half[] = {128};
    auto glyph = NewAsset<Texture>(1, 1, Texture::Format::Coverage);
    glyph->Update(0, 0, 1, 1, half);

    Add({0, 0, 100, 100}, {200, 0, 0});
    Add({10, 10, 20, 20}, {255, 255, 255}).texture = picture;
    Add({40, 10, 20, 20}, {0, 0, 255, 128});
    Add({70, 10, 20, 20}, {0, 200, 0}).texture = glyph;
    const Pixels seen = Shot();
    EXPECT_PIXEL(seen, 5, 5, 200, 0, 0);
    EXPECT_PIXEL(seen, 13, 20, 0, 255, 0);
    EXPECT_PIXEL(seen, 27, 20, 0, 0, 255);
    // Alpha 128 is about half: red 200 falls to 100 and blue 255 gives 128. The glyph's coverage
    // of 128 mixes its green in the same way.
    EXPECT_PIXEL(seen, 50, 20, 100, 0, 128);
    EXPECT_PIXEL(seen, 80, 20, 100, 100, 0);

    canvas.alpha = 0.5f;
    canvas.toWorld = glm::translate(Matrix4(1), Vector3(0, 90, 0));
    const Pixels moved = Shot();
    EXPECT_PIXEL(moved, 5, 95, 100, 0, 0);
    EXPECT_PIXEL(moved, 5, 5, 0, 0, 0);
    EXPECT_EQ(ThePictures().counts.uploadedCanvases, 0u);
}

TEST_F(CanvasPictures, MasksCutByTheirShapeWithinEachOther) {
    using Mask = CanvasDraw::Mask;
    // Outer spans 10 to 70 and inner 40 to 100, so green at depth 2 is left with 40 to 70. The
    // inner Begin and End carry depth 1, that of the mask around them.
    const Rect outer{10, 10, 60, 60}, inner{40, 40, 60, 60}, all{0, 0, 100, 100};
    Add(outer, {255, 255, 255}).mask = Mask::Begin;
    Add(all, {255, 0, 0}).maskDepth = 1;
    CanvasDraw& second = Add(inner, {255, 255, 255});
    second.mask = Mask::Begin;
    second.maskDepth = 1;
    Add(all, {0, 255, 0}).maskDepth = 2;
    CanvasDraw& end = Add(inner, {255, 255, 255});
    end.mask = Mask::End;
    end.maskDepth = 1;
    Add({0, 50, 100, 4}, {0, 0, 255}).maskDepth = 1;
    Add(outer, {255, 255, 255}).mask = Mask::End;
    Add({90, 90, 10, 10}, {255, 255, 0});
    const Pixels seen = Shot();
    EXPECT_PIXEL(seen, 5, 5, 0, 0, 0);
    EXPECT_PIXEL(seen, 20, 20, 255, 0, 0);
    EXPECT_PIXEL(seen, 60, 60, 0, 255, 0);
    EXPECT_PIXEL(seen, 60, 52, 0, 0, 255);
    EXPECT_PIXEL(seen, 80, 80, 0, 0, 0);
    EXPECT_PIXEL(seen, 95, 95, 255, 255, 0);

    canvas.alpha = 0.4f;                                      // a page on its way out
    const Pixels faded = Shot();
    // 255 × 0.4 = 102. Green and blue stay 0, so the white shape of the mask itself leaves no
    // colour.
    EXPECT_PIXEL(faded, 20, 20, 102, 0, 0);
    EXPECT_PIXEL(faded, 80, 80, 0, 0, 0);
}

TEST_F(CanvasPictures, OfACameraLieInItsSpaceOverItsScene) {
    owner = AddCamera();
    AddSquare({0, 0, 5}, 20, Red);
    Add({-1, -1, 2, 2}, {0, 255, 0});
    // Two units to the right is pixel 70. At depth 50 the canvas lies behind the red square at 5,
    // yet covers it.
    canvas.toWorld = glm::translate(Matrix4(1), Vector3(2, 0, 50));
    const Pixels seen = Shot();
    EXPECT_PIXEL(seen, 70, 50, 0, 255, 0);
    EXPECT_PIXEL(seen, 50, 50, 255, 0, 0);
}

} // namespace engine
