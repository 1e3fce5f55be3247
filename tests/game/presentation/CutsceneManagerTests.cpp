#include "engine/animation/AnimationClip.h"
#include "engine/assets/Resources.h"
#include "game/presentation/cutscenes/CutsceneOverrayController.h"
#include "tests/game/presentation/Play.h"

using Notes = std::vector<std::string>;

TEST_F(CutsceneTest, BeginsInTheDarkAndEndsByItselfWhenReady) {
    Play::script().setting.tapToNextButtonEnabled = false;
    Start();
    player.Wait(0.2);
    EXPECT_EQ(notes, Notes());                                // the shutter closes first
    player.Wait(0.2);
    EXPECT_EQ(notes, (Notes{"start", "initialize", "main"}));
    player.WaitFor([] { return !CutsceneManager::isRunning(); }, 3);
    EXPECT_EQ(notes, (Notes{"start", "initialize", "main", "end", "ended"}));
    player.Wait(1);
    EXPECT_FALSE(Find<CutsceneOverrayController>());
    EXPECT_FALSE(Find<Play>());
}

TEST_F(CutsceneTest, WaitsForATap) {
    Start();
    player.Wait(3);
    EXPECT_TRUE(CutsceneManager::isRunning());
    player.Tap("CutsceneOverrayCanvas/Next").WaitFor([] { return !CutsceneManager::isRunning(); }, 1);
    EXPECT_EQ(notes, (Notes{"start", "initialize", "main", "next", "end", "ended"}));
}

TEST_F(CutsceneTest, ASkipInTheDarkStillLetsItBeginAndEnd) {
    Play::script().isReady = false;
    CutsceneManager::SkipCutscene();                          // nothing runs
    Start();
    player.Wait(0.2);
    CutsceneManager::SkipCutscene();
    player.WaitFor([] { return !CutsceneManager::isRunning(); }, 2);
    EXPECT_EQ(notes, (Notes{"start", "initialize", "main", "end", "ended"}));
}

TEST_F(CutsceneTest, TheNextOneMayBeginWhileOrAsTheFirstEnds) {
    Play::script().setting.tapToNextButtonEnabled = false;
    Start();
    player.Wait(0.7);
    notes.clear();
    int ends = 0;
    CutsceneManager::PlayCutscene("Play", {}, [&] {           // takes the place of the running one
        if (++ends == 1) Start();
    });
    EXPECT_EQ(notes, (Notes{"end", "ended"}));
    player.WaitFor([&] { return notes.size() == 10 && !CutsceneManager::isRunning(); }, 6);
    EXPECT_EQ(ends, 1);
    EXPECT_EQ(notes, (Notes{"end", "ended", "initialize", "main", "end", "start", "initialize", "main", "end", "ended"}));
}

TEST_F(CutsceneTest, ANewSceneEndsItInSilence) {
    Play::script().isReady = false;
    Start();
    player.Wait(0.7);
    notes.clear();
    ChangeScene("Elsewhere");
    EXPECT_FALSE(CutsceneManager::isRunning());
    Play::script() = {.setting = {.tapToNextButtonEnabled = false}};
    Start();
    player.WaitFor([&] { return !CutsceneManager::isRunning(); }, 4);
    EXPECT_EQ(notes, (Notes{"start", "initialize", "main", "end", "ended"}));

    std::string failure;
    const ListenerToken token = Engine::Running().onLog.Add([&](const LogEntry& entry) { failure += entry.text; });
    ChangeScene("Elsewhere");                                 // before it is light again
    player.Wait(1);
    Engine::Running().onLog.Remove(token);
    EXPECT_EQ(failure, "");
}

/// In between, however short, one picture of some films would show a place, or street lamps, that belong to neither shot.
TEST_F(CutsceneTest, CamerasAndStreetLampsChangeAtOnceWithTheShot) {
    for (const std::string name : {"start-eye", "start-cars", "goal-eye", "delivery", "stranger"}) {
        int cuts = 0;
        for (const auto& track : PackagedResources().Get<AnimationClip>("cutscene/" + name)->tracks) {
            if (!track.object.ends_with("Eye") && !track.field.ends_with("_lampReach")) continue;
            const auto& keys = track.curve.keys;
            for (size_t i = 1; i < keys.size(); ++i) {
                const float pause = keys[i].time - keys[i - 1].time;
                EXPECT_TRUE(pause == 0 || pause > 0.01f) << name << " " << track.field << " at " << keys[i].time;
                cuts += pause == 0;
            }
        }
        EXPECT_GT(cuts, 0) << name;
    }
}
