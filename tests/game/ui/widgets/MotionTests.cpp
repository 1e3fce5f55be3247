#include "engine/core/Clock.h"
#include "engine/interface/canvas/Image.h"
#include "engine/interface/text/Label.h"
#include "game/ui/widgets/images/ImageAnimation.h"
#include "game/ui/widgets/motion/AnimationGUI.h"
#include "game/ui/widgets/placing/CircleLayout.h"
#include "game/ui/widgets/placing/FitPositionInViewport.h"
#include "game/ui/widgets/placing/RectTransformDimensionsChange.h"
#include "game/ui/widgets/scrolling/TextScrollAnimation.h"
#include "tests/game/ui/widgets/WidgetTest.h"

class MotionTest : public WidgetTest {};

TEST_F(MotionTest, AFlipBookStopsOnItsLastPictureOrBeginsAgain) {
    const auto object = NewObject("book");
    const auto image = object->Add<Image>();
    const auto book = object->Add<ImageAnimation>();
    std::vector<Ref<Sprite>> pictures{NewAsset<Sprite>(), NewAsset<Sprite>(), NewAsset<Sprite>()};
    FindField(*book, "frames").as<std::vector<Ref<Sprite>>>() = pictures;
    book->framesPerSecond(20);
    Time().scale(0);                                          // a flip-book of a menu runs while the race is paused
    const auto seen = [&] { return std::find(pictures.begin(), pictures.end(), image->sprite()) - pictures.begin(); };
    std::vector<long> order;
    for (int i = 0; i < 4; ++i) {
        Frames(1, 0.06);
        order.push_back(seen());
    }
    EXPECT_EQ(order, (std::vector<long>{0, 1, 2, 0}));
    FindField(*book, "loop").as<bool>() = false;
    Frames(5, 0.06);
    EXPECT_EQ(seen(), 2);
    EXPECT_FALSE(book->isPlaying());
    book->Play();
    EXPECT_EQ(seen(), 0);
}

TEST_F(MotionTest, ATipStaysOnThePage) {
    const auto page = Show(R"(<object> <Canvas/> <object name="Page" rect="bottom-left 0 0 500 500">
        <object name="Tip" rect="bottom-left 420 100 100 50"> <FitPositionInViewport m_IsFixedStartPosition="true"/> </object>
        <object name="Large" rect="bottom-left -50 100 900 50"> <FitPositionInViewport/> </object> </object> </object>)");
    Settle();
    const auto left = [&](const char* name) {
        return AreaOf(*page->Child(name)).WorldCorners()[0].x - AreaOf(*page->Child("Page")).WorldCorners()[0].x;
    };
    EXPECT_NEAR(left("Page/Tip"), 400, 0.01);
    EXPECT_NEAR(left("Page/Large"), 0, 0.01);
    AreaOf(*page->Child("Page")).width(600);
    Settle();
    EXPECT_NEAR(left("Page/Tip"), 420, 0.01);
}

TEST_F(MotionTest, ARectangleTellsAChangeOnceAFrame) {
    const auto page = Show(
        R"(<object> <Canvas/> <object name="Box" rect="bottom-left 0 0 100 50"> <RectTransformDimensionsChange/> </object> </object>)");
    Settle();
    std::vector<float> widths;
    const auto box = page->Child("Box");
    box->Get<RectTransformDimensionsChange>()->onDimensionsChanged.Add([&](Vector2, Vector2 size) { widths.push_back(size.x); });
    for (const float width : {120.f, 140.f}) AreaOf(*box).width(width);
    AreaOf(*box).anchoredPosition({9, 9});
    Settle();
    for (const float width : {160.f, 140.f}) AreaOf(*box).width(width);
    Settle();
    EXPECT_EQ(widths, std::vector<float>{140});
}

TEST_F(MotionTest, ChildrenStandAroundACircle) {
    const auto dial = Show(R"(<object name="Dial"> <CircleLayout _distance="10" _ignoreDeactive="true"/>
                                <object name="A"/> <object name="B"/> <object name="C"/> <object name="D"/> </object>)");
    EXPECT_LT(glm::distance(dial->Child("B")->position(), Vector3(-10, 0, 0)), 0.001);
    dial->Child("A")->SetActive(false);
    EXPECT_LT(glm::distance(dial->Child("B")->position(), Vector3(0, 10, 0)), 0.001);
    dial->Get<CircleLayout>()->degree(370);
    EXPECT_EQ(dial->Get<CircleLayout>()->degree(), 10);
}
