/*
 * Checks how the race's display announces skills: how many strips appear, where they stand, and
 * what happens to them when the display is hidden. The fixture loads the packaged race interface
 * and prepares its UI_Agent with one agent. Most tests hand results to the display themselves, one
 * goes through the skill manager, and the last builds a bare single line without the packaged
 * page.
 */
#include "engine/assets/Resources.h"
#include "engine/interface/canvas/Canvas.h"
#include "engine/interface/canvas/Image.h"
#include "game/gamedata/status/AgentStates.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/presentation/Classes.h"
#include "game/race/cars/AcceleratorManager.h"
#include "game/race/cars/PlayerCarManager.h"
#include "game/race/Classes.h"
#include "game/race/driver/LevelGameManager.h"
#include "game/race/skills/AgentSkillManager.h"
#include "game/race/skills/UI_Agent.h"
#include "tests/world/GameWorld.h"
#include <gtest/gtest.h>

namespace {

/// The race's display with one agent.
struct SkillStripTest : testing::Test {
    void SetUp() override { ASSERT_TRUE(world.Finish(agents->Initialize({agent}))); }

    // ShowSkillWindow works on the list it is given and leaves in it what it could not show, so
    // the size of the returned list is the number still waiting.
    std::vector<SkillUseResult> Show(const std::vector<std::string>& names) const {
        std::vector<SkillUseResult> skills;
        for (const std::string& name : names) skills.push_back({agent, name});
        agents->ShowSkillWindow(skills);
        return skills;                                        // those that wait
    }
    /// Of the strips that are seen.
    std::vector<float> Heights() const {
        std::vector<float> heights;
        // A strip counts as seen while its Canvas is enabled, so the number of heights is also the
        // number of visible strips.
        for (const auto& strip : agents->object().GetAllBelow<Canvas>())
            if (strip->enabled()) heights.push_back(strip->object().worldPosition().y);
        return heights;
    }

    // Members are built in this order: the world registers the classes before the interface is
    // instantiated, and the display is then looked up inside it.
    GameWorld world{{.addClasses = [] {
        AddPresentationClasses();                             // the display glows
        AddRaceClasses();
    }}};
    const Ref<SceneObject> ui = Instantiate(PackagedResources().Get<SceneObject>("race/RaceUI"));
    const Ref<UI_Agent> agents = ui->GetBelow<UI_Agent>();
    const std::shared_ptr<AgentState> agent = std::make_shared<AgentState>("AGE_00000002");
};

} // namespace

TEST_F(SkillStripTest, StripsThatACutsceneInterruptsComeAgainAndGo) {
    Show({"a", "b"});
    EXPECT_EQ(Heights().size(), 2u);
    const auto canvas = ui->Child("MainCanvas");
    canvas->SetActive(false);
    // While the canvas is hidden, c stays in the caller's list. That is why two strips, not three,
    // return below.
    EXPECT_EQ(Show({"c"}).size(), 1u) << "it waits as well";
    world.player.Wait(3);
    canvas->SetActive(true);
    EXPECT_EQ(Heights().size(), 2u);
    world.player.Wait(3);
    EXPECT_EQ(Heights().size(), 0u);
}

TEST_F(SkillStripTest, NoStripCoversAnother) {
    Show({"a"});
    world.player.Wait(1);
    Show({"b"});
    // a began a second earlier and goes first. b is then alone and keeps its place, so c has to
    // take another height.
    world.player.WaitFor([this] { return Heights().size() == 1; });
    Show({"c"});
    const auto heights = Heights();
    ASSERT_EQ(heights.size(), 2u);
    EXPECT_NE(heights[0], heights[1]);
}

TEST_F(SkillStripTest, WhatFindsNoRoomFollows) {
    GameWorld::current().currentStageData = "STG_B_00000001_01";
    // The manager and the car's parts have to exist, but they are disabled so that no race runs.
    NewObject("Race")->Add<LevelGameManager>()->enabled(false);
    const auto car = NewObject("Car");
    car->Add<AcceleratorManager>()->enabled(false);
    car->Add<PlayerCarManager>()->enabled(false);
    const auto skills = ui->GetBelow<AgentSkillManager>();
    // The field is reached by its name. It is empty during Initialize, because SetUp has prepared
    // the display already, and is put back before the skills start.
    auto& display = FindField(*skills, "UIAgent").as<Ref<UI_Agent>>();
    display = nullptr;                                        // it is ready
    ASSERT_TRUE(world.Finish(skills->Initialize(Agents(6, agent))));
    display = agents;

    skills->StartOnStraightSkills();
    const auto corners = Area::Of(*agents->object().Child("Window"))->WorldCorners();
    const auto expectInView = [&](size_t strips) {
        EXPECT_EQ(Heights().size(), strips);
        for (const float height : Heights()) EXPECT_TRUE(height > corners[0].y && height < corners[2].y) << height;
    };
    // Six agents start a skill at once. Four strips fit into the window, and the other two follow
    // when those have gone, again inside its borders.
    expectInView(4);
    world.player.Wait(2);
    expectInView(2);
}

TEST(SkillLineTest, TheSingleLineGoesOnAfterItsDisplayWasHidden) {
    GameWorld world{{.addClasses = AddRaceClasses}};
    const auto panel = NewObject("Line");
    const auto agents = NewObject("Agents")->Add<UI_Agent>();
    FindField(*agents, "skillAgentImage").as<Ref<Image>>() = NewObject("Face", NewObject("Way", panel))->Add<Image>();
    agents->AddSkillInfo(0);
    world.player.Wait(0.5);
    // Hiding the display breaks off the first line after half a second. The second must still
    // appear and, within 4 s, close the panel again.
    agents->object().SetActive(false);
    agents->object().SetActive(true);
    agents->AddSkillInfo(1);
    world.player.Wait(2);
    EXPECT_TRUE(panel->isActive()) << "the second one is shown";
    world.player.Wait(2);
    EXPECT_FALSE(panel->isActive());
}
