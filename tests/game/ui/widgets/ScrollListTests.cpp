#include "engine/interface/text/Label.h"
#include "game/ui/widgets/scrolling/InfiniteScroll.h"
#include "tests/game/ui/widgets/WidgetTest.h"

class ScrollListTest : public WidgetTest {
protected:
    /// A window of 1000 on rows that take 100. `filled`: which entries were written into rows, in order.
    template <class Controller> Ref<Controller> ShowList(const std::string& row) {
        screen = Show(R"(<object> <Canvas/>
            <object name="List" rect="top 0 0 600 1000"> <ClipArea/> <ScrollView content="@Rows"/>
                           <object name="Rows" rect="wide-top 0 0"> <InfiniteScroll itemPrototype="@Row"/> <)" +
                      std::string(ClassName<Controller>()) + "/>" + row + "</object> </object> </object>");
        list = screen->Child("List");
        const Ref<Controller> controller = list->GetBelow<Controller>();
        controller->onUpdateItem.Add([this](InfiniteScrollItem& item) {
            filled.push_back(item.index);
            if (const auto label = item.object().template Get<Label>()) label->text("entry " + std::to_string(item.index));
        });
        return controller;
    }
    static constexpr const char* plainRow =
        R"(<object name="Row" rect="wide-top 0 100"> <Label size="40"/> <InfiniteScrollItem/> </object>)";

    std::vector<int> ShownEntries() const {
        std::vector<int> shown;
        for (const auto& item : list->GetAllBelow<InfiniteScrollItem>()) shown.push_back(item->index);
        std::sort(shown.begin(), shown.end());
        return shown;
    }

    Ref<SceneObject> screen, list;
    std::vector<int> filled;
};

TEST_F(ScrollListTest, AThousandRowsCostNoMoreThanTwenty) {
    struct Work {
        size_t objects, filled;
        uint32_t meshes;
        bool operator==(const Work&) const = default;
    };
    const auto scroll = [&](int entries) {
        const auto controller = ShowList<ItemControllerLimited>(plainRow);
        controller->SetMaxItems(entries);
        Settle();
        filled.clear();
        Work work{controller->object().childCount(), 0, 0};
        for (int frame = 0; frame < 30; ++frame) {
            controller->infiniteScroll()->Reposition(float(frame) * 30);
            Frames(1);
            work.meshes += counts().meshes;
        }
        work.filled = filled.size();
        EXPECT_EQ(filled.back(), 18);                         // covers 870 to 1870
        Settle();
        engine.Frame(1 / 60.);
        EXPECT_EQ(counts().meshes + counts().layouts + counts().canvases, 0u) << "a still list is built again";
        Destroy(screen);
        return work;
    };
    const Work few = scroll(20), many = scroll(1000);
    EXPECT_TRUE(few == many) << few.filled << " and " << many.filled << " rows filled, " << few.meshes << " and " << many.meshes
                             << " meshes";
    EXPECT_LT(many.filled, 10u);
}

TEST_F(ScrollListTest, AJumpFillsEachRowOnce) {
    const auto controller = ShowList<ItemControllerLimited>(plainRow);
    controller->SetMaxItems(1000);
    Settle();
    filled.clear();
    controller->Reposition(500);
    EXPECT_EQ(filled.size(), 12u);
    EXPECT_EQ(ShownEntries().front(), 498);

    controller->Reposition(999);                              // not beyond the end
    EXPECT_EQ(controller->infiniteScroll()->scrolled(), 100000 - 1000);
    controller->SetMaxItems(3);                               // the list became shorter than its window
    controller->Reposition(0);
    EXPECT_EQ(ShownEntries(), (std::vector{0, 1, 2}));
}

TEST_F(ScrollListTest, RowsCoverAHigherWindow) {
    const auto controller = ShowList<ItemControllerLimited>(plainRow);
    controller->SetMaxItems(100);
    Settle();
    AreaOf(*list).height(1900);
    Frames(2);
    EXPECT_GE(ShownEntries().size(), 19u);
}

TEST_F(ScrollListTest, ATableShowsPlaceholdersAfterTheLastEntry) {
    const auto controller = ShowList<ItemControllerLimitedTable>(R"(
        <object name="Row" rect="wide-top 0 100"> <ItemControllerLimitedTableRow icons="@A @B @C @D" dummys="@a @b @c @d"/>
            <object name="A"> <InfiniteScrollItem/> </object> <object name="B"> <InfiniteScrollItem/> </object>
            <object name="C"> <InfiniteScrollItem/> </object> <object name="D"> <InfiniteScrollItem/> </object>
            <object name="a"/> <object name="b"/> <object name="c"/> <object name="d"/>
        </object>)");
    controller->SetMaxItems(10);
    Settle();
    EXPECT_EQ(ShownEntries(), (std::vector{0, 1, 2, 3, 4, 5, 6, 7, 8, 9}));
    const auto lastRow = controller->object().Child("2");
    EXPECT_TRUE(lastRow->Child("B")->activeSelf() && !lastRow->Child("b")->activeSelf());
    EXPECT_TRUE(!lastRow->Child("C")->activeSelf() && lastRow->Child("c")->activeSelf());
    EXPECT_FALSE(controller->object().Child("3")->activeSelf());
}

TEST_F(ScrollListTest, ARingGoesOnAtBothEnds) {
    const auto controller = ShowList<ItemControllerLoop>(plainRow);
    controller->SetMaxItems(5);
    Settle();
    filled.clear();
    controller->Reposition(-1);
    EXPECT_EQ(filled, std::vector{4});
    controller->Centering(2);
    const auto rows = list->GetAllBelow<InfiniteScrollItem>();
    const auto middle = std::find_if(rows.begin(), rows.end(), [](const auto& row) { return row->realIndex == 2; });
    const auto corners = AreaOf((*middle)->object()).WorldCorners(), window = AreaOf(*list).WorldCorners();
    EXPECT_NEAR(corners[0].y + corners[1].y, window[0].y + window[1].y, 0.1);
    controller->SetMaxItems(0);
    EXPECT_TRUE(ShownEntries().empty());
}
