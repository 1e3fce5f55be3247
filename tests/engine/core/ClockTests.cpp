/*
 * Checks how many fixed steps and updates a run of frames gives, how much of a long frame counts,
 * and how the settings are limited. A component counts its own hooks while the tests run frames of
 * chosen length and scale.
 */
#include "tests/engine/core/CoreTest.h"

using namespace engine;

namespace {

class Stepper : public Component {
public:
    int steps = 0, updates = 0;
    void OnFixedStep() override { ++steps; }
    void OnUpdate() override { ++updates; }
};

} // namespace

class ClockTest : public CoreTest {};

TEST_F(ClockTest, FixedStepsFollowGameTime) {
    const auto stepper = NewObject("Stepper")->Add<Stepper>();
    struct Case {
        float scale, fixedStep;
        int frames;
        double seconds;                                       // a frame
        int steps;
    };
    const Case cases[] = {
        {1, 0.02f, 50, 0.02, 50},
        {0, 0.02f, 100, 0.1, 0},
        // Slow motion: as many steps, each shorter.
        {0.25f, 0.005f, 50, 0.02, 50},
        {1, 0.02f, 1, 5, 5},                                  // a frame counts for 0.1 s at the most
        {100, 0.02f, 3, 0.1, 24},                             // 8 steps a frame at the most
    };
    for (const Case& c : cases) {
        Time().scale(c.scale);
        Time().fixedStep(c.fixedStep);
        // A frame of no length under the new settings, before the counters are cleared.
        Frames(1, 0);
        stepper->steps = stepper->updates = 0;
        Frames(c.frames, c.seconds);
        // Rounding may move a step over the edge of a frame. In slow motion 50 * 0.02 s * 0.25 is
        // 0.25 s, or 50 steps of 0.005 s.
        EXPECT_NEAR(stepper->steps, c.steps, 1) << c.scale << " " << c.seconds;
        EXPECT_EQ(stepper->updates, c.frames);
    }
}

TEST_F(ClockTest, LongFramesAreCut) {
    Frames(1, 5);
    EXPECT_NEAR(Time().now(), 0.1, 1e-9);
    EXPECT_NEAR(Time().realNow(), 0.1, 1e-9);
    // Counts the whole 5 s, uncut.
    EXPECT_NEAR(Time().sinceStart(), 5, 1e-9);
    Time().scale(0);
    Frames(100, 0.05);
    EXPECT_NEAR(Time().now(), 0.1, 1e-9);
    // Scale 0 stops game time alone: 0.1 + 100 * 0.05 = 5.1.
    EXPECT_NEAR(Time().realNow(), 5.1, 1e-6);
}

TEST_F(ClockTest, SettingsAreClamped) {
    Time().scale(200);
    Time().fixedStep(0);
    EXPECT_EQ(Time().scale(), 100);
    EXPECT_EQ(Time().fixedStep(), 0.0001f);
    // NaN lies on neither side of a limit, so it cannot be clamped.
    EXPECT_THROW(Time().scale(NAN), std::invalid_argument);
    EXPECT_THROW(Time().fixedStep(NAN), std::invalid_argument);
}
