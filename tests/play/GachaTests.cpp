#include "engine/animation/Animator.h"
#include "engine/interface/canvas/Canvas.h"
#include "engine/picture/cameras/SceneLook.h"
#include "engine/values/Random.h"
#include "game/Classes.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/net/ServerSettings.h"
#include "game/presentation/cutscenes/AgentGachaCutscene.h"
#include "game/presentation/cutscenes/CutsceneManager.h"
#include "game/presentation/cutscenes/PartsGachaCutscenes.h"
#include "game/presentation/cutscenes/PhoneCutscene.h"
#include "game/ui/screens/MenuGUIContentBase.h"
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
        const auto shutter = player.Find("CutsceneOverrayCanvas")->Get<Animator>();
        for (; MenuGUIContentBase::current()->object().name == "Menu_Gacha"; player.Frames(1))
            ASSERT_TRUE(shutter && shutter->GetBool("BlackFill")) << "the film opens on a screen that leaves";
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

/// Some watch all that comes, others press whatever can be pressed.
TEST(GachaPlayTest, ItsFilmEndsOnceHoweverThePlayerHurries) {
    GameWorld world({.addClasses = AddAllClasses});
    Pilot& player = world.player;
    player.Wait(1);                                           // until the game's own objects are there
    const size_t canvases = FindAll<Canvas>().size();
    const float air = TheLook().fogDensity = 0.02f;
    Random dice(3);
    for (int i = 0; i < 24; ++i) {
        const float haste = std::array{0.01f, 0.05f, 0.5f, 1.f}[size_t(i) % 4];
        const bool skips = i % 3 == 0, isOfAgents = i % 8 == 7;
        SCOPED_TRACE(std::to_string(i) + ": haste " + std::to_string(haste));
        int ends = 0;
        const auto end = [&ends] { ++ends; };
        if (isOfAgents)
            CutsceneManager::PlayCutscene<AgentGachaCutscene>("AgentCutscene", {}, end, [](const Ref<AgentGachaCutscene>& film) {
                film->itemStateList = {{.agentName = "A", .agentRarity = 5}, {.agentName = "B", .agentRarity = 2}};
            });
        else
            CutsceneManager::PlayCutscene<PerformanceGachaCutscene>("PartsCutscene", {}, end,
                                                                    [&](const Ref<PerformanceGachaCutscene>& film) {
                for (int n = 0; n <= i % 3; ++n) film->itemStateList.push_back({MasterDataManager::performances()[n]});
            });
        for (int frame = 0; ends == 0 && frame < 300 * 30; ++frame) {
            player.Frames(1);
            if (dice.Value() > haste) continue;
            for (const char* button : {"Phone/Push", "Poster/Next", "CutsceneOverrayCanvas/Next", "CutsceneOverrayCanvas/Skip"}) {
                if (!player.CanTap(button) || (!skips && std::string_view(button).ends_with("Skip"))) continue;
                player.Tap(button);
                break;
            }
        }
        player.Wait(1.5);
        ASSERT_EQ(ends, 1);
        ASSERT_FALSE(CutsceneManager::isRunning());
        ASSERT_EQ(FindAll<Canvas>().size(), canvases);
        ASSERT_EQ(TheLook().fogDensity, air);
    }
}

/// Whoever presses next just as the first thing's clip ends still sees the second one come.
TEST(GachaPlayTest, PressingNextShortensOneArrivalOnly) {
    GameWorld world({.addClasses = AddAllClasses});
    Pilot& player = world.player;
    player.Wait(1);
    int whole = 1000;                                         // frames of an arrival
    for (int before = 0; before < 5; ++before) {
        Ref<Animator> film;
        bool isOver = false;
        CutsceneManager::PlayCutscene<PerformanceGachaCutscene>("PartsCutscene", {}, [&] { isOver = true; },
                                                                [&](const Ref<PerformanceGachaCutscene>& loaded) {
            for (int n = 0; n < 2; ++n) loaded->itemStateList.push_back({MasterDataManager::performances()[n]});
            film = loaded->Get<Animator>();
        });
        const auto isComing = [&] { return film->state() == NameId("Coming"); };
        const auto framesOfArrival = [&](int pressedAfter) {
            player.WaitFor(isComing);
            int frames = 0;
            for (; isComing(); player.Frames(1))
                if (++frames == pressedAfter) player.Tap("Poster/Next");
            return frames;
        };
        player.WaitFor<PhoneCutscene>().Wait(2).Tap("Phone/Push");
        const int first = framesOfArrival(whole - before);
        if (before == 0) whole = first;
        player.Wait(4).Tap("Poster/Next");
        EXPECT_NEAR(framesOfArrival(0), whole, 1) << before;
        CutsceneManager::SkipCutscene();
        player.WaitFor([&] { return isOver; }).Wait(1);
    }
}
