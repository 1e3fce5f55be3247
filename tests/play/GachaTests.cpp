#include "game/Classes.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/net/ServerSettings.h"
#include "game/presentation/cutscenes/PhoneCutscene.h"
#include "tests/world/MenuWorld.h"
#include <gtest/gtest.h>

/// From home to the lottery and back, with all that it shows in between: once watched to its end, once skipped.
TEST(GachaPlayTest, OneDrawAndTenDraws) {
    std::unique_ptr<TemporaryFolder> device;
    std::vector<std::string> won;
    {
        MenuWorld world({.addClasses = AddAllClasses});
        world.engine.Add<GameServers>();
        Pilot& player = world.player;
        CurrentDatas& current = *MainManagements::GetCurrentDatas();
        current.isShowedInfomations = true;
        GameWorld::save().playerState.freeBillingCurrency(3100);
        GameWorld::save().playerState.totalWinCount(1);       // nobody offers the tutorial
        const auto draw = [&](const char* button) {
            player.Tap("Menu_Gacha/" + std::string(button)).Tap("Dialog_Basic/Button2").WaitFor<PhoneCutscene>(30);
            for (const auto& [agent, wasKnown] : current.gachaOperatorsStatusList) won.push_back(agent->id());
        };
        world.OpenMenu().Arrive("Menu_Home");
        player.Tap("Tabs/Gacha");
        world.Arrive("Menu_Gacha");

        draw("One");
        player.Press(Key::Escape);                            // nothing leads out of it but its own buttons
        player.Wait(2).Tap("Phone/Push").WaitFor([&] {
            return player.Find("CutsceneOverrayCanvas/Next") && player.CanTap("CutsceneOverrayCanvas/Next");
        }, 30);
        player.Tap("CutsceneOverrayCanvas/Next");
        world.Arrive("Menu_Gacha_Result_Agent");
        EXPECT_TRUE(player.Find("Results/0"));
        EXPECT_FALSE(player.Find("Results/1"));
        player.Tap("BackPlace/Back");
        world.Arrive("Menu_Gacha");

        draw("Ten");
        player.Tap("CutsceneOverrayCanvas/Skip");
        world.Arrive("Menu_Gacha_Result_Agent");
        EXPECT_TRUE(player.Find("Results/9"));
        player.Press(Key::Escape);
        world.Arrive("Menu_Gacha");
        player.Press(Key::Escape);
        world.Arrive("Menu_Home");
        device = GameWorld::DeviceAfterKill();
    }
    const GameWorld world({.device = device->path});
    EXPECT_EQ(GameWorld::save().playerState.totalBillingCurrency(), 100);
    ASSERT_EQ(won.size(), 11u);
    for (const std::string& id : won) EXPECT_TRUE(GameWorld::save().agentState.ContainsId(id)) << id;
}
