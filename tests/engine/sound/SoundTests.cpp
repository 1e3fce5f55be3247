/*
 * Plays short tones and checks whether a source still plays and how loud it is on each side. With
 * `SoundMode::None` the tests look only at `playing()`; with `SoundMode::Recorded` they take the
 * mixed stereo samples from `Sounds` and measure them. `TakeRecording()` hands over what has
 * gathered since the last call, so several tests call it once and drop the result before the
 * stretch they measure. `Begin` has to come first, as there is neither a sound service nor a
 * source before it. A frame stands for 0.1 seconds.
 */
#include "engine/sound/Listener.h"
#include "engine/sound/Sounds.h"
#include <cmath>
#include <gtest/gtest.h>

using namespace engine;

namespace {

// Makes a 440 Hz sine of half the full amplitude with the same sample in every channel; half a
// second gives 22050 frames.
Ref<SoundClip> Tone(float seconds, int channels = 1) {
    std::vector<float> samples;
    for (int i = 0; i < int(seconds * 44100); ++i)
        for (int channel = 0; channel < channels; ++channel) samples.push_back(0.5f * std::sin(float(i) * 440 * 6.2831853f / 44100));
    return SoundClip::Make("tone", 44100, channels, samples);
}

struct Levels {
    float left = 0, right = 0;
};
Levels Loudest(const std::vector<float>& stereo) {
    Levels levels;
    // Left and right alternate. The bound leaves out an odd last sample and holds for an empty
    // recording, which gives 0 on both sides.
    for (size_t i = 0; i + 1 < stereo.size(); i += 2) {
        levels.left = std::max(levels.left, std::abs(stereo[i]));
        levels.right = std::max(levels.right, std::abs(stereo[i + 1]));
    }
    return levels;
}

class SoundTest : public testing::Test {
protected:
    void Begin(SoundMode mode) {
        engine.Add<Sounds>(mode);
        source = NewObject("source")->Add<SoundSource>();
        source->clip = Tone(0.5f);
    }
    void Frames(int count) {
        for (int i = 0; i < count; ++i) engine.Frame(0.1);
    }
    Engine engine;
    Ref<SoundSource> source;
};

TEST_F(SoundTest, EndByThemselvesWithoutADeviceAndWhilePaused) {
    Begin(SoundMode::None);
    // The clip of 0.5 seconds has to end in real time: after 4 frames it still plays, after 6 it
    // is over, though the game's time stands still.
    Time().scale(0);
    source->volume = 0;
    source->Play();
    Frames(4);
    EXPECT_TRUE(source->playing());
    Frames(2);
    EXPECT_FALSE(source->playing());

    source->Play();
    source->Pause();
    // Longer than the whole clip, so a pause that let it run on would leave nothing to resume.
    Frames(9);
    EXPECT_FALSE(source->playing());
    source->Resume();
    EXPECT_TRUE(source->playing());
    source->Stop();
    source->Resume();                                         // `Stop` forgets the pause
    EXPECT_FALSE(source->playing());

    source->loop = true;
    source->Play();
    // 1.7 seconds are three passes and a part of the fourth, which ends at 2.0: it plays at 1.9
    // and is over at 2.1.
    Frames(17);
    source->loop = false;                                     // the fourth pass plays out
    Frames(2);
    EXPECT_TRUE(source->playing());
    Frames(2);
    EXPECT_FALSE(source->playing());
}

TEST_F(SoundTest, StopWithTheirClipOrObject) {
    Begin(SoundMode::None);
    source->Play();
    Destroy(source->clip);
    Frames(1);
    EXPECT_FALSE(source->playing());
    source->Play();
    EXPECT_FALSE(source->playing());
    source->clip = Tone(1);
    source->Play();
    source->Pause();
    Destroy(source->clip);
    Frames(1);
    source->Resume();
    EXPECT_FALSE(source->playing());
    source->clip = Tone(1);
    source->Play();
    source->object().SetActive(false);
    EXPECT_FALSE(source->playing());
}

TEST_F(SoundTest, AreHeardAsTheirVolumesAndPlacesSay) {
    Begin(SoundMode::Recorded);
    const auto mixer = NewAsset<Mixer>();
    mixer->groups = {{"Master/SE", "SEVolume", 1}, {"Master/SE/3DAudio", "3DSEVolume", 1}};
    source->mixer = mixer;
    source->group = "Master/SE/3DAudio";
    NewObject("ears")->Add<Listener>();
    const auto hear = [&] {
        source->Stop();
        Frames(2);                                            // it fades, and the ears hear from where they are now
        Engine::Get<Sounds>().TakeRecording();
        source->Play();
        Frames(3);
        return Loudest(Engine::Get<Sounds>().TakeRecording());
    };
    const Levels full = hear();
    EXPECT_GT(full.left, 0.2f);
    // The source is in the group below this one, so the parent's volume has to count for it too.
    mixer->Volume("SEVolume", 0.5f);
    EXPECT_NEAR(hear().left, full.left / 2, 0.05f);
    source->is3D = true;
    source->object().position({5, 0, 0});
    const Levels atTheRight = hear();
    EXPECT_GT(atTheRight.right, atTheRight.left * 1.3f);
    source->object().position({500, 0, 0});
    EXPECT_LT(hear().right, 0.01f);
    // The listener added last is the one that hears.
    const auto nearer = NewObject("other ears")->Add<Listener>();
    nearer->object().position({500, 0, 0});
    EXPECT_GT(hear().right, 0.1f);
    Destroy(nearer);                                          // the first ones hear again
    EXPECT_LT(hear().right, 0.01f);
}

TEST_F(SoundTest, StopWithoutAClick) {
    Begin(SoundMode::Recorded);
    // 440 * 1.02 * 0.2 seconds are 89.76 waves, so the stop comes about three quarters through
    // one. At the plain pitch it would be 88 whole waves, where the sample is near zero and a hard
    // stop would not show.
    source->pitch = 1.02f;                                    // the wave is at its crest by then
    source->Play();
    Frames(2);
    source->Stop();
    Frames(2);
    const std::vector<float> heard = Engine::Get<Sounds>().TakeRecording();
    // Two samples back is the same channel. The tone itself moves by at most about 0.032 a sample,
    // so 0.05 lets it pass but not a jump from the crest.
    for (size_t i = 2; i < heard.size(); ++i) ASSERT_LT(std::abs(heard[i] - heard[i - 2]), 0.05f) << i;
}

TEST_F(SoundTest, BothChannelsFollowThePan) {
    Begin(SoundMode::Recorded);
    for (const int channels : {1, 2}) {
        source->clip = Tone(0.5f, channels);
        source->pan = -1;
        source->Play();
        Frames(2);                                            // what still sounded of the last play
        Engine::Get<Sounds>().TakeRecording();
        Frames(2);
        const Levels left = Loudest(Engine::Get<Sounds>().TakeRecording());
        EXPECT_GT(left.left, 4 * left.right) << channels;
        source->Stop();
    }
}

TEST_F(SoundTest, ManyAtOnceAreNotClipped) {
    Begin(SoundMode::Recorded);
    for (int i = 0; i < 6; ++i) {
        const auto other = NewObject("other")->Add<SoundSource>();
        other->clip = source->clip;
        other->Play();
    }
    Frames(3);
    const Levels together = Loudest(Engine::Get<Sounds>().TakeRecording());
    // Six equal tones of 0.5 add up to 3, so the mix has to be turned down, but not so far that it
    // grows quiet.
    EXPECT_GT(together.left, 0.8f);
    EXPECT_LE(together.left, 1.01f);
}

TEST_F(SoundTest, AreSilentWhileThePlayerIsAway) {
    Begin(SoundMode::Recorded);
    source->loop = true;
    source->Play();
    const auto hear = [&] {
        Frames(2);                                            // the change takes a moment
        Engine::Get<Sounds>().TakeRecording();
        Frames(2);
        return Loudest(Engine::Get<Sounds>().TakeRecording()).left;
    };
    engine.Pause(true);
    EXPECT_LT(hear(), 0.01f);
    engine.Pause(false);
    EXPECT_GT(hear(), 0.1f);
}

TEST_F(SoundTest, CanBeComputedWhileTheyPlay) {
    struct Square : SoundGenerator {
        int rate = 0;
        void Prepare(int r, int) override { rate = r; }
        void Fill(float* samples, size_t frames) override {
            // Changes sides every 32 samples: 0 to 31 give -0.4, 32 to 63 give 0.4.
            for (size_t i = 0; i < frames; ++i) samples[i] = i / 32 % 2 ? 0.4f : -0.4f;
        }
    };
    Begin(SoundMode::Recorded);
    const auto square = std::make_shared<Square>();
    source->generator = square;
    source->Play();
    Frames(5);
    EXPECT_EQ(square->rate, 44100);
    EXPECT_GT(Loudest(Engine::Get<Sounds>().TakeRecording()).left, 0.1f);
    EXPECT_TRUE(source->playing());
    source->Stop();
    Frames(1);
    Engine::Get<Sounds>().TakeRecording();
    Frames(1);
    EXPECT_LT(Loudest(Engine::Get<Sounds>().TakeRecording()).left, 0.01f);
}

} // namespace
