#include "engine/animation/AnimationFiles.h"
#include "engine/animation/AnimationService.h"
#include "engine/animation/Animator.h"
#include "engine/animation/ClipPlayer.h"
#include "engine/animation/ValueTween.h"
#include "engine/core/FrameTask.h"
#include "engine/core/Log.h"
#include "engine/picture/drawers/MeshDrawer.h"
#include <gtest/gtest.h>
#include <map>

using namespace engine;

namespace {

/// Something to animate, which also writes down what it is called for.
class Panel : public Component, public AnimatorStateListener {
public:
    float alpha = 0.5f;
    int steps = 0;
    std::string notes;
    int applied = 0;
    bool playing = false;

    void fields(Fields& f) override {
        Component::fields(f);
        f("alpha", alpha)("steps", steps);
    }
    void operations(Operations& o) override {
        o("Note", [this](std::string text) { notes += text; })("SwitchOff", [this] { object().SetActive(false); });
        o("Play", [this](std::string clip) { Get<ClipPlayer>()->Play(clip); });
    }
    void OnAnimationApplied() override { ++applied; }
    void OnLateUpdate() override { playing = Get<Animator>() && Get<Animator>()->playing(); }
    void OnStateLeft(int layer) override { notes += "[left " + std::to_string(layer) + "]"; }
};

class Animations : public testing::Test {
protected:
    Animations() {
        engine.Add<TweenService>();
        engine.Add<AnimationService>();
        panel = NewObject("panel")->Add<Panel>();
        clips["shown"] = ReadClip({R"(<clip name="shown" length="0.5"> <curve field="Panel.alpha"> 0 0 1 1, 0.5 1 2 2 </curve>
            <event at="0.1" call="Note" with="a"/> <event at="0.45" call="Note" with="b"/> </clip>)",
                                   "shown"});
        clips["hiding"] =
            ReadClip({R"(<clip name="hiding" length="0.35"> <curve field="Panel.alpha"> 0 1, 0.35 0 </curve> </clip>)", "hiding"});
        clips["turning"] = ReadClip({R"(<clip name="turning" length="0.2" loop="true"> <curve field="rotation.y"> 0 0, 0.2 90 </curve>
            <event at="0.1" call="Note" with="t"/> </clip>)",
                                     "turning"});
    }
    Animator& Use(const std::string& machine) {
        const auto animator = panel->object().Add<Animator>();
        animator->machine =
            ReadMachine({"<machine name='test'>" + machine + "</machine>", "test"}, [&](const std::string& name) { return clips[name]; });
        return *animator;
    }
    void Frame(double seconds = 0.1) { engine.Frame(seconds); }

    Engine engine;
    Ref<Panel> panel;
    std::map<std::string, Ref<AnimationClip>> clips;
};

const char* const showing = R"(<bool name="Show"/> <trigger name="Skip"/> <layer>
    <state name="Gone"> <go to="Shown" when="Show"/> </state>
    <state name="Shown" clip="shown"> <go to="Hiding" when="!Show"/> <go to="Gone" when="Skip"/> </state>
    <state name="Hiding" clip="hiding"> <go to="Gone" finished="true"/> </state> </layer>)";

TEST_F(Animations, AValueSetNowIsPlayingInThisFramesLateUpdate) {
    Animator& animator = Use(showing);
    animator.SetBool("Show", true);
    EXPECT_FALSE(animator.playing());
    Frame();
    EXPECT_TRUE(panel->playing);
    EXPECT_EQ(panel->alpha, 0);                               // the first picture shows the new state
    for (int i = 0; i < 6; ++i) Frame();
    EXPECT_FALSE(panel->playing);
    EXPECT_EQ(panel->alpha, 1);
    EXPECT_EQ(panel->notes, "[left 0]ab");
}

static FrameTask ShowAndHide(Ref<Panel> panel) {
    co_await NextFrame();
    for (const bool show : {true, false}) {                   // set among the other tasks, then at the end of a frame
        panel->Get<Animator>()->SetBool("Show", show);
        co_await EndOfFrame();
        panel->notes += panel->playing ? "playing " : "still ";
    }
}

TEST_F(Animations, ATaskThatWaitsForTheEndOfTheFrameFindsItsAnimationPlaying) {
    Use(showing);
    Frame();
    EXPECT_FALSE(panel->playing);                             // a state without a clip
    panel->Start(ShowAndHide(panel));
    Frame(0.05);
    Frame(0.05);
    EXPECT_EQ(panel->notes, "[left 0]playing [left 0]playing ");
}

TEST_F(Animations, RealTimeGoesOnWhileTheGameStandsStill) {
    Time().scale(0);
    Animator& animator = Use(showing);
    animator.clock = AnimatorClock::Real;
    animator.SetBool("Show", true);
    for (int i = 0; i < 7; ++i) Frame();
    EXPECT_EQ(panel->alpha, 1);
}

TEST_F(Animations, AStateLeftAtItsEndLeavesExactlyItsEndValue) {
    for (const double frame : {1 / 30.0, 0.1}) {
        Animator& animator = Use(showing);
        animator.SetBool("Show", true);
        for (int i = 0; i < 20; ++i) Frame(frame);
        animator.SetBool("Show", false);
        for (int i = 0; i < 20; ++i) Frame(frame);
        EXPECT_EQ(animator.state(), NameId("Gone"));
        EXPECT_EQ(panel->alpha, 0);
        Destroy(&animator);
    }
}

TEST_F(Animations, ATriggerWaitsForItsUseAndServesOnce) {
    Animator& animator = Use(showing);
    animator.SetTrigger("Skip");
    for (int i = 0; i < 5; ++i) Frame();
    EXPECT_EQ(animator.state(), NameId("Gone"));
    animator.SetBool("Show", true);
    Frame();
    Frame();
    EXPECT_EQ(animator.state(), NameId("Gone"));              // used by the state just entered
    EXPECT_FALSE(animator.GetBool("Skip"));
}

TEST_F(Animations, LoopsAreOverAfterOnePassAndTellEachEventOfEachPass) {
    Animator& animator = Use(R"(<layer> <state name="Turning" clip="turning" speed="2"/> </layer>)");
    Frame();
    EXPECT_TRUE(animator.playing());
    for (int i = 0; i < 3; ++i) Frame(0.05);
    EXPECT_FALSE(animator.playing());
    EXPECT_NEAR(panel->object().angles().y, 45, 0.01);
    EXPECT_EQ(panel->notes, "tt");
}

TEST_F(Animations, AParameterMayLeadThroughAClip) {
    Animator& animator = Use(R"(<float name="Level" value="0.25"/> <layer> <state name="Shown" clip="shown" time="Level"/> </layer>)");
    for (const auto& [level, alpha] : std::map<float, float>{{-1.f, 0.f}, {0.25f, 0.4375f}, {0.5f, 1.f}, {3.f, 1.f}}) {
        animator.SetFloat("Level", level);
        Frame();
        EXPECT_NEAR(panel->alpha, alpha, 0.01f) << level;
    }
}

TEST_F(Animations, OnlyWhatChangesIsTold) {
    Use(showing).SetBool("Show", true);
    for (int i = 0; i < 8; ++i) Frame();
    const int before = panel->applied;
    Frame();
    EXPECT_EQ(panel->applied, before);
    panel->alpha = 0.25f;                                     // somebody scales it down: it is written afresh
    Frame();
    EXPECT_EQ(panel->alpha, 1);
    EXPECT_EQ(panel->applied, before + 1);
}

TEST_F(Animations, AnObjectSwitchedOffHearsNoMoreAndBeginsAnew) {
    clips["shown"]->events[0].call = "SwitchOff";
    Animator& animator = Use(showing);
    animator.SetBool("Show", true);
    Frame();
    Frame(0.1);
    EXPECT_EQ(panel->notes, "[left 0]");
    panel->object().SetActive(true);
    EXPECT_TRUE(animator.GetBool("Show"));
    EXPECT_FALSE(animator.playing());
    Frame();
    EXPECT_EQ(animator.state(), NameId("Shown"));
    EXPECT_EQ(panel->alpha, 0);                               // at its beginning
}

TEST_F(Animations, ClipsMaySwitchObjectsOnAndOff) {
    const auto child = NewObject("child", &panel->object());
    child->SetActive(false);
    child->Add<Animator>()->machine = NewAsset<AnimationMachine>();
    clips["waking"] = ReadClip({R"(<clip name="waking" length="0.3"> <curve object="child" field="active"> 0 1 </curve>
        <curve field="Panel.alpha"> 0 0, 0.3 1 </curve>
        <curve field="active"> 0 1, 0.2 1, 0.3 0 </curve> </clip>)",
                                "waking"});
    Use(R"(<layer> <state name="Waking" clip="waking"/> </layer> <layer> <state name="Gone"/> </layer>)");
    Frame();
    EXPECT_TRUE(child->isActive());
    EXPECT_EQ(panel->alpha, 0);                               // one step, though an older animator has joined meanwhile
    for (int i = 0; i < 4; ++i) Frame();
    EXPECT_FALSE(panel->object().isActive());
    panel->object().SetActive(true);
    Frame();
    EXPECT_EQ(panel->alpha, 0);
}

TEST_F(Animations, MistakesInFilesNameTheirLine) {
    const std::pair<const char*, const char*> cases[] = {
        {"<machine>\n<layer>\n<state name='A'>\n<go to='B' when='X'/></state></layer></machine>", "test:4: "},
        {"<machine>\n<bool name='X'/><layer><state name='A' clip='nothing'/></layer></machine>", "test:2: "},
        {"<machine>\n\n<layer><state name='A'><go to='A' when='Y'/></state></layer></machine>", "test:3: "},
    };
    for (const auto& [text, place] : cases) {
        try {
            ReadMachine({text, "test"}, [&](const std::string& name) { return clips[name]; });
            ADD_FAILURE() << text;
        } catch (const TextError& error) {
            EXPECT_EQ(std::string(error.what()).find(place), 0u) << error.what();
        }
    }
}

TEST_F(Animations, AClipPlayerPlaysByName) {
    const auto player = panel->object().Add<ClipPlayer>();
    player->clips = {nullptr, clips["shown"], clips["hiding"]};
    player->playOnStart = true;                               // a clip that could not be read
    Frame();
    EXPECT_FALSE(player->playing());
    player->Play("shown");
    Frame();
    player->Play("nothing");
    const float alpha = panel->alpha;
    player->Play("shown");                                    // goes on
    Frame();
    EXPECT_GT(panel->alpha, alpha);
    for (int i = 0; i < 5; ++i) Frame();
    EXPECT_FALSE(player->playing());
    EXPECT_EQ(panel->notes, "ab");
    player->PlayNow("hiding");
    for (int i = 0; i < 4; ++i) Frame();
    EXPECT_EQ(panel->alpha, 0);
}

TEST_F(Animations, AClipBegunByAnAnimatorsEventTellsAllOfItsOwn) {
    const auto player = panel->object().Add<ClipPlayer>();
    player->clips = {clips["hiding"], clips["shown"]};
    player->playOnStart = true;
    clips["beginning"] = ReadClip({R"(<clip length="0.3"> <event at="0.3" call="Play" with="shown"/> </clip>)", "beginning"});
    Use(R"(<layer> <state name="Beginning" clip="beginning"/> </layer>)");
    for (int i = 0; i < 10; ++i) Frame();
    EXPECT_EQ(panel->notes, "ab");
}

TEST_F(Animations, LoopsKeepTheirPaceForWeeks) {
    for (const std::string way : {"x", "y"})
        clips[way] = ReadClip({"<clip length='8' loop='true'> <curve field='position." + way + "'> 0 0 1 1, 8 8 1 1 </curve>" +
                                   "<event at='1' call='Note' with='" + way + "'/> </clip>",
                               way});
    Use("<layer> <state name='Drifting' clip='x'/> </layer>");
    const auto player = panel->object().Add<ClipPlayer>();
    player->clips = {clips["y"]};
    player->playOnStart = true;
    Time().scale(100);
    for (int i = 0; i < 120'000; ++i) Frame();
    Time().scale(1);
    Frame(0);
    panel->notes.clear();
    const Vector3 from = panel->object().position();
    for (int i = 0; i < 30 * 18; ++i) Frame(1 / 30.0);        // two passes and 2 s
    const Vector3 way = panel->object().position() - from;
    EXPECT_NEAR(std::fmod(way.x + 8, 8), 2, 0.1);
    EXPECT_NEAR(std::fmod(way.y + 8, 8), 2, 0.1);
    EXPECT_NEAR(double(panel->notes.size()), 5, 1);
}

TEST_F(Animations, ATrackToWhatIsNoNumberIsLeftOut) {
    const auto clip = ReadClip({R"(<clip length="1"> <curve field="position.w"> 0 1 </curve> <curve field="scale.q"> 0 1 </curve>
        <curve field="MeshDrawer.material._Color.q"> 0 1 </curve> <curve field="position.z"> 0 1 </curve> </clip>)",
                                "odd"});
    panel->object().Add<MeshDrawer>();
    MuteLog(true);
    const TrackBinding binding(clip, panel->object());
    MuteLog(false);
    EXPECT_EQ(binding.unbound(), (std::vector<size_t>{0, 1, 2}));
    std::vector<Ref<Object>> changed;
    binding.Write(0, changed);
    EXPECT_EQ(panel->object().position(), Vector3(0, 0, 1));
    EXPECT_EQ(panel->object().scale(), Vector3(1));
}

static FrameTask TweenFromTheNextFrameOn(Ref<Object> owner, std::vector<float>& seen) {
    co_await NextFrame();
    Tween<float>(owner, 0, 1, 1, [&seen](float value) { seen.push_back(value); }, {.easing = Easing::Linear});
}

TEST_F(Animations, ATweenBegunByATaskTakesOneStepAFrame) {
    std::vector<float> seen;
    panel->Start(TweenFromTheNextFrameOn(panel, seen));
    Frame();
    Frame();
    ASSERT_EQ(seen.size(), 2u);
    EXPECT_NEAR(seen[1], 2 * seen[0], 1e-4);
}

TEST_F(Animations, ATweenReportsAtOnceAndEndsWithItsOwner) {
    Frame();
    std::vector<float> seen;
    bool finished = false;
    const auto tween = Tween<float>(panel, 0, 10, 0.2f, [&](float value) { seen.push_back(value); },
                                    {.easing = Easing::Linear, .onFinished = [&] { finished = true; }});
    ASSERT_EQ(seen.size(), 1u);
    EXPECT_NEAR(seen[0], 5, 1e-4);
    EXPECT_TRUE(tween->playing());
    Frame();
    EXPECT_EQ(seen.back(), 10);
    EXPECT_TRUE(finished && !tween->playing());

    Tween<float>(panel, 0, 1, 1, [&](float value) { seen.push_back(value); });
    Destroy(&panel->object());
    const size_t before = seen.size();
    Frame();
    EXPECT_EQ(seen.size(), before);
}

} // namespace
