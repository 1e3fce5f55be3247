/*
 * Plays the race's cutscenes on a small stage and checks that they give back what they borrow.
 * Surroundings() writes the state of look, time, sound, camera, lamps and cars into one text, so a
 * test takes it before, plays through Begin(), and compares it afterwards. The fixture's ended
 * callback counts the ends in a field that the tests reset themselves. The last test instead
 * records when the goal cutscene calls its three actions.
 */
#include "engine/assets/Resources.h"
#include "engine/picture/cameras/Camera.h"
#include "engine/picture/Pictures.h"
#include "engine/sound/SoundSource.h"
#include "engine/values/Random.h"
#include "game/car/body/AnimationCarController.h"
#include "game/car/body/CarManager.h"
#include "game/car/surfaces/RaceMesh.h"
#include "game/presentation/cutscenes/RaceGoalCutscene.h"
#include "game/presentation/cutscenes/RaceLoseCutscene.h"
#include "game/presentation/cutscenes/RaceStartCutscene.h"
#include "game/presentation/effects/ImageFilters.h"
#include "game/ui/base/MenuGUIBehaviour.h"
#include "tests/game/presentation/Play.h"

namespace {

/// Two cars in their lanes, a camera and a sound, as a race has them.
class RaceCutsceneTest : public CutsceneTest {
protected:
    // The animation controller sits on the lane and not on the car, so Surroundings() can tell by
    // the name "Lane" whether a car has its own controller back.
    RaceCutsceneTest() {
        for (auto* car : {&own, &rival}) {
            const auto lane = NewObject("Lane");
            lane->worldPosition({car == &own ? 0.58f : -0.58f, 0, 3});
            *car = NewObject("Car", lane)->Add<CarManager>();
            (*car)->object().scale(Vector3(1.2f));
            (*car)->AnimCarController = lane->Add<AnimationCarController>();
            (*car)->object().Add<CarDetail>()->isRace(true);
        }
        camera = NewObject("Camera", NewObject("Rig"))->Add<Camera>();
        camera->object().Add<KeepRedEffect>();
        engineSound = NewObject("Engine")->Add<SoundSource>();
        // With values like 0.6 and 1.3, a cutscene that put back 1 instead of what it found would
        // change the text of Surroundings().
        engineSound->volume = 0.6f;
        TheLook().fogDensity = 0.01f;
        TheLook().reflectionStrength = 1.3f;
    }

    /// The name and what the race would fill in.
    void Begin(const std::string& name) {
        // Any name other than the first two is taken for a lose cutscene. That one is loaded first
        // and played as an instance, so it outlives its end and the test must destroy it. The last
        // argument fills in the fields of the cutscene.
        if (name == "RaceStartCutscene")
            CutsceneManager::PlayCutscene<RaceStartCutscene>(name, {}, ended, [this](const Ref<RaceStartCutscene>& cutscene) {
                cutscene->playerCar = own;
                cutscene->rivalCar = rival;
                // The start cutscene skips itself when it calls this action, so it can be over
                // before the test skips it.
                cutscene->screenFixedAction = CutsceneManager::SkipCutscene;
                // Keeps the last reach that was asked for. Since it is part of Surroundings(), the
                // cutscene has to ask for infinity again before it is over.
                cutscene->wakeLamps = [this](float reach) { lampReach = reach; };
            });
        else if (name == "RaceGoalCutscene")
            CutsceneManager::PlayCutscene<RaceGoalCutscene>(name, {}, ended, [this](const Ref<RaceGoalCutscene>& cutscene) {
                cutscene->playerCar = own;
                cutscene->disableCamera = camera;
            });
        else
            CutsceneManager::PlayCutscene<RaceLoseCutscene>(CutsceneManager::LoadCutscene(name, true, false), {}, ended,
                                                            [this](const Ref<RaceLoseCutscene>& cutscene) {
                cutscene->targetCamera = camera;
                cutscene->imageEffects = {camera->Get<ImageEffect>()};
                cutscene->volumeControlVirtualAudioSources = {engineSound};
            });
    }
    /// All that a cutscene borrows.
    std::string Surroundings() const {
        // std::to_string writes six decimals, so two texts are equal only if each number agrees to
        // that precision.
        std::string text = std::to_string(TheLook().fogDensity) + " " + std::to_string(TheLook().reflectionStrength) +
                           (TheLook().reflection ? " mirrored" : "");
        text += " time " + std::to_string(Time().scale()) + " " + std::to_string(Time().fixedStep()) + " blocks " +
                std::to_string(MenuGUIBehaviour::raycastOffCount());
        text += " sound " + std::to_string(engineSound->volume) + " camera " + std::to_string(camera->isActive()) +
                (camera->target ? " elsewhere" : "") + " lamps " + std::to_string(lampReach);
        for (const auto& car : {own, rival}) {
            const SceneObject& object = car->object();
            // The path makes the car's place in the scene count as well as its position and scale.
            text += " " + object.path() + " " + std::to_string(object.worldPosition().x) + " " + std::to_string(object.scale().x) + " " +
                    std::to_string(car->AnimCarController->object().name == "Lane") + std::to_string(car->OnNight) +
                    (object.Get<CarDetail>()->isRace() ? " simple" : " fine");
        }
        return text;
    }

    Ref<CarManager> own, rival;
    Ref<Camera> camera;
    Ref<SoundSource> engineSound;
    // Prints as "inf" until a cutscene calls wakeLamps with something finite.
    float lampReach = std::numeric_limits<float>::infinity();
    int ends = 0;
    std::function<void()> ended = [this] { ++ends; };
};

} // namespace

TEST_F(RaceCutsceneTest, SkippedAtAnyMomentTheyLeaveAllAsItWas) {
    const std::string before = Surroundings();
    // The fixed seed gives the same moments in each run, so a failure can be repeated from its
    // trace.
    Random dice(7);
    for (const std::string name : {"RaceStartCutscene", "RaceGoalCutscene", "RaceLoseCutscene"})
        for (int i = 0; i < 20; ++i) {
            // The frame length goes round with i: 1/60, 1/30, 0.09, then 1/60 again. The loop
            // below runs at least as long as the moment: 1 s in frames of 0.09 takes 12 frames, or
            // 1.08 s.
            const float moment = dice.Range(0.f, 7.5f), frame = std::array{1 / 60.f, 1 / 30.f, 0.09f}[size_t(i) % 3];
            SCOPED_TRACE(name + " after " + std::to_string(moment) + " s, frames of " + std::to_string(frame));
            ends = 0;
            Begin(name);
            for (float t = 0; t < moment; t += frame) engine.Frame(frame);
            CutsceneManager::SkipCutscene();                  // the start cutscene may have come to its end by itself
            player.WaitFor([] { return !CutsceneManager::isRunning(); }, 3);
            if (name == "RaceLoseCutscene") Destroy(&Find<RaceLoseCutscene>()->object());      // an instance is its owner's
            // Time for anything still under way to show itself, such as a second call of ended or
            // a late change to a car.
            player.Wait(0.7);
            // Surroundings() goes through these references, so they must be there before it is
            // called. A failed ASSERT also ends the test, as later rounds would start from a
            // changed stage.
            ASSERT_TRUE(own && rival && camera);
            ASSERT_EQ(Surroundings(), before);
            ASSERT_EQ(ends, 1);
        }
}

TEST_F(RaceCutsceneTest, AnotherOneInItsPlaceGetsTheCarsToo) {
    const std::string before = Surroundings();
    Begin("RaceStartCutscene");
    player.Wait(2);
    // Shows that the first cutscene has really changed something; without this the comparison
    // below could hold for a cutscene that does nothing.
    EXPECT_NE(Surroundings(), before);
    Begin("RaceStartCutscene");
    // No frame has passed since the second Begin(), so the first cutscene must have been undone
    // within that call, before the second one takes the cars.
    EXPECT_EQ(Surroundings(), before);
}

TEST_F(RaceCutsceneTest, TheGoalTellsTheRaceWhenToShowItsResult) {
    std::vector<std::pair<float, std::string>> told;
    const auto tell = [&](const char* what) {
        // began is set when tell() is called, while the cutscene is being filled in, so the
        // seconds count from there and not from the start of the test.
        return [&, what, began = Time().realNow()] { told.emplace_back(float(Time().realNow() - began), what); };
    };
    CutsceneManager::PlayCutscene<RaceGoalCutscene>("RaceGoalCutscene", {}, {}, [&](const Ref<RaceGoalCutscene>& cutscene) {
        cutscene->startShowWinText = tell("text");
        cutscene->startShowResultWindow = tell("window");
        cutscene->screenFixedAction = tell("still");
    });
    player.Wait(8);
    ASSERT_EQ(told.size(), 3u);
    // In the order of the calls, in seconds. The name of the action serves only the failure
    // message.
    const float expected[] = {3.2f, 4.6f, 4.9f};
    for (size_t i = 0; i < 3; ++i) EXPECT_NEAR(told[i].first, expected[i], 0.15f) << told[i].second;
    EXPECT_TRUE(CutsceneManager::isRunning());                // it stays behind the result
}
