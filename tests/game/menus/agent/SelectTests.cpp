#include "engine/assets/Resources.h"
#include "game/gamedata/status/OptionState.h"
#include "game/menus/agent/MenuGUI_AgentListBase.h"
#include "tests/game/menus/home/HomeTest.h"

/// Chooses up to two agents.
class TestSelection : public MenuGUI_AgentSelectBase {
public:
    std::vector<int> decided;

protected:
    int maxSelectingCount() const override { return 2; }
    void OnClickDecideButton(const std::vector<int>& selectingItems) override { decided = selectingItems; }
};

namespace {

class SelectTest : public HomeTest {
protected:
    SelectTest() {
        PackagedResources().AddFolder("tests/game/menus/agent/content");
        NamedClasses().Add<TestSelection>();
        save().agentState.Clear();
        for (int i = 1; i <= 6; ++i) save().agentState.Add(std::make_shared<AgentState>("AGE_0000000" + std::to_string(i)));
        for (const auto& deck : save().agentDeckState) deck->currentAgentId = {"AGE_00000001", "", ""};
        save().agentDeckState[4]->currentAgentId[2] = "AGE_00000002";
        save().agentState[2]->isLock(true);
    }
    std::string icon(int number) { return "Test_Selection/Icons/Rows/0/" + std::to_string(number); }
    std::string number(int icon) { return world->TextOf(this->icon(icon) + "/Number"); }
};

} // namespace

TEST_F(SelectTest, AFullSelectionCanOnlyShrink) {
    world->Open("Test_Selection");
    EXPECT_FALSE(player().Find(icon(4))) << "members of any deck and locked agents are not offered";
    EXPECT_FALSE(isInteractable("Test_Selection/Decide"));
    player().Tap(icon(3)).Tap(icon(1)).Frames(2);             // the newest agent comes first
    EXPECT_EQ(number(3), "1");
    EXPECT_EQ(number(1), "2");
    EXPECT_FALSE(isInteractable(icon(2)));
    player().Tap("Test_Selection/Decide");
    EXPECT_EQ(Find<TestSelection>()->decided, (std::vector{3, 5}));

    player().Hold(icon(1), 1);
    world->Arrive("Menu_Agent_Detail");
    player().Press(Key::Escape);
    world->Arrive("Test_Selection");
    EXPECT_EQ(number(3), "1") << "the way back keeps the selection";
    player().Tap(icon(3)).Frames(2);
    EXPECT_EQ(number(1), "1");
    EXPECT_TRUE(isInteractable(icon(2)));
    world->Open("Menu_Agent_List").Open("Test_Selection");
    EXPECT_EQ(number(1), "");
}

TEST_F(SelectTest, AllListsKeepTheSameOrder) {
    save().agentState[5]->level(9);
    save().agentState[4]->level(7);
    world->Open("Menu_Agent_List");
    for (int i = 0; i < 4; ++i) player().Tap("Menu_Agent_List/Sort").Wait(1);
    EXPECT_EQ(OptionState::agentListBaseSortMode(), 4);
    EXPECT_EQ(world->TextOf("Menu_Agent_List/Icons/Rows/0/1/Caption"), "Lv.9") << "the highest level comes first, and is shown";
    player().Tap("Menu_Agent_List/Order").Wait(1);
    world->Open("Test_Selection");
    EXPECT_EQ(world->TextOf(icon(3) + "/Caption"), "Lv.9");
}
