#include "game/gamedata/master/AgentMasters.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "tests/game/menus/home/HomeTest.h"
#include <climits>

namespace {

class SaleTest : public HomeTest {
protected:
    SaleTest() {
        save().agentState.Clear();
        for (int i = 0; i < 40; ++i) save().agentState.Add(std::make_shared<AgentState>(MasterDataManager::agents()[i]->id()));
        for (const auto& deck : save().agentDeckState) deck->currentAgentId = {save().agentState[0]->id(), "", ""};
        save().agentState[38]->isLock(true);
    }
};

} // namespace

TEST_F(SaleTest, AgentsLeaveForCash) {
    save().playerState.Cash(999'999'990);
    save().playerState.totalGettedCash(INT_MAX - 10);
    const std::vector leaving{save().agentState[39]->id(), save().agentState[37]->id()};      // the locked one has no icon
    world->Open("Menu_Agent_Sell");
    player().Tap(icon(0)).Tap(icon(1));
    const std::string total = world->TextOf("Total/Amount/Sum");
    EXPECT_NE(total, "0");
    player().Tap("Menu_Agent_Sell/Decide").Wait(1).Tap("Dialog_Basic/Button1").Wait(1);
    EXPECT_EQ(save().agentState.Length(), 40);
    EXPECT_EQ(world->TextOf("Total/Amount/Sum"), total) << "who says no keeps the selection";

    player().Tap("Menu_Agent_Sell/Decide").Wait(1).Tap("Dialog_Basic/Button2").Wait(1);
    EXPECT_EQ(save().agentState.Length(), 38);
    for (const std::string& id : leaving) EXPECT_FALSE(save().agentState.ContainsId(id));
    EXPECT_EQ(save().playerState.Cash(), 999'999'999);
    EXPECT_EQ(save().playerState.totalGettedCash(), INT_MAX);
    EXPECT_EQ(world->TextOf("Total/Amount/Sum"), "0");
    EXPECT_FALSE(isInteractable("Menu_Agent_Sell/Decide"));
    world->Open("Menu_MenuList");
    Kill();
    EXPECT_EQ(save().agentState.Length(), 38);
    EXPECT_EQ(save().playerState.Cash(), 999'999'999);
}

TEST_F(SaleTest, TheBookShowsWhomThePlayerHasMet) {
    save().pictureBookState.Clear();
    const Ref<AgentMaster> met = MasterDataManager::agents()[MasterDataManager::agents().Length() - 1];      // comes first
    save().pictureBookState.Add(std::make_shared<PictureBookState>(met->id(), true));
    world->Open("Menu_Agent_PictureBook");
    EXPECT_TRUE(player().Find(icon(0) + "/Badge/Flashing"));
    EXPECT_TRUE(player().Find(icon(1) + "/Unknown"));
    EXPECT_FALSE(isInteractable(icon(1)));
    player().Tap(icon(0));
    world->Arrive("Menu_Agent_Detail");
    EXPECT_EQ(world->TextOf("Facts/Growth/Levels/Level"), std::to_string(met->maxLevel())) << "all that he can become";
    player().Press(Key::Escape);
    world->Arrive("Menu_Agent_PictureBook");
    EXPECT_FALSE(player().Find(icon(0) + "/Badge/Flashing"));
}

TEST_F(SaleTest, OnlyWhoWasInViewIsNoLongerNew) {
    world->Open("Menu_Agent_List").Open("Menu_MenuList");
    EXPECT_FALSE(save().agentState[39]->isNew()) << "the newest one comes first";
    EXPECT_TRUE(save().agentState[0]->isNew());
    world->Open("Menu_Agent_List");
    player().Drag("Menu_Agent_List/Icons", {0, 900}).Wait(1);
    world->Open("Menu_MenuList");
    EXPECT_FALSE(save().agentState[0]->isNew());
}
