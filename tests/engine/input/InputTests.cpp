/*
 * Feeds the input service touches, keys and letters between frames and checks what each following
 * frame reports. What arrives is kept in order and spread over as many frames as it takes, so a
 * press and its release that come together still show up one after the other. The tests therefore
 * queue first, run a frame, and then read.
 */
#include "engine/input/Input.h"
#include <gtest/gtest.h>

using namespace engine;

namespace {

class InputTest : public testing::Test {
protected:
    InputTest() { AddInputServices(engine); }
    // Runs 0.1 s and writes each touch as its id and a letter picked by the number of its phase: b
    // has begun, m moved, s stays, e ended. The letters must stand in the order of the phases.
    std::string Frame() {
        engine.Frame(0.1);
        std::string text;
        for (const Touch& touch : Input().touches()) text += std::to_string(touch.id) + "bmse"[int(touch.phase)];
        return text;
    }
    Engine engine;
};

TEST_F(InputTest, ATapBetweenTwoFramesIsNeverLost) {
    Input().Press(0, {10, 20});
    Input().Move(0, {11, 20});
    Input().Release(0, {12, 20});
    Input().Press(0, {50, 60});
    EXPECT_EQ(Frame(), "0b");
    EXPECT_TRUE(Input().pointerDown());
    EXPECT_EQ(Input().pointer(), Vector2(10, 20)) << "a quick swipe would have no way";
    EXPECT_EQ(Frame(), "0e");
    EXPECT_TRUE(Input().pointerUp());
    EXPECT_EQ(Frame(), "0b");
    EXPECT_EQ(Input().pointer(), Vector2(50, 60));
    EXPECT_EQ(Frame(), "0s");
}

TEST_F(InputTest, FingersAreFollowedByThemselvesUnlessOnlyOneCounts) {
    Input().Press(0, {});
    Input().Press(1, {});
    EXPECT_EQ(Frame(), "0b1b");
    Input().Move(1, {5, 5});
    Input().Release(0, {});
    EXPECT_EQ(Frame(), "0e1m");
    Input().ReleaseAll();
    EXPECT_EQ(Frame(), "1e");
    Input().Press(0, {});                                     // just before the window loses its focus
    Input().ReleaseAll();
    EXPECT_EQ(Frame(), "0b");
    EXPECT_EQ(Frame(), "0e");
    Input().multiTouch(false);
    // Finger 1 goes unheard while finger 0 is down, so its press leaves no trace in the next
    // frame.
    Input().Press(0, {});
    Input().Press(1, {});
    EXPECT_EQ(Frame(), "0b");
    Input().Release(0, {});
    Input().Press(1, {});
    EXPECT_EQ(Frame(), "0e");
    EXPECT_EQ(Frame(), "1b");                                 // the next finger in turn is not lost
}

TEST_F(InputTest, TimesAreThoseOfTheDevice) {
    Frame();
    Time().scale(0.5f);
    // The last argument is how long before the coming frame the event happened. That frame stands
    // at 0.2 s, and at 0.1 + 0.1 * 0.5 = 0.15 s of game time, where an age of 0.04 s counts as
    // 0.02.
    Input().Press(0, {}, 0.04);
    Input().Move(0, {}, 0.02);
    Frame();
    EXPECT_NEAR(Input().touches()[0].time, 0.2 - 0.04, 1e-6);
    EXPECT_NEAR(Input().touches()[0].gameTime, 0.15 - 0.02, 1e-6);
    Frame();
    EXPECT_NEAR(Input().touches()[0].time, 0.2 - 0.02, 1e-6) << "a quick swipe would be judged a picture late";
    EXPECT_NEAR(Input().touches()[0].gameTime, 0.15 - 0.01, 1e-6);
}

TEST_F(InputTest, AKeyPressedAndReleasedAtOnceIsDownThenUp) {
    Input().PressKey(Key::Escape);
    Input().ReleaseKey(Key::Escape);
    Frame();
    EXPECT_TRUE(Input().keyDown(Key::Escape) && !Input().keyUp(Key::Escape));
    Frame();
    EXPECT_TRUE(!Input().keyDown(Key::Escape) && Input().keyUp(Key::Escape));
    Frame();
    EXPECT_FALSE(Input().keyUp(Key::Escape) || Input().keyHeld(Key::Escape));
}

TEST_F(InputTest, LettersAndKeysKeepTheirOrder) {
    for (int i = 0; i < 2; ++i) {
        Input().PressKey(Key::Backspace);
        Input().ReleaseKey(Key::Backspace);
    }
    Input().Type("夜");
    Input().PressKey(Key::Enter);
    for (int i = 0; i < 2; ++i) {
        // The second press shares a frame with the first release. The letter then waits for the
        // third frame, and Enter for the fourth.
        Frame();
        EXPECT_TRUE(Input().keyDown(Key::Backspace) && Input().typed().empty());
    }
    Frame();
    EXPECT_EQ(Input().typed(), "夜");
    EXPECT_FALSE(Input().keyDown(Key::Enter));
    Frame();
    EXPECT_TRUE(Input().keyDown(Key::Enter) && Input().typed().empty());
}

} // namespace
