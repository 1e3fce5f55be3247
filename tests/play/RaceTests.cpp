/*
 * Plays races on one stage through RacePlay and checks what they leave in the scene and in the
 * save. Each test starts its own GameRun, reaches the menu, enters a race and skips the cutscene,
 * in this order, since each step needs the screen that the one before has reached. From then on
 * callbacks given to DriveToGoal and Until move the thumb or step in, while the expectations read
 * the race's objects directly.
 */
#include "engine/animation/Animator.h"
#include "engine/core/Scenes.h"
#include "engine/device/Device.h"
#include "engine/device/Display.h"
#include "engine/files/PreferenceStore.h"
#include "engine/interface/canvas/CanvasGroup.h"
#include "engine/interface/text/Label.h"
#include "engine/picture/cameras/Camera.h"
#include "engine/picture/cameras/ReflectionProbe.h"
#include "engine/picture/drawers/ParticleDrawer.h"
#include "engine/picture/drawers/RibbonDrawer.h"
#include "engine/sound/SoundSource.h"
#include "engine/values/Numbers.h"
#include "game/car/body/BodyManager.h"
#include "game/car/body/CarEffectControllerInRace.h"
#include "game/car/body/CarManager.h"
#include "game/gamedata/status/OptionState.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/presentation/cameras/NaturalCamera.h"
#include "game/presentation/effects/CoolMotionBlurController.h"
#include "game/race/cars/AcceleratorManager.h"
#include "game/race/cars/EngineController.h"
#include "game/race/cars/PlayerCarManager.h"
#include "game/race/cars/RivalCarManager.h"
#include "game/race/course/PlayerRoute.h"
#include "game/race/driver/LevelGameManager.h"
#include "game/race/driver/Load_Stage.h"
#include "game/ui/widgets/images/RenderTextureImage.h"
#include "game/words/RaceWords.h"
#include "tests/play/GameRun.h"
#include "tests/play/RacePlay.h"
#include <gtest/gtest.h>

static constexpr const char* stage = "STG_B_00000001_01";
static ServerSaveData& Save() { return *StatusDataBase::current(); }

TEST(RacePlayTest, AWonRaceWithPausesAtTheWorstMoments) {
    GameRun game(GameRun::DeviceWithContent());
    game.ReachMenu();
    const int cash = Save().playerState.Cash();
    RacePlay play(game.player);
    play.Enter(stage).SkipCutscene();

    // std::exchange sets done at the first true condition, so the same situation pauses only once.
    // While isNow is false, && stops before the exchange and the pause stays unspent.
    const auto pauseOnce = [&play, done = false](bool isNow) mutable {
        if (isNow && !std::exchange(done, true)) play.Pause();
    };
    // Three copies, each with a done of its own; a shared one would spend the only pause in the
    // countdown.
    auto inCountDown = pauseOnce, inCurve = pauseOnce, atGoal = pauseOnce;
    play.DriveToGoal([&] {
        inCountDown(RacePlay::race().isStopped);
        inCurve(RacePlay::car().intoCurve);
        atGoal(RacePlay::car().raceProgress > 0.992f);
    });
    // Kept unrounded, because the stored best time is compared with it for exact equality below.
    const float time = RacePlay::race().raceTime();
    EXPECT_LT(time, RacePlay::race().raceFinishTime());
    game.engine.Pause(true);                                  // a call comes while the result is shown
    game.player.Frames(5);
    game.engine.Pause(false);
    EXPECT_GT(Time().scale(), 0);
    EXPECT_EQ(Save().playerState.totalWinCount(), 1);
    game.player.Wait(4);
    const SceneObject& place = *RacePlay::car().carSetting()->object().parent()->parent();        // in the film
    // The look-up takes a length along the route. The node's own z is added to the race length, so
    // the height is that of the road beyond the goal, where the node now is.
    const float road = PlayerRoute::instance()->GetLookAheadPoint(RacePlay::race().racelength + place.position().z).y;
    EXPECT_NEAR(place.worldPosition().y, road, 0.002f) << "it goes on climbing behind the goal";
    play.LeaveResult();
    EXPECT_EQ(Save().stageState[stage]->GetBestTime(Difficulty::Easy), time);
    EXPECT_GT(Save().playerState.Cash(), cash);
    // While the result was shown, more than 0 was enough; once it is left, time has to run at full
    // speed again.
    EXPECT_EQ(Time().scale(), 1);
}

TEST(RacePlayTest, ALostRaceCanBeTriedAgain) {
    GameRun game(GameRun::DeviceWithContent());
    game.ReachMenu();
    RacePlay play(game.player);
    play.Enter(stage).SkipCutscene();
    // The thumb is down below 90 km/h and up from there on, so the car hovers about that speed and
    // loses. It also means that the thumb is down through the whole countdown, which the next
    // check relies on.
    play.Until([] { return RacePlay::race().IsFinised(); }, [&] { play.thumb(RacePlay::car().GetCarSpeedKMH() < 90); }, "a goal");
    EXPECT_FALSE(RacePlay::car().Get<Animator>()->GetBool("OnPressAccell")) << "the pedal was down at GO; the car must not rev on";
    play.thumb(false);
    EXPECT_EQ(Save().playerState.totalLoseCount(), 1);
    // Looks into the stored text, not the save in memory, and does so before the result is left.
    // The comma after the 1 keeps a count such as 10 from matching.
    EXPECT_NE(Preferences().GetText(StatusDataBase::saveDataKey).find(R"("m_TotalLoseCount":1,)"), std::string::npos)
        << "whoever ends the game here has lost, too";
    play.LeaveResult();
    EXPECT_FALSE(Save().stageState[stage]->isCleared());

    game.engine.Pause(true);                                  // a call comes while the race is loaded
    play.Enter(stage).SkipCutscene();
    game.player.Wait(6);
    EXPECT_EQ(Time().scale(), 0) << "the race waits";
    game.engine.Pause(false);
    // Nobody has tapped the pause button: the menu must have come up by itself, because the engine
    // was paused while the race was loading.
    game.player.Tap("Race_Pause_Menu/Return").WaitFor([] { return Time().scale() > 0; });
    play.Pause();
    game.player.Press(Key::Escape).Wait(1);
    EXPECT_EQ(Time().scale(), 0) << "the back key pauses";
    game.player.Press(Key::Escape).WaitFor([] { return Time().scale() > 0; });
    play.Until([] { return !RacePlay::car().accelManager()->isCountDown(); }, [] {}, "GO");
    RacePlay::car().Heat(1000);                               // the alarm ticks
    game.player.Tap("MainCanvas/Pause").Wait(2);
    // Looks at 20 frames in a row, since a sound may start again after the first. A source passes
    // if it does not play, has loudness 0 or belongs to the music's group.
    for (int frame = 0; frame < 20; ++frame, game.player.Frames(1))
        for (const auto& source : FindAll<SoundSource>())
            EXPECT_TRUE(!source->playing() || source->loudness() == 0 || source->group == "Master/BGM") << source->object().name;
    game.player.Tap("Race_Pause_Menu/Surrender").WaitFor([] { return !LevelGameManager::instance(); }, 60, "the menu");
    game.Settle();
    // One loss comes from the race that was driven to the goal, the other from the surrender,
    // which counts although no goal was reached.
    EXPECT_EQ(Save().playerState.totalLoseCount(), 2);
    EXPECT_EQ(Save().playerState.totalWinCount(), 0);
}

TEST(RacePlayTest, ALostNetworkIsToldAfterTheRace) {
    GameRun game(GameRun::DeviceWithContent());
    game.ReachMenu();
    RacePlay play(game.player);
    play.Enter(stage).SkipCutscene();
    // The network goes only when the race is already on. The message must be held back while the
    // car drives and appear after the surrender, where it is answered.
    ThisDevice().PretendReachability(Reachability::None);
    game.player.Wait(1);
    EXPECT_EQ(game.message(), "") << "the car would not wait for an answer";
    game.player.Tap("MainCanvas/Pause").Wait(1).Tap("Race_Pause_Menu/Surrender");
    game.Answer("通信できませんでした");
    EXPECT_EQ(Scenes().active().name, "Menu");
}

TEST(RacePlayTest, TheCarShowsWhatThePlayerDoes) {
    GameRun game(GameRun::DeviceWithContent());
    game.ReachMenu();
    RacePlay play(game.player);
    play.Enter(stage).SkipCutscene();
    const CarManager& model = *RacePlay::car().carSetting();
    // Measured from the car's own origin, so the height of the road drops out and the result can
    // be compared with the local height of the camera's node.
    const float roof = model.BodyManager->RoofscoupParent()->worldPosition().y - model.object().worldPosition().y;
    EXPECT_NEAR(Find<NaturalCamera>()->object().Child("Roof")->position().y, roof, 0.05f) << "the camera looks over the car";

    const AcceleratorManager& pedal = *RacePlay::car().accelManager();
    const auto spit = EngineController::instance()->object().Child("PlayerSpit")->Get<SoundSource>();
    bool hasSpat = false;
    play.Until([&] { return !pedal.isCountDown(); }, [&] {
        // Keeps the revs swinging about the middle of the sweet spot: with bounds of 4000 and 6000
        // the thumb is down below 5000 and up from there on.
        play.thumb(pedal.engineRPM() < float(pedal.sweetSpotLow + pedal.sweetSpotHigh) / 2);
        // Gathered over the whole countdown, because the short sound may be over when GO comes.
        hasSpat |= spit->playing();
    }, "GO");
    EXPECT_TRUE(hasSpat) << "high revs that are let go";
    game.player.Wait(0.3);
    const CarEffectController& effects = *RacePlay::car().Get<CarEffectController>();
    EXPECT_TRUE(effects.isBoosting());
    EXPECT_TRUE(RacePlay::car().object().Child("Container/DriftPivot/Pivot/Effects/Boost")->Get<SoundSource>()->playing());
    EXPECT_TRUE(effects.isDrifting()) << "the tyres of a rocket smoke";
    const auto trails = FindAll<TrailDrawer>();               // of tyres and tail lamps
    // With no trails the loop below would pass without having checked one.
    EXPECT_FALSE(trails.empty());
    for (const auto& trail : trails) EXPECT_GT(trail->colours.At(0).a, trail->colours.At(1).a) << "the camera sees only what is new";

    play.Until([] { return RacePlay::car().GetCarSpeedKMH() > 110; }, [&] { play.thumb(true); }, "speed");
    // Counts anew at each call, over the car's drawers named Burst. The count must be 0 while the
    // thumb is down, so that what comes afterwards is owed to lifting it.
    const auto bursts = [] {
        size_t particles = 0;
        for (const auto& drawer : RacePlay::car().object().GetAllBelow<ParticleDrawer>())
            if (drawer->object().name == "Burst") particles += drawer->count();
        return particles;
    };
    EXPECT_EQ(bursts(), 0u);
    play.thumb(false);
    game.player.Frames(3);
    EXPECT_GT(bursts(), 0u) << "the exhaust answers a thumb that lifts";
    const Vector3 eye = Find<ReflectionProbe>()->object().worldPosition(), place = RacePlay::car().object().worldPosition();
    // The car has left the start far behind by now, so a probe that stayed there would be much
    // more than 3 away.
    EXPECT_LT(glm::distance(eye, place), 3) << "the car mirrors what it drives past, not the start";

    const auto blur = Find<CoolMotionBlurController>();
    const auto isInBend = [] { return RacePlay::car().Get<Animator>()->GetBool("OnDrifting"); };
    const auto rival = RivalCarManager::instance();
    float blurBefore = 0;
    // The rival is put 1 ahead at each call, so that it is close by when the bend comes and the
    // check of the nose means something. blurBefore keeps the last value seen on the way there.
    play.Until(isInBend, [&] {
        play.thumb(true);
        rival->lengthPassed = RacePlay::car().lengthPassed + 1;
        blurBefore = blur->value();
    }, "a bend");
    game.player.Wait(0.3);
    EXPECT_TRUE(effects.isDrifting());
    EXPECT_TRUE(RacePlay::car().carSetting()->OnBrakeLight) << "before a bend one brakes";
    EXPECT_GT(std::abs(RacePlay::car().Get<Animator>()->GetFloat("CarSteer")), 0.5f) << "the nose points beside the road";
    const auto lane = RacePlay::car().object().Child("Container");
    for (const float end : {-1.f, 1.f}) {
        // Takes the right side's front and rear corners from the turned pivot into the lane's
        // frame and adds the lane's own x. With the lane at 0.9 and the pivot unturned at its
        // origin, that is 0.9 + 0.42 = 1.32, just within 1.42.
        const Vector3 corner = lane->Child("DriftPivot")->ToWorld({0.42f, 0, end});
        EXPECT_LT(lane->position().x + lane->ToLocal(corner).x, 1.42f) << "there stands the rail";
    }
    // The front corner of the other side, seen from the rival's pivot: its x has to stay beyond
    // 0.4, or the cars would overlap.
    const Vector3 nose = lane->Child("DriftPivot")->ToWorld({-0.42f, 0, 1});
    EXPECT_GT(rival->object().Child("Container/DriftPivot")->ToLocal(nose).x, 0.4f) << "there drives the rival";
    // The shortest way from 0 gives the angle a sign: 350 degrees become -10. The sign tells to
    // which side the car slides.
    const auto slide = [&] { return DeltaAngle(0, lane->Child("DriftPivot")->angles().y); };
    const bool toTheRight = slide() > 0;
    // Starts a drift to the side opposite to the present one, whichever that is. A second later
    // the sign of the slide must have changed.
    RacePlay::car().StartDrift(toTheRight ? CinematicTurnMode::Left : CinematicTurnMode::Right);
    game.player.Wait(1);
    EXPECT_EQ(slide() < 0, toTheRight) << "a bend right behind this one turns the other way";
    // Without this, the 0 in the next check could also mean that there was no blur at all.
    EXPECT_GT(blurBefore, 0);
    EXPECT_EQ(blur->value(), 0) << "the car lies across the picture";
    RacePlay::car().carEffectController()->SetOverHeat(true);
    game.player.Frames(2);
    // A dot product of 0.95 belongs to about 18 degrees. Two frames after the overheating the car
    // must still be turned by more than that.
    EXPECT_LT(glm::dot(lane->Child("DriftPivot")->forward(), lane->forward()), 0.95f) << "it rolls straight, it does not jump";
    game.player.Wait(0.3);
    // The bend goes on for the animator, while the effects have already given up the drift: the
    // two states are separate.
    EXPECT_TRUE(isInBend());
    EXPECT_FALSE(effects.isDrifting());

    RacePlay::car().EndDrift();
    game.player.Wait(1);
    // One frame of drifting, then the overheating. The angle has to stay below 10 degrees, so
    // breaking off a drift that has just begun must not first swing the car out.
    RacePlay::car().carEffectController()->OnDrifting(true, 1);
    game.player.Frames(1);
    RacePlay::car().carEffectController()->SetOverHeat(true);
    game.player.Frames(1);
    EXPECT_LT(std::abs(slide()), 10) << "it had hardly turned in";
}

TEST(RacePlayTest, WhoeverDoesNothingIsToldWhatToDo) {
    GameRun game(GameRun::DeviceWithContent());
    game.ReachMenu();
    RacePlay play(game.player);
    play.Enter(stage).SkipCutscene();
    const auto hint = [&]() -> std::string {
        const auto plate = game.player.Find("MainCanvas/Hint");
        // A plate with alpha 0 counts as no hint, since its label may still hold an old text.
        return plate->Get<CanvasGroup>()->alpha > 0 ? plate->GetBelow<Label>()->text() : "";
    };
    const auto& words = RaceWord.Race_Normal;
    EXPECT_EQ(hint(), "");
    game.player.Wait(2);
    EXPECT_EQ(hint(), words.hintStart.text());
    play.Until([] { return RacePlay::race().raceTime() > 2; }, [] {}, "GO");
    EXPECT_EQ(hint(), words.hintThrottle.text());
    play.thumb(true);
    game.player.Wait(0.5);
    EXPECT_EQ(hint(), "");
    // The callback is empty, so the thumb stays down from above and the car drives on into the
    // bend without a swipe.
    play.Until([] { return RacePlay::car().intoCurve; }, [] {}, "a bend");
    game.player.Wait(2);
    EXPECT_EQ(hint(), words.hintSwipe.text());
}

TEST(RacePlayTest, GraphicsSettingsReachTheRace) {
    GameRun game(GameRun::DeviceWithContent());
    game.ReachMenu();
    RacePlay play(game.player);
    // Both settings run in one game, the high one first, so the second race shows that changed
    // options replace those of the first.
    for (const bool isModest : {false, true}) {
        OptionState::raceCameraResolution(isModest ? QualityHML4x4::Low : QualityHML4x4::High);
        OptionState::raceCameraClippingPlane(isModest ? QualitySML::Short : QualitySML::Long);
        OptionState::onRealityEffects(!isModest);
        OptionState::carReflectionRefleshRate(isModest ? QualityHML::Low : QualityHML::Middle);
        play.Enter(stage);
        EXPECT_FLOAT_EQ(Find<RenderTextureImage>()->textureQuality(), isModest ? 0.5f : 1);
        play.SkipCutscene();
        EXPECT_FLOAT_EQ(MainCamera()->sharpness, isModest ? 0.5f : 1);
        EXPECT_FLOAT_EQ(MainCamera()->far, isModest ? 450 : 900);
        EXPECT_EQ(RacePlay::car().Get<CarEffectController>()->onSkidSmoke, !isModest);
        EXPECT_EQ(Load_Stage::instance()->cubemapQuality(),
                  isModest ? CubemapQuality::OneRendering : CubemapQuality::CameraChangedRendering);
        // Ends the race and waits until its manager is gone; the next pass has to start from the
        // menu again.
        game.player.Tap("MainCanvas/Pause").Wait(1).Tap("Race_Pause_Menu/Surrender").WaitFor([] {
            return !LevelGameManager::instance();
        }, 60, "the menu");
        game.Settle();
    }
}

TEST(RacePlayTest, WhoeverWorksOnTheGameHasAMenuThatEndsRaces) {
    GameRun game(GameRun::DeviceWithContent(), Wait::ForArrivals, DisplayMode::None, SoundMode::None, true);
    game.ReachMenu();
    RacePlay play(game.player);
    play.Enter(stage).SkipCutscene();
    const Vector2 screen = TheDisplay().size();
    // The distance from the upper edge is a share of the width, not of the height. On a screen of
    // 1000 by 2000 the taps go to (200, 1910) and (200, 1610), as y counts from below.
    game.player.TapAt({screen.x * 0.2f, screen.y - screen.x * 0.09f}).Frames(2);
    EXPECT_EQ(Time().scale(), 0) << "the race waits";
    game.player.TapAt({screen.x * 0.2f, screen.y - screen.x * 0.39f}).Frames(2);
    EXPECT_TRUE(RacePlay::race().IsFinised());
    EXPECT_EQ(Save().playerState.totalWinCount(), 1);
}
