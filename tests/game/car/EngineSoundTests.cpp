/*
 * Renders engine sound into plain buffers and measures it there, so no ear is needed. Clips go
 * through ProcessBuffer and into an EngineGrains, which reads its pace from the rpm field, is set
 * up by Prepare and is then filled block after block by Play. The first tests use made-up clips
 * whose pace, blend and silence show in the numbers. The later ones take the strokes of the game's
 * own engines, switch an EngineSynth off and on, and follow the gearbox that turns speed into gear
 * and level.
 */
#include "engine/assets/Resources.h"
#include "engine/sound/Sounds.h"
#include "engine/values/Numbers.h"
#include "game/car/audio/CarAudioConstDatas.h"
#include "game/car/audio/CarAudioController.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"
#include "tests/world/GameWorld.h"
#include <cmath>
#include <gtest/gtest.h>

namespace {

/// One click in the middle: each grain can be counted.
std::vector<float> Click(size_t length, float strength = 1) {
    std::vector<float> clip(length);
    clip[length / 2] = strength;
    EngineGrains::ProcessBuffer(clip);
    return clip;
}

// Counts samples, not peaks, so a click has to stay one sample wide to be counted once.
int CountClicks(const std::vector<float>& sound) {
    return int(std::count_if(sound.begin(), sound.end(), [](float sample) { return sample > 0.5f; }));
}

// The grains keep their state between calls, so a second Play goes on where the first ended. The
// last block is cut to what is left: 44100 frames in blocks of 1024 end with one of 68. A block of
// 0 would loop forever.
std::vector<float> Play(EngineGrains& grains, size_t frames, size_t block) {
    std::vector<float> sound(frames);
    for (size_t i = 0; i < frames; i += block) grains.Fill(&sound[i], std::min(block, frames - i));
    return sound;
}

TEST(EngineGrainsTest, KeepThePaceOfTheEngineForHours) {
    // So low a rate keeps the hour below cheap: 4000 * 3600 is 14.4 million samples.
    constexpr int rate = 4000;
    EngineGrains grains({Click(9)}, {Click(9)}, {0.5f});
    grains.rpm = 3000;
    grains.Prepare(rate, 1);
    const int first = CountClicks(Play(grains, rate * 60, 400));
    Play(grains, size_t(rate) * 3600, 4000);
    const int later = CountClicks(Play(grains, rate * 60, 400));
    // The only delay value is 0.5, half of the longest delay, so the 3000 turns of this minute
    // give 3000 / 1.05, about 2857 clicks.
    EXPECT_NEAR(first, 3000 / 1.05, 5);                       // each stroke comes up to a tenth late
    // Rounding errors that add up over the hour would show here as a different count.
    EXPECT_NEAR(later, first, 2);
}

TEST(EngineGrainsTest, BlendFromSlowToFastStrokes) {
    std::vector<float> slow(64, 1.f), fast(64, -1.f);         // what is heard tells which
    for (auto* clip : {&slow, &fast}) EngineGrains::ProcessBuffer(*clip);
    // At 2900 only the slow strokes are heard, at 4000 only the fast ones; at 3500 both weigh the
    // same and cancel out to about 0. The first row names the tuple type, which the rows in braces
    // then take.
    for (const auto& [rpm, most, least] : {std::tuple(2900.f, 0.9f, 0.f), {3500.f, 0.01f, -0.01f}, {4000.f, 0.f, -0.9f}}) {
        EngineGrains grains({slow}, {fast}, {0});
        grains.rpm = rpm;
        grains.Prepare(44100, 1);
        const auto sound = Play(grains, 44100, 441);
        EXPECT_NEAR(*std::max_element(sound.begin(), sound.end()), most, 0.1f) << rpm;
        EXPECT_NEAR(*std::min_element(sound.begin(), sound.end()), least, 0.1f) << rpm;
    }
}

TEST(EngineGrainsTest, SoundTheSameInBlocksOfAnyLength) {
    const auto sweep = [](size_t block) {
        EngineGrains grains({Click(300)}, {Click(90)}, {0.1f, 0.9f, 0.4f});
        grains.Prepare(44100, 1);
        grains.rpm = 5200;
        return Play(grains, 44100, block);
    };
    // Compared without tolerance. 441 divides the second evenly and 1024 does not, so the strokes
    // are cut by block borders in different places.
    EXPECT_EQ(sweep(441), sweep(1024));
}

TEST(EngineGrainsTest, StayFiniteWithoutAnythingToPlay) {
    std::vector<float> silence(100), broken = {0, std::nanf(""), 0};
    EngineGrains::ProcessBuffer(silence);
    EngineGrains::ProcessBuffer(broken);
    EngineGrains grains({silence, broken, {}}, {silence, broken, {}}, {0});
    grains.rpm = 0;
    grains.Prepare(44100, 1);
    // NaN is unequal to 0 as well, so this catches broken samples and not just audible ones.
    // ASSERT stops at the first instead of reporting thousands.
    for (const float sample : Play(grains, 44100, 441)) ASSERT_EQ(sample, 0);
    // Here there is not even an empty clip to pick.
    EngineGrains empty({}, {}, {0});
    empty.Prepare(44100, 1);
    for (const float sample : Play(empty, 44100, 441)) ASSERT_EQ(sample, 0);
}

/// Every engine's own strokes through all its revs.
TEST(EngineSynthTest, FollowTheRevsOfEveryEngineWithoutAStep) {
    GameWorld world;
    for (const auto& car : MasterDataManager::cars()) {
        const auto strokes = PackagedResources().Get<EngineSynthAudioClip>("engines/" + car->GetCustomOrDefaultEngineSeId());
        ASSERT_TRUE(strokes) << car->id();
        std::vector<std::vector<float>> low, high;
        // emplace_back returns the element it has just made, so ProcessBuffer changes the list's
        // own samples in place.
        for (const auto& clip : strokes->lowClips) EngineGrains::ProcessBuffer(low.emplace_back(clip->samples()));
        for (const auto& clip : strokes->hiClips) EngineGrains::ProcessBuffer(high.emplace_back(clip->samples()));
        EngineGrains grains(low, high, {0.2f, 0.8f, 0.5f, 0.1f, 0.9f});
        grains.Prepare(44100, 1);
        float before = 0, loudestStep = 0;
        for (int step = 0; step < 200; ++step) {              // up and down again, 10 ms each
            // Step 0 gives 900 rpm, step 50 gives 5450, step 100 the full 10000, and step 150 is
            // back at 5450.
            grains.rpm = Lerp(900, 10000, PingPong(float(step) / 100, 1));
            double power = 0;
            for (const float sample : Play(grains, 441, 441)) {
                // exchange hands out the previous sample and stores this one. As before outlives
                // the block, the seams between blocks are measured too.
                loudestStep = std::max(loudestStep, std::abs(sample - std::exchange(before, sample)));
                power += sample * sample;
            }
            // Loudness is only asked for above some 4600 rpm, on the way up and down. A mean
            // square of 0.001 is an effective level of about 0.03.
            if (step > 40 && step < 160) EXPECT_GT(power / 441, 0.001) << car->id() << " at " << grains.rpm;
        }
        EXPECT_LT(loudestStep, 0.7f) << car->id();            // a click would be a whole one
    }
}

TEST(EngineSynthTest, BeginAnewWhileTheyPlay) {
    GameWorld world;
    const auto engine = NewObject("Engine");
    const auto source = engine->Add<SoundSource>();
    const auto silent = engine->Add<EngineSynthAudioSource>();            // without any strokes
    EXPECT_FALSE(source->playing());
    Destroy(silent);
    const auto synth = Instantiate(PackagedResources().Get<EngineSynth>("cars/PassingEngine"));
    world.player.Frames(3);
    const auto played = synth->Get<SoundSource>();
    for (int i = 0; i < 5; ++i) {
        EXPECT_TRUE(played->playing());
        // Copied before the switch, to be compared with the one that playing anew brings.
        const auto generator = played->generator;
        synth->enabled(false);
        EXPECT_FALSE(played->playing());
        synth->enabled(true);
        EXPECT_NE(played->generator, generator);
        world.player.Frames(1);
    }
    synth->normalizedRPM(7);
    EXPECT_FLOAT_EQ(synth->normalizedRPM(), 1);
}

TEST(EngineSynthTest, WantTheirStrokesInPairs) {
    GameWorld world;
    const auto strokes = PackagedResources().Get<EngineSynthAudioClip>("engines/Engine_Default");
    const auto synth = Instantiate(PackagedResources().Get<EngineSynth>("cars/PassingEngine"));
    synth->enabled(false);
    // The synth reads this same clip, which is why taking one stroke away makes it throw. The
    // stroke has to go back in, or the second OnEnabled would fail too.
    const auto odd = strokes->hiClips.back();
    strokes->hiClips.pop_back();
    EXPECT_THROW(synth->OnEnabled(), std::runtime_error);
    strokes->hiClips.push_back(odd);
    EXPECT_NO_THROW(synth->OnEnabled());
}

TEST(GearboxTest, ChangesUpAndFallsBack) {
    const CarAudioConstDatas plain;
    // Twice the top speed still gives the last gear, 4.
    for (const auto& [speed, gear] : {std::pair(0.f, 0), {900.f, 0}, {1500.f, 1}, {3000.f, 2}, {5000.f, 3}, {9000.f, 4}, {20000.f, 4}})
        EXPECT_EQ(plain.GetRpmCurve(speed, 10000).currentGear, gear) << speed;
    EXPECT_EQ(plain.GetRpmCurve(0, 10000).level, 0);
    EXPECT_EQ(plain.GetRpmCurve(0, 10000).cutoff, 1);
    EXPECT_EQ(CarAudioConstDatas::GetAnimationEvaluate(Curve(), 0, 1, 0.5f), 0);

    GameWorld world;
    const auto gearbox = CarAudioConstDatas::instance();
    float before = gearbox->GetRpmCurveUnclamped(1, 10000).level, highest = 0, lowest = 1;
    int changes = 0;
    for (float speed = 10; speed <= 10000; speed += 10) {
        const auto sound = gearbox->GetRpmCurveUnclamped(speed, 10000);
        EXPECT_LT(std::abs(sound.level - before), 0.12f) << speed;        // a change of gears takes its time
        // Counts the steps in which the level falls by more than 0.02, so one change of gears can
        // count several times.
        changes += sound.level < before - 0.02f;
        before = sound.level;
        highest = std::max(highest, before);
        lowest = std::min(lowest, before);
    }
    EXPECT_GT(changes, 4);
    EXPECT_GE(lowest, 0.25f);                                 // below, a phone plays nothing of it
    EXPECT_LE(highest, 1.05f);
}

} // namespace
