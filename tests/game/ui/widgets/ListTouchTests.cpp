#include "engine/interface/controls/EventSystem.h"
#include "engine/run/Pilot.h"
#include "game/ui/lists/Classes.h"
#include "game/ui/lists/MenuGUIListItem.h"
#include "game/ui/widgets/scrolling/InfiniteScroll.h"
#include "tests/game/ui/widgets/WidgetTest.h"

TEST_F(WidgetTest, RowsAnswerForTheEntryThatTheyShowNow) {
    AddListClasses();
    NewObject("touches")->Add<EventSystem>();
    const auto screen = Show(R"(<object> <Canvas/> <GraphicRaycaster/>
        <object name="List" rect="fill"> <Image/> <ClipArea/> <ScrollView content="@Rows"/>
        <object name="Rows" rect="wide-top 0 0"> <InfiniteScroll itemPrototype="@Row"/> <ItemControllerLimited/>
            <object name="Row" rect="wide-top 0 200"> <Image/> <Button/> <LongTapGesture/> <MenuGUIListItem/> </object>
        </object> </object> </object>)");
    const auto rows = screen->Child("List/Rows")->Get<ItemControllerLimited>();
    std::string heard;
    rows->onUpdateItem.Add([&](InfiniteScrollItem& item) {
        auto& row = dynamic_cast<MenuGUIListItem&>(item);
        row.onClick = [&](int index) { heard += "tap " + std::to_string(index) + " "; };
        row.onLongClick = [&](int index) { heard += "long " + std::to_string(index) + " "; };
    });
    rows->SetMaxItems(1000);
    Pilot player(engine);
    player.Frames(3);

    player.TapAt({500, 1920 - 300});
    player.Drag("List", {0, 900}, 0.2);                       // upwards, across rows, let go while it moves
    EXPECT_EQ(heard, "tap 1 ");
    const float let = rows->infiniteScroll()->scrolled();
    player.Wait(0.3);
    EXPECT_GT(rows->infiniteScroll()->scrolled(), let + 100) << "it does not run on";

    rows->Reposition(500);
    player.Frames(2).TapAt({500, 1920 - 300});
    EXPECT_EQ(heard, "tap 1 tap 501 ");
    player.Hold("Rows/" + std::to_string(502 % int(screen->Child("List/Rows")->childCount() - 1)), 1);
    EXPECT_EQ(heard, "tap 1 tap 501 long 502 ");
}
