/*
 * Plays the friend screens by touch: the list and what its rows lead to, the requests that wait
 * for an answer, and the search. The tests open a screen through the shared world, tap rows and
 * dialog buttons by their paths, then read texts, open dialogs and the state of buttons.
 */
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"
#include "game/menus/agent/MenuGUI_Menu_Agent_Detail.h"
#include "game/menus/customize/MenuGUI_IncludeCar.h"
#include "game/ui/dialogs/MenuGUIDialogParameter.h"
#include "tests/game/menus/home/HomeTest.h"

namespace {

class FriendTest : public HomeTest {
protected:
    /// Answers and waits until the dialog has made way.
    void Press(std::string_view button) { player().Tap(button).Wait(0.6); }
    bool isSeen(std::string_view path) { return bool(player().Find(path)); }
};

} // namespace

TEST_F(FriendTest, ARowLeadsToTheAgentAndTheCar) {
    world->Open("Menu_MenuList_Friend");
    player().Tap("Menu_MenuList_Friend/List/Rows/3");
    world->Arrive("Menu_MenuList_Friend_List");
    EXPECT_EQ(world->TextOf("Rows/0/UserName"), "フレンドマン0");
    EXPECT_EQ(world->TextOf("Rows/0/Date"), "1月1日");
    // Escape has to lead back to the list, because the second round starts from the same row. The
    // double tap must not disturb the one answer that follows.
    for (const auto& [button, key] : {std::pair("Button1", "Menu_Agent_Detail"), {"Button2", "Menu_Customize_View"}}) {
        player().DoubleTap("Menu_MenuList_Friend_List/List/Rows/2");
        player().Tap("Dialog_VerticalBasic/" + std::string(button));
        world->Arrive(key);
        player().Press(Key::Escape);
        world->Arrive("Menu_MenuList_Friend_List");
        ExpectSound(key);
    }

    player().Tap("Menu_MenuList_Friend_List/List/Rows/2");
    Press("Dialog_VerticalBasic/Button3");
    // Button3 asks first, and this answer carries it out. Rows count from 0 like the names, so row
    // 2 has to be reported as フレンドマン2.
    Press("Dialog_Basic/Button2");
    EXPECT_NE(world->TextOf("Dialog_Basic/Message/Text").find("フレンドマン2"), std::string::npos);
    Press("Dialog_Basic/Button1");
    ExpectSound("a friend less");
    EXPECT_TRUE(isSeen("Menu_MenuList_Friend_List/List/Rows/0"));
}

TEST_F(FriendTest, RequestsAreAnswered) {
    world->Open("Menu_MenuList_Friend_ApprovalPending");
    for (const auto& [button, done] : {std::pair("Refuse", "申請をことわりました。"), {"Approve", "フレンドになりました。"}}) {
        // Both rounds use row 1, so a request must still stand there after the refusal.
        player().DoubleTap("List/Rows/1/" + std::string(button)).Wait(0.6);
        // Two quick taps may ask once, not twice.
        EXPECT_EQ(MenuGUIDialogParameter::current().size(), 1u);
        Press("Dialog_Basic/Button2");
        EXPECT_EQ(world->TextOf("Dialog_Basic/Message/Text"), done);
        Press("Dialog_Basic/Button1");
    }
    ExpectSound("the requests");
}

TEST_F(FriendTest, ASearchTakesAMomentAndFindsNobody) {
    world->Open("Menu_MenuList_Friend_Search");
    EXPECT_TRUE(isSeen("Menu_MenuList_Friend_Search/List/Rows/0"));
    EXPECT_FALSE(isInteractable("Menu_MenuList_Friend_Search/Search"));
    player().Tap("Menu_MenuList_Friend_Search/Who").Type("42").Press(Key::Escape);
    // The dialog is up after 1 second and gone after 3, with no tap to close it.
    player().DoubleTap("Menu_MenuList_Friend_Search/Search").Wait(1);
    EXPECT_TRUE(MenuGUIDialogParameter::isOpen());
    player().Wait(2);
    EXPECT_FALSE(MenuGUIDialogParameter::isOpen());
    EXPECT_FALSE(isSeen("Menu_MenuList_Friend_Search/List/Rows/0"));
    EXPECT_TRUE(isSeen("Menu_MenuList_Friend_Search/Nothing"));
    world->Open("Menu_MenuList").Open("Menu_MenuList_Friend_Search");
    // Opened afresh, the screen has forgotten the 42, so the button is off again.
    EXPECT_FALSE(isInteractable("Menu_MenuList_Friend_Search/Search"));
}
