#include "game/menus/agent/MenuGUI_Menu_Agent_Detail.h"
#include "game/ui/dialogs/MenuGUIDialogParameter.h"
#include "tests/game/menus/home/HomeTest.h"

namespace {

/// A player with five agents, A to E, of whom A, B and C ride along in each deck.
class DeckTest : public HomeTest {
protected:
    static constexpr const char* A = "AGE_00000001";
    static constexpr const char* B = "AGE_00000002";
    static constexpr const char* C = "AGE_00000003";
    static constexpr const char* D = "AGE_00000004";
    static constexpr const char* E = "AGE_00000005";
    using Places = std::array<std::string, 3>;

    DeckTest() {
        save().agentState.Clear();
        for (const char* id : {A, B, C, D, E}) save().agentState.Add(std::make_shared<AgentState>(id));
        for (const auto& deck : save().agentDeckState) deck->currentAgentId = {A, B, C};
    }
    static Places& places(int deck = 0) { return save().agentDeckState[deck]->currentAgentId; }
    /// The newest agent comes first, and whoever has the seat is left out.
    void PutOnSeat(int seat, int icon) {
        player().Tap("Menu_Agent_Organize/Seat" + std::to_string(seat));
        world->Arrive("Menu_Agent_Organize_List");
        player().Tap("Menu_Agent_Organize_List/Icons/Rows/0/" + std::to_string(icon)).Wait(1);
    }
    void Confirm() {
        player().Tap("Dialog_AgentOrganize/Ok");
        world->Arrive("Menu_Agent_Organize");
    }
};

} // namespace

TEST_F(DeckTest, AgentsTakeSeatsAndChangeThem) {
    world->Open("Menu_Agent_Organize");
    PutOnSeat(2, 1);
    Confirm();
    EXPECT_EQ(places(), (Places{A, E, C}));
    EXPECT_EQ(places(1), (Places{A, B, C})) << "other decks stay";
    PutOnSeat(1, 1);                                          // E has a seat already
    Confirm();
    EXPECT_EQ(places(), (Places{E, A, C}));

    PutOnSeat(3, 1);
    player().Tap("Dialog_AgentOrganize/Cancel").Wait(1);
    EXPECT_EQ(shownKey(), "Menu_Agent_Organize_List");
    EXPECT_EQ(places(), (Places{E, A, C}));
    ExpectSound("a question that was denied");
}

TEST_F(DeckTest, EmptySeatsAreSound) {
    places() = {"AGE_99999999", B, ""};
    world->Open("Menu_Agent_Organize");
    EXPECT_TRUE(player().Find("Menu_Agent_Organize/Seat1/Nobody"));
    player().Hold("Menu_Agent_Organize/Seat1", 1).Wait(1);
    EXPECT_EQ(shownKey(), "Menu_Agent_Organize") << "there is nobody to show";
    PutOnSeat(3, 1);                                          // nobody has to give way
    world->Arrive("Menu_Agent_Organize");
    EXPECT_EQ(places(), (Places{"AGE_99999999", B, E}));
}

TEST_F(DeckTest, DecksLieInARing) {
    world->Open("Menu_Agent_Organize");
    const auto selected = [] { return save().agentDeckState.currentDeckIndex(); };
    player().Tap("Turner/Former").Tap("Turner/Former").Wait(1);
    EXPECT_EQ(selected(), 4) << "the second tap came while the decks moved";
    player().Tap("Turner/Next").Wait(1);
    EXPECT_EQ(selected(), 0);
    Swipe({400, 500}, {150, 500});
    player().Wait(1);
    EXPECT_EQ(selected(), 1);
    EXPECT_EQ(shownKey(), "Menu_Agent_Organize") << "a swipe is no tap";
}

TEST_F(DeckTest, AHeldHelperShowsMoreButHasNoLock) {
    current().helperAgent = std::make_shared<AgentState>(A);
    world->Open("Menu_Stage_Organize");
    for (const auto& [seat, hasLock] : {std::pair("Helper", false), {"Seat1", true}}) {
        player().Hold("Menu_Stage_Organize/" + std::string(seat), 1);
        world->Arrive("Menu_Agent_Detail");
        EXPECT_EQ(bool(player().Find("Menu_Agent_Detail/Head/Lock")), hasLock) << seat;
        player().Tap("Close/CloseButton");
        world->Arrive("Menu_Stage_Organize");
    }
}

TEST_F(DeckTest, TheLockIsThatOfTheOwnedAgent) {
    const auto copy = std::make_shared<AgentState>(D);        // as a lottery shows one that the player had already
    root().LoadScreenContent<MenuGUI_Menu_Agent_Detail>(
        "Menu_Agent_Detail", [copy](MenuGUI_Menu_Agent_Detail& detail, bool) { detail.SetAgent(copy, true, true); });
    world->Arrive("Menu_Agent_Detail");
    player().Tap("Menu_Agent_Detail/Head/Lock").Frames(2);
    EXPECT_TRUE(save().agentState[D]->isLock());
    world->Open("Menu_Agent_List").Open("Menu_Agent_Organize").Open("Menu_Agent_List");
    EXPECT_TRUE(save().agentState[D]->isLock());
    EXPECT_FALSE(save().agentState[D]->isNew()) << "his icon was seen";
}
