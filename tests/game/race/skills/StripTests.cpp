#include "engine/assets/Resources.h"
#include "engine/interface/canvas/Canvas.h"
#include "engine/interface/canvas/Image.h"
#include "game/gamedata/status/AgentStates.h"
#include "game/presentation/Classes.h"
#include "game/race/Classes.h"
#include "game/race/skills/UI_Agent.h"
#include "tests/world/GameWorld.h"
#include <gtest/gtest.h>

TEST(SkillStripTest, StripsThatACutsceneInterruptsComeAgainAndGo) {
    GameWorld world{{.addClasses = [] {
        AddPresentationClasses();                             // the display glows
        AddRaceClasses();
    }}};
    const auto ui = Instantiate(PackagedResources().Get<SceneObject>("race/RaceUI"));
    const auto agents = ui->GetBelow<UI_Agent>();
    const Agents deck{std::make_shared<AgentState>("AGE_00000002")};
    ASSERT_TRUE(world.Finish(agents->Initialize(deck)));
    const auto shown = [&] {
        return std::ranges::count_if(agents->object().GetAllBelow<Canvas>(), [](const auto& strip) { return strip->enabled(); });
    };

    std::vector<SkillUseResult> skills{{deck[0], "a"}, {deck[0], "b"}};
    agents->ShowSkillWindow(skills);
    EXPECT_EQ(shown(), 2);
    const auto canvas = ui->Child("MainCanvas");
    canvas->SetActive(false);
    skills = {{deck[0], "c"}};
    agents->ShowSkillWindow(skills);
    EXPECT_EQ(skills.size(), 1u) << "it waits as well";
    world.player.Wait(3);
    canvas->SetActive(true);
    EXPECT_EQ(shown(), 2);
    world.player.Wait(3);
    EXPECT_EQ(shown(), 0);
}

TEST(SkillStripTest, TheSingleLineGoesOnAfterItsDisplayWasHidden) {
    GameWorld world{{.addClasses = AddRaceClasses}};
    const auto panel = NewObject("Line");
    const auto agents = NewObject("Agents")->Add<UI_Agent>();
    FindField(*agents, "skillAgentImage").as<Ref<Image>>() = NewObject("Face", NewObject("Way", panel))->Add<Image>();
    agents->AddSkillInfo(0);
    world.player.Wait(0.5);
    agents->object().SetActive(false);
    agents->object().SetActive(true);
    agents->AddSkillInfo(1);
    world.player.Wait(2);
    EXPECT_TRUE(panel->isActive()) << "the second one is shown";
    world.player.Wait(2);
    EXPECT_FALSE(panel->isActive());
}
