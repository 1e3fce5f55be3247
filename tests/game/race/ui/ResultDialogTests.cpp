#include "engine/interface/text/Label.h"
#include "game/race/Classes.h"
#include "game/race/ui/result/MenuGUI_ClearResult_Basic.h"
#include "game/race/ui/result/MenuGUI_ClearResult_RegularBattle.h"
#include "tests/world/GameWorld.h"
#include <gtest/gtest.h>

namespace {

class ResultDialogTest : public testing::Test {
protected:
    std::shared_ptr<DialogProgress> Open(bool isFailed) {
        return MenuGUI_ClearResult_Basic::LoadDialog([&](MenuGUI_ClearResult_Basic& dialog) {
            dialog.isFailed = isFailed;
            dialog.courseName = "峠";
            dialog.clearRecordTime = 67.458f;
            dialog.bestRecordTime = 60.88f;
            dialog.playerLevel = 3;
            dialog.gettedExp = 1000;
            dialog.gettedCache = 3200;
            dialog.SetIcons(std::vector<Ref<Sprite>>(9));
        });
    }
    std::string Text(const std::string& path) {
        const auto found = world.player.Find("ClearResult_Basic/" + path);
        return found ? found->Get<Label>()->text() : "";
    }

    GameWorld world{{.addClasses = AddRaceClasses}};
};

} // namespace

TEST_F(ResultDialogTest, UntouchedItComesToItsEnd) {
    for (const bool isFailed : {false, true}) {
        const auto progress = Open(isFailed);
        world.player.WaitFor([&] { return !world.player.Find("ClearResult_Basic/Skip"); }, 5, "the last phase").Wait(1);
        EXPECT_EQ(Text("Clock/Time"), "01'07'45");
        EXPECT_EQ(Text("Best/BestTime"), "01'00'88");
        EXPECT_EQ(bool(world.player.Find("ClearResult_Basic/Sheet/Rewards")), !isFailed);
        world.player.Tap("ClearResult_Basic/Close").WaitFor([&] { return !progress->keepWaiting(); });
    }
}

TEST_F(ResultDialogTest, EachTapEndsAPhase) {
    const auto progress = Open(false);
    world.Settle();
    int taps = 0;
    while (world.player.Find("ClearResult_Basic/Skip")) {
        world.player.TapAt({270, 800}).Frames(1);
        ASSERT_LE(++taps, 7);
    }
    EXPECT_EQ(Text("Clock/Time"), "01'07'45");
    EXPECT_EQ(Text("Level/Exp"), "+1,000");
    EXPECT_EQ(Text("Level/Cash"), "+3,200");
    world.player.Tap("ClearResult_Basic/Close").WaitFor([&] { return !progress->keepWaiting(); });
}

TEST_F(ResultDialogTest, ABattleShowsTheWinnerAbove) {
    for (const bool isWin : {true, false}) {
        const auto progress = MenuGUI_ClearResult_RegularBattle::LoadDialog([&](MenuGUI_ClearResult_RegularBattle& dialog) {
            dialog.isPlayerWin = isWin;
            dialog.winningStrikeCount = isWin;
            dialog.afterBattlePoint = 120;
        });
        world.player.WaitFor([&] { return !world.player.Find("ClearResult_RegularBattle/Skip"); }, 5, "the last phase");
        const auto height = [&](const char* who) {
            return world.player.Find("ClearResult_RegularBattle/Sheet/Crews/" + std::string(who))->worldPosition().y;
        };
        EXPECT_EQ(height("Player") > height("Enemy"), isWin);
        EXPECT_EQ(bool(world.player.Find("ClearResult_RegularBattle/Streak/Badge")), isWin);
        world.player.Tap("ClearResult_RegularBattle/Close").WaitFor([&] { return !progress->keepWaiting(); });
    }
}
