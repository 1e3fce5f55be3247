#include "game/gamedata/master/AgentMasters.h"
#include "game/gamedata/master/CarMasters.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "tests/game/menus/home/HomeTest.h"
#include <ctime>

namespace {

/// With five hundred agents and parts; the content has fewer, so many are there more than once.
class FullListTest : public HomeTest {
protected:
    FullListTest() {
        Fill(save().agentState, MasterDataManager::agents());
        Fill(save().performanceState, MasterDataManager::performances());
        current().currentSelectingSynthesizeTarget = save().performanceState[0]->id();
    }
    template <class State, class Store> static void Fill(ListStateBase<State>& owned, const Store& rows) {
        owned.Clear();
        for (int i = 0; i < 500; ++i) owned.Insert(i, std::make_shared<State>(rows[i % rows.Length()]->id()));
    }

    /// What the longest frame of the next second takes of the processor, in milliseconds.
    double LongestFrame() {
        const auto now = [] {
            timespec time{};
            clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
            return double(time.tv_sec) * 1e3 + double(time.tv_nsec) / 1e6;
        };
        double longest = 0;
        for (int i = 0; i < 30; ++i) {
            const double began = now();
            player().Frames(1);
            longest = std::max(longest, now() - began);
        }
        return longest;
    }
};

} // namespace

TEST_F(FullListTest, NothingHoldsThePlayerUp) {
    constexpr double limit = 100;                             // of the slowest machine; a quick one needs 5
    for (const std::string key : {"Menu_Agent_Sell", "Menu_Performance_Synthetic_MaterialSelect"}) {
        root().LoadScreenContent(key);
        EXPECT_LT(LongestFrame(), limit) << key << " opens";
        world->Arrive(key);
        player().Drag(key + "/Icons", {0, -300});
        EXPECT_LT(LongestFrame(), limit) << key << " scrolls";
        player().Tap(key + "/Order");
        EXPECT_LT(LongestFrame(), limit) << key << " is sorted";
        Input().Press(0, {270, 500});
        player().Frames(1);
        Input().Release(0, {270, 500});
        EXPECT_LT(LongestFrame(), limit) << key << ": one more is chosen";
        EXPECT_TRUE(isInteractable(key + "/Decide"));
    }
}
