/*
 * Checks where interface areas end up: placed by anchors alone, by rows, columns, grids and
 * fitting components, and after changes to a finished layout. The tests build objects from
 * template text under one canvas of 1080 by 1920, turn an area into a short text of left, top,
 * width and height, and compare that text. Some read straight after a change with no frame
 * between; others step the engine frame by frame to count layout runs and change notices. Two
 * small components help by throwing on purpose and by counting calls.
 */
#include "engine/interface/layout/LayoutSize.h"
#include "engine/interface/layout/LineLayout.h"
#include "engine/values/Format.h"
#include "tests/engine/interface/InterfaceFixture.h"

using namespace engine;

namespace {

class Layouts : public InterfaceFixture {
protected:
    /// Left, top, width and height within the canvas, y downwards as a designer measures.
    static std::string PlaceOf(const Ref<SceneObject>& object) {
        // Corner 0 is the lower left, 1 the upper left and 3 the lower right. World y points
        // upwards, hence 1920 minus y: an upper edge at 1880 reads as top 40.
        const auto corners = Area::Of(*object)->WorldCorners();
        const Vector2 topLeft(corners[1].x, 1920 - corners[1].y), size(corners[3].x - corners[0].x, corners[1].y - corners[0].y);
        // Rounds to a tenth, so 83.333 reads 83.3. Adding zero turns a negative zero into a plain
        // one, which could otherwise be written as -0 and fail the comparison of texts.
        const auto whole = [](float value) { return std::round(value * 10) / 10 + 0.f; };
        return Format("{0} {1} {2} {3}", whole(topLeft.x), whole(topLeft.y), whole(size.x), whole(size.y));
    }
    Ref<SceneObject> canvas = Show(R"(<object name="Canvas"><Canvas/></object>)");
};

// A path leads downwards from the object the template makes; a single dot means that object
// itself.
struct Case {
    std::string text;
    std::vector<std::pair<std::string, std::string>> expected;                       // path, place
};

TEST_F(Layouts, PlacesByAnchors) {
    // Offsets count to the right and upwards. So bottom-right -40 60 300 64 has its right edge at
    // 1040 and its upper edge at 124, which reads as left 740 and top 1796. Along a stretched side
    // margins take the place of a size: wide-bottom 60 140 24 100 is 140 high and 1080 - 24 - 100
    // = 956 wide.
    const std::pair<std::string, std::string> cases[] = {
        {R"(rect="fill")", "0 0 1080 1920"},
        {R"(rect="fill 10 20 30 40")", "10 20 1040 1860"},
        {R"(rect="center 0 0 320 96")", "380 912 320 96"},
        {R"(rect="top-left 40 -40 64 64")", "40 40 64 64"},
        {R"(rect="bottom-right -40 60 300 64")", "740 1796 300 64"},
        {R"(rect="top 0 -160 900 96")", "90 160 900 96"},
        {R"(rect="wide-bottom 60 140 24 100")", "24 1720 956 140"},
        {R"(rect="wide-top -10 50")", "0 10 1080 50"},
        {R"(rect="tall-right -20 200 148 220")", "860 148 200 1552"},
        {R"(rect="tall-center 5 100")", "495 0 100 1920"},
        {R"(anchors="0 0 0.5 1" pivot="0 0" at="10 0" extent="0 -20")", "10 20 540 1900"},
        {R"(rect="center 0 0 200 100" scale="0.5 0.5 1")", "490 935 100 50"},
    };
    for (const auto& [attributes, place] : cases)
        EXPECT_EQ(PlaceOf(Show("<object name=\"Box\" " + attributes + "/>", canvas)), place) << attributes;

    TemplateReader reader;
    // An unknown name, a wrong count of numbers or a word instead of a number has to throw while
    // the text is read. For example, fill goes with no numbers or with four, so three are refused.
    for (const char* wrong : {"centre 0 0 1 1", "fill 1 2 3", "top 1 2 3", "wide-top 1 2 3", "fill a b c d", ""})
        EXPECT_THROW(reader.Read({"<object name=\"Box\" rect=\"" + std::string(wrong) + "\"/>", "test.xml"}), TextError) << wrong;
}

TEST_F(Layouts, LaysOutChildren) {
    // Three of the sums. Flexible: 500 less the preferred 100, 50 and 50 leaves 300, shared 1 to
    // 2, so B gets 150 and C 250. Too little room: the least sizes take 100 of 200, and the other
    // 100 covers a third of the 300 still wished for, so A gets 50 + 33.3 and B 50 + 66.7. Fitted
    // box: its row is 100 + 10 + 60 = 170 wide, and with 5 of padding on either side the box is
    // 180.
    const Case cases[] = {
        // Own sizes are kept, the row aligns what is left over.
        {R"(<object name="Row" rect="top-left 0 0 500 100"> <RowLayout spacing="10" padding="20 0 0 0" align="left"/>
              <object name="A" rect="center 0 0 100 40"/> <object name="B" rect="center 0 0 60 200"/> <object name="C" rect="center 0 0 30 40" active="false"/> </object>)",
         {{"A", "20 30 100 40"}, {"B", "130 -50 60 200"}}},
        {R"(<object name="Row" rect="top-left 0 0 500 100"> <RowLayout spacing="10" align="bottom-right"/>
              <object name="A" rect="center 0 0 100 40"/> <object name="B" rect="center 0 0 60 20"/> </object>)",
         {{"A", "330 60 100 40"}, {"B", "440 80 60 20"}}},
        // What is flexible shares the rest; without anyone the layout may stretch all alike.
        {R"(<object name="Row" rect="top-left 0 0 500 100"> <RowLayout stretch="across"/>
              <object name="A" rect="center 0 0 100 40"/>
              <object name="B"> <LayoutSize preferred="50 -1" flexible="1 -1"/> </object> <object name="C"> <LayoutSize preferred="50 -1" flexible="2 -1"/> </object> </object>)",
         {{"A", "0 0 100 100"}, {"B", "100 0 150 100"}, {"C", "250 0 250 100"}}},
        {R"(<object name="Column" rect="top-left 0 0 100 400"> <ColumnLayout stretch="both" spacing="20"/>
              <object name="A" rect="center 0 0 10 100"/> <object name="B" rect="center 0 0 10 60"/> </object>)",
         {{"A", "0 0 100 210"}, {"B", "0 230 100 170"}}},
        // Too little room: least sizes first, then evenly towards the preferred ones.
        {R"(<object name="Row" rect="top-left 0 0 200 50"> <RowLayout/>
              <object name="A"> <LayoutSize least="50 -1" preferred="150 50"/> </object> <object name="B"> <LayoutSize least="50 -1" preferred="250 50"/> </object> </object>)",
         {{"A", "0 0 83.3 50"}, {"B", "83.3 0 116.7 50"}}},
        // Ignored children keep their anchors.
        {R"(<object name="Row" rect="top-left 0 0 200 50"> <RowLayout/>
              <object name="A" rect="right 0 0 50 50"> <LayoutSize ignoreLayout="true"/> </object> <object name="B" rect="center 0 0 50 50"/> </object>)",
         {{"A", "150 0 50 50"}, {"B", "0 0 50 50"}}},
        {R"(<object name="Grid" rect="top-left 0 0 330 500"> <GridLayout cellSize="100 50" spacing="10 20"/>
              <object name="A"/> <object name="B"/> <object name="C"/> <object name="D"/> </object>)",
         {{"C", "220 0 100 50"}, {"D", "0 70 100 50"}}},
        {R"(<object name="Grid" rect="top-left 0 0 330 500"> <GridLayout cellSize="100 50" rows="1" align="bottom"/>
              <object name="A"/> <object name="B"/> </object>)",
         {{"A", "65 450 100 50"}, {"B", "165 450 100 50"}}},
        // A box as large as the column in it, whose rows are as large as their content.
        {R"(<object name="Box" rect="top-left 0 0 10 10"> <FitToContent width="preferred" height="preferred"/> <ColumnLayout padding="5 5 5 5" spacing="10"/>
              <object name="Row"> <RowLayout spacing="10"/> <object name="A" rect="center 0 0 100 40"/> <object name="B" rect="center 0 0 60 20"/> </object>
              <object name="C" rect="center 0 0 30 30"/> </object>)",
         {{".", "0 0 180 90"}, {"Row", "5 5 170 40"}, {"Row/B", "115 5 60 20"}, {"C", "5 55 30 30"}}},
        // A layout in a plain area that grows with a laid-out one.
        {R"(<object name="Row" rect="top-left 0 0 400 100"> <RowLayout stretch="both"/>
              <object name="A"> <object name="Inner" rect="fill 10 10 10 10"> <RowLayout align="right"/> <object name="B" rect="center 0 0 50 50"/> </object> </object> </object>)",
         {{"A", "0 0 400 100"}, {"A/Inner/B", "340 25 50 50"}}},
        {R"(<object name="Wide" rect="top-left 0 0 400 100"> <KeepAspect ratio="2"/> <object name="A" rect="fill"/> </object>)",
         {{".", "0 0 400 200"}, {"A", "0 0 400 200"}}},
        {R"(<object name="Frame" rect="top-left 0 0 400 100"> <object name="A"> <KeepAspect ratio="2" rule="inside"/> </object> <object name="B"> <KeepAspect ratio="2" rule="cover"/> </object> </object>)",
         {{"A", "100 0 200 100"}, {"B", "0 -50 400 200"}}},
    };
    for (const Case& each : cases) {
        const auto shown = Show(each.text, canvas);
        for (const auto& [path, place] : each.expected)
            EXPECT_EQ(PlaceOf(path == "." ? shown : shown->Child(path)), place) << path << " in " << each.text;
    }
}

// No frame runs in this test. Each read has to bring the pending layout up to date by itself,
// whether the change was a new child, a size, a switch, an order or a removal.
TEST_F(Layouts, ReadsAreRightAtOnce) {
    const auto row = Show(
        R"(<object name="Row" rect="top-left 0 0 500 100"> <RowLayout spacing="10"/> <object name="A" rect="center 0 0 100 40"/> </object>)",
        canvas);
    const auto added = NewObject("B", row);
    EXPECT_EQ(PlaceOf(added), "110 0 100 100");
    Area::Of(*row->Child("A"))->width(200);
    // A world position is that of the pivot, here the middle. A now ends at 200, B begins at 210
    // and is 100 wide, which gives x 260; half its height below the top gives y 1870.
    EXPECT_EQ(added->worldPosition(), Vector3(260, 1870, 0));
    // A child that is switched off gives up its spacing too, so B moves to 0 and not to 10.
    row->Child("A")->SetActive(false);
    EXPECT_EQ(PlaceOf(added), "0 0 100 100");
    row->Child("A")->SetActive(true);
    added->siblingIndex(0);
    EXPECT_EQ(PlaceOf(row->Child("A")), "110 0 200 40");
    Destroy(added);
    EXPECT_EQ(PlaceOf(row->Child("A")), "0 0 200 40");

    // Taken out of the row it stays where it was, and can be placed by hand.
    const auto free = row->Child("A");
    free->SetParent(canvas);
    EXPECT_EQ(PlaceOf(free), "0 0 200 40");
    // The position names the middle of a 200 by 40 area: 540 - 100 = 440 from the left and 960 -
    // 20 = 940 from the top.
    free->worldPosition({540, 960, 0});
    EXPECT_EQ(PlaceOf(free), "440 940 200 40");
    EXPECT_EQ(PlaceOf(Instantiate(free, canvas)), "440 940 200 40");

    // Also on a template, and on an object that sleeps.
    const auto sleeping =
        Show(R"(<object name="Panel" rect="fill 0 100 0 0" active="false"> <object name="A" rect="fill 20 0 0 0"/> </object>)", canvas);
    // The panel loses 100 at its top and the child 20 at its left: 1080 - 20 by 1920 - 100.
    EXPECT_EQ(Area::Of(*sleeping->Child("A"))->size(), Vector2(1060, 1820));
}

// The count covers the latest frame only. Running the whole list would give 8, four layouts along
// two axes, so 4 proves that the rows A and C were left alone.
TEST_F(Layouts, RunsOnlyWhatLiesAboveAChange) {
    const auto list = Show(R"(<object name="List" rect="fill"> <ColumnLayout/>
        <object name="A"> <RowLayout/> <object name="Inner" rect="center 0 0 10 10"/> </object>
        <object name="B"> <RowLayout/> <object name="Inner" rect="center 0 0 10 10"/> </object>
        <object name="C"> <RowLayout/> <object name="Inner" rect="center 0 0 10 10"/> </object> </object>)",
                           canvas);
    Settle();
    EXPECT_EQ(counts().layouts, 0u);
    Area::Of(*list->Child("B/Inner"))->width(20);
    engine.Frame(0.01);
    EXPECT_EQ(counts().layouts, 4u);                          // the row and the column, each along both axes
    engine.Frame(0.01);
    EXPECT_EQ(counts().layouts, 0u);
}

class Failing : public Component, public LayoutElement {
public:
    bool fails = true;
    // Gives the same wish for either axis, 70 as the preferred size; -1 leaves the other two
    // unset, as in the templates above.
    LayoutWish LayoutWishes(int) override {
        if (fails) throw std::runtime_error("no size is known yet");
        return {-1, 70, -1};
    }
};

TEST_F(Layouts, AnElementThatFailsStopsNoOtherLayout) {
    const std::string row =
        R"(<object name="Row" rect="top-left 0 0 500 100"> <RowLayout/> <object name="A" rect="center 0 0 10 10"/> </object>)";
    const auto failing = Show(row, canvas)->Child("A")->Add<Failing>();
    // The failure is expected here, so the log is silent just while the layout runs into it.
    MuteLog(true);
    Settle();
    MuteLog(false);
    EXPECT_EQ(PlaceOf(Show(row, canvas)->Child("A")), "0 0 10 10");
    failing->fails = false;
    // The flag is a plain field and its change reaches no layout. Without this mark the row would
    // have no reason to ask the element again.
    MarkLayout(*Area::Of(failing->object()));
    EXPECT_EQ(PlaceOf(Ref<SceneObject>(&failing->object())), "0 0 70 70");
}

class Hearing : public Component {
public:
    int changes = 0, canvasChanges = 0;
    void OnAreaChanged() override { ++changes; }
    void OnCanvasChanged() override { ++canvasChanges; }
};

TEST_F(Layouts, TellsOfChangedAreasOnceAFrame) {
    const auto box = Show(R"(<object name="Box" rect="fill"> <object name="Inner" rect="fill"/> </object>)", canvas);
    const auto hearing = box->Child("Inner")->Add<Hearing>();
    Settle();
    // Building the box brings notices of its own. They are delivered by settling and dropped here,
    // so that only the two size changes below are counted.
    hearing->changes = 0;
    Area::Of(*box)->size({1000, 1900});
    Area::Of(*box)->size({900, 1800});
    engine.Frame(0.01);
    // A second frame shows that the notice is not repeated.
    engine.Frame(0.01);
    EXPECT_EQ(hearing->changes, 1);
    Area::Of(*box)->anchoredPosition({5, 5});                 // moves it, but not within its parent
    engine.Frame(0.01);
    EXPECT_EQ(hearing->changes, 1);

    hearing->canvasChanges = 0;
    canvas->Get<Canvas>()->enabled(false);
    // Unlike area changes, these are told at once, with no frame between. Leaving the canvas
    // counts again although it is already disabled.
    EXPECT_EQ(hearing->canvasChanges, 1);
    box->SetParent(nullptr);
    EXPECT_EQ(hearing->canvasChanges, 2);
}

} // namespace
