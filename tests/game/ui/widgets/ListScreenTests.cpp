/*
 * Runs two small screens, a plain list and a sortable grid, on the real list bases and their
 * scrolling rows. Each screen has a source that the test may change at any time; the base asks for
 * it to be copied into its own table when the screen is filled, and the rows are drawn from there.
 * ShowAgain stands for each new showing of a screen, and its flags tell a first start and a return
 * by the back button apart. Comparing source, table and rows shows what is read anew and what is
 * kept.
 */
#include "engine/interface/controls/Button.h"
#include "engine/interface/controls/Toggle.h"
#include "engine/interface/text/Label.h"
#include "game/ui/lists/Classes.h"
#include "game/ui/lists/MenuGUI_IconListBase.h"
#include "game/ui/lists/MenuGUI_ListBase.h"
#include "game/ui/widgets/scrolling/InfiniteScroll.h"
#include "game/words/CommonWords.h"
#include "tests/game/ui/widgets/WidgetTest.h"

namespace {

class NameList : public MenuGUI_ListBase<std::string> {
public:
    std::vector<std::string> source{"a", "b", "c"};
    std::string tapped;

protected:
    void RegisterListItems() override { listItems() = source; }
    void UpdateItem(MenuGUIListItem& item) override { item.Get<Label>()->text(listItems()[size_t(item.index)]); }
    // Appends instead of assigning, so that a click that arrives twice would show as "bb".
    void OnClickButton(int index) override { tapped += listItems()[size_t(index)]; }
};

// Carries just enough to be sorted by name or rarity. The name serves as the id too, so names have
// to differ where ids matter.
struct Entry : ISorting {
    Entry(int index, std::string name, int rarity) : m_Index(index), m_Name(std::move(name)), m_Rarity(rarity) {}
    int index() const override { return m_Index; }
    const std::string& id() const override { return m_Name; }
    const std::string& name() const override { return m_Name; }
    int rarity() const override { return m_Rarity; }
    const std::vector<int>& intValue() const override { return m_Ints; }
    const std::vector<float>& floatValue() const override { return m_Floats; }
    int m_Index;
    std::string m_Name;
    int m_Rarity;
    std::vector<int> m_Ints;
    std::vector<float> m_Floats;
};

class SortedGrid : public MenuGUI_IconListBase {
public:
    std::vector<std::pair<std::string, int>> source{{"c", 1}, {"a", 2}, {"b", 2}};
    int keptMode = 7;                                         // of an order that no longer exists
    bool keptInverse = false;

    std::string Shown() {
        std::string names;
        for (const auto& entry : dataTable()) names += entry->name();
        return names;
    }

protected:
    // These four stand in for stored settings: the base reads the order when it starts and writes
    // it back when the player changes it.
    int startSortMode() const override { return keptMode; }
    void startSortMode(int mode) override { keptMode = mode; }
    bool startIsInverseOrder() const override { return keptInverse; }
    void startIsInverseOrder(bool inverse) override { keptInverse = inverse; }
    void RegisterSortingPatterns() override {
        // The position in this list is the sort mode, so 0 is by name and 1 by rarity. Moving an
        // entry would change the meaning of a mode already kept.
        sortingPatterns() = {
            {CommonWord.SortingMenu.nameSort, [this] { SortingUtility::Sort(dataTable(), SortingUtility::CompareName); }},
            {CommonWord.SortingMenu.realitySort, [this] { SortingUtility::Sort(dataTable(), SortingUtility::CompareRarity); }}};
    }
    void ReloadDataTable() override {
        // Only appends, so the table has to be empty when this is called. The size is read before
        // the push, which numbers the entries 0, 1 and 2 in the order of source.
        for (const auto& [name, rarity] : source) dataTable().push_back(std::make_shared<Entry>(int(dataTable().size()), name, rarity));
    }
    void ApplyIcon(MenuGUIListItem&) override {}
    void OnClickIcon(int) override {}
    void OnLongClickIcon(int) override {}
};

} // namespace

class ListScreenTest : public WidgetTest {
protected:
    ListScreenTest() {
        // The classes must be registered before Show reads markup that uses them as tags.
        AddListClasses();
        NamedClasses().Add<NameList>();
        NamedClasses().Add<SortedGrid>();
    }
    void ShowAgain(MenuGUIContentBase& screen, bool isStart, bool isTriggerBackButton) {
        // The screen runs the task itself, so StopTasks on the screen can also break it off.
        screen.Start(screen.Initialize(isStart, isTriggerBackButton));
        Frames(40);
    }
};

TEST_F(ListScreenTest, OnlyTheWayBackFindsTheListWhereItWas) {
    const auto shown = Show(
        R"(<object name="Names"> <Canvas/> <GraphicRaycaster/> <NameList m_ItemController="@Rows" m_EmptyPlaceholder="@Nothing"/> <object name="Nothing"/>
        <object name="List" rect="fill"> <ScrollView content="@Rows"/>
        <object name="Rows" rect="wide-top 0 0"> <InfiniteScroll itemPrototype="@Row"/> <ItemControllerLimited/>
            <object name="Row" rect="wide-top 0 700"> <Label/> <Button/> <MenuGUIListItem/> </object> </object> </object> </object>)");
    const auto screen = shown->Get<NameList>();
    const auto rows = shown->Child("List/Rows");
    const auto text = [&](const char* row) { return rows->Child(row)->Get<Label>()->text(); };
    Settle();
    ShowAgain(*screen, true, true);                           // made anew on the way back: filled all the same
    EXPECT_EQ(text("0") + text("1") + text("2"), "abc");
    rows->Child("1")->Get<Button>()->OnClick({});
    EXPECT_EQ(screen->tapped, "b");

    // Rows are 700 high, so at 180 the first one is still partly in view and its text can be
    // checked.
    rows->Get<InfiniteScroll>()->Reposition(180);
    screen->source = {"x", "y", "z"};
    ShowAgain(*screen, false, true);
    EXPECT_EQ(text("0"), "x") << "what changed meanwhile is not seen";
    // On the way back the items are read anew but the position stays; the opening after this one,
    // which is not a return, begins at 0 again.
    EXPECT_EQ(rows->Get<InfiniteScroll>()->scrolled(), 180);
    ShowAgain(*screen, false, false);
    EXPECT_EQ(text("0") + text("2"), "xz");
    EXPECT_EQ(rows->Get<InfiniteScroll>()->scrolled(), 0);
    EXPECT_FALSE(shown->Child("Nothing")->isActive());
    screen->source.clear();
    // The placeholder has to appear on the way back as well, where the list is otherwise left in
    // place.
    ShowAgain(*screen, false, true);
    EXPECT_TRUE(shown->Child("Nothing")->isActive());
}

TEST_F(ListScreenTest, AGridIsSortedAndTurnedRound) {
    const auto shown = Show(R"(<object name="Grid"> <Canvas/> <GraphicRaycaster/> <Animator/>
        <SortedGrid _itemController="@Rows" _sortButton="@Sort" _orderToggle="@Order"/>
        <object name="Sort"> <Button/> </object> <object name="Order"> <Toggle/> </object>
        <object name="List" rect="fill"> <ScrollView content="@Rows"/>
        <object name="Rows" rect="wide-top 0 0"> <InfiniteScroll itemPrototype="@Row"/> <ItemControllerLimitedTable/>
            <object name="Row" rect="wide-top 0 100"> <ItemControllerLimitedTableRow icons="@A @B"/>
                <object name="A"> <MenuGUIListItem/> </object> <object name="B"> <MenuGUIListItem/> </object> </object>
        </object> </object> </object>)");
    const auto screen = shown->Get<SortedGrid>();
    Settle();
    ShowAgain(*screen, true, false);
    // The kept mode 7 matches neither of the two patterns, so the grid falls back to the first, by
    // name.
    EXPECT_EQ(screen->Shown(), "abc");

    shown->Child("Sort")->Get<Button>()->OnClick({});
    Frames(60);
    EXPECT_EQ(screen->keptMode, 1);
    // By rarity c with 1 comes first, then a and b with 2 each, which keep their order.
    EXPECT_EQ(screen->Shown(), "cab");
    // The whole result is reversed, "cab" to "bac". Sorting downwards while keeping equals in
    // order would give "abc" instead.
    shown->Child("Order")->Get<Toggle>()->isOn(true);
    Frames(60);
    EXPECT_TRUE(screen->keptInverse);
    EXPECT_EQ(screen->Shown(), "bac");                        // equals are turned round as well
    EXPECT_TRUE(screen->graphicRaycasterEnabled());

    shown->Child("Sort")->Get<Button>()->OnClick({});         // back to the first order, left while the icons are away
    // Breaks off the change of order halfway, while touches are still switched off, so nothing in
    // that task can switch them on again. The next Initialize has to do it.
    screen->StopTasks();
    ShowAgain(*screen, false, true);
    EXPECT_TRUE(screen->graphicRaycasterEnabled()) << "the screen can't be touched any more";
    // The step from mode 1 wrapped round to 0 and was kept despite the break, and the order is
    // still inverse, so "abc" reads backwards.
    EXPECT_EQ(screen->Shown(), "cba");
}
