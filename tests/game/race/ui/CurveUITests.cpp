/*
 * Checks the controls and displays of curves, from the finger to the graded answer. Touches reach
 * the ActionManager directly or through UserActionReciever, which turns raw movement into swipes;
 * in a curve where no action is asked for, each recognised answer counts as a miss, so the miss
 * counter shows how many there were. The remaining tests cover the grading, the point meter, the
 * praise for a perfect swipe and the row of notes.
 */
#include "engine/animation/Animator.h"
#include "engine/assets/Resources.h"
#include "engine/core/SceneObject.h"
#include "engine/interface/canvas/Canvas.h"
#include "engine/interface/canvas/CanvasGroup.h"
#include "game/race/Classes.h"
#include "game/race/ui/curve/ActionManager.h"
#include "game/race/ui/curve/DriftActionMain.h"
#include "game/race/ui/curve/QTESlider.h"
#include "game/race/ui/curve/UI_DriftAction.h"
#include "game/race/ui/curve/UserActionReciever.h"
#include "tests/game/race/driver/TestRace.h"
#include "tests/world/GameWorld.h"
#include <gtest/gtest.h>

TEST(ActionManagerTest, AGestureGivesOneAnswerInACurve) {
    const TestRace race;
    const auto actions = NewObject("Actions")->Add<ActionManager>();
    // Plays one touch: a drag of length 10 for each step, frames in between, then the release. The
    // result is the number of misses it added.
    const auto answers = [&](std::initializer_list<std::pair<int, int>> steps, int framesBetween = 1) {
        const int before = race.driver().MissCount();         // nothing is asked for, so each answer is a miss
        for (const auto& [right, up] : steps) {
            actions->UIEvent_OnDrag(right, up, 10);
            race.Frames(framesBetween);
        }
        actions->UIEvent_OnUntouch();
        return race.driver().MissCount() - before;
    };
    EXPECT_EQ(answers({{1, 0}, {1, 0}}), 0) << "outside a curve";
    race.player().intoCurve = true;
    EXPECT_EQ(answers({{1, 0}, {1, 0}, {1, 0}}), 1);
    EXPECT_EQ(answers({{1, 0}}), 1) << "the next touch";
    // Right twice is one answer, and the turns to the left and upwards give one each.
    EXPECT_EQ(answers({{1, 0}, {1, 0}, {-1, 0}, {0, 1}}), 3) << "other directions";
    // 11 frames are 0.22 s. After such a rest the same direction counts as a new swipe.
    EXPECT_EQ(answers({{0, -1}, {0, -1}}, 11), 2) << "after a pause";
}

TEST(ActionManagerTest, TheFingerIsThePedal) {
    const TestRace race;
    const auto actions = NewObject("Actions")->Add<ActionManager>();
    // Even with an overheated engine the touch has to count as a press.
    race.player().isOverheat = true;
    actions->UIEvent_UserActionTouch({100, 100});
    EXPECT_TRUE(race.player().accelManager()->isOnPress());
    actions->UIEvent_OnUntouch();
    EXPECT_FALSE(race.player().accelManager()->isOnPress());
}

TEST(UserActionRecieverTest, ReadsSwipesAsAThumbMeansThem) {
    const TestRace race;
    NewObject("Actions")->Add<ActionManager>();
    const auto canvas = NewObject("Canvas")->Add<Canvas>();
    const auto finger = NewObject("Pedal", &canvas->object())->Add<UserActionReciever>();
    // Each row is one touch from press to release, with the number of answers expected of it.
    const struct {
        const char* what;
        std::vector<Vector2> way;                             // in units of the page, a step each 10 ms
        int answers;
        // The resting thumb needs slower steps: it covers 80 units to the right, but in 1 s, while
        // the swipe to the right covers 110 in 0.03 s. Distance alone must not make an answer.
        double step = 0.01;
    } drags[] = {
        {"a tremble", {{4, 3}, {-5, 2}, {3, -6}}, 0},
        {"a resting thumb that slips", std::vector<Vector2>(20, {4, 1}), 0, 0.05},
        {"to the right", {{10, 4}, {40, 10}, {60, 0}}, 1},
        {"a bow upwards that ends to the left", {{2, 30}, {-10, 50}, {-30, 40}, {-35, 15}}, 1},
        {"to the right, springing back", {{30, 0}, {70, 5}, {-20, 0}, {-12, 3}}, 1},
        {"right and down without lifting", {{40, 0}, {90, 0}, {5, -40}, {0, -90}}, 2},
        {"back again", {{40, 0}, {90, 0}, {-50, 0}, {-80, 0}}, 2},
    };
    race.player().intoCurve = true;
    // The clock runs on through all the drags, so no touch begins earlier than the last one ended.
    double time = 1;
    for (const auto& drag : drags) {
        const int before = race.driver().MissCount();         // nothing is asked for, so each answer is a miss
        TouchEvent touch{.position = {200, 200}, .time = time};
        finger->OnPress(touch);
        for (const Vector2& step : drag.way) {
            // The ways are in page units and the touch is in screen units, hence the scale.
            touch.position += step * canvas->scale();
            touch.time = time += drag.step;
            finger->OnDrag(touch);
        }
        finger->OnRelease(touch);
        EXPECT_EQ(race.driver().MissCount() - before, drag.answers) << drag.what;
    }
}

TEST(ActionManagerTest, DistancesAreGradedUpToTheirLimits) {
    using enum ActionPerformance;
    // The limits belong to the better grade: 15 is still perfect and 55 still good, while 56 is a
    // miss.
    for (const auto& [distance, grade] : {std::pair{15.f, Perfect}, {16.f, Great}, {30.f, Great}, {55.f, Good}, {56.f, Miss}})
        EXPECT_EQ(ActionManager::DriftTimingJudgement(distance), grade) << distance;
}

TEST(PointMeterTest, ShinesWhenItStopsAtExactlyAllPoints) {
    GameWorld world{{.addClasses = AddRaceClasses}};
    const auto ring = Instantiate(PackagedResources().Get<SceneObject>("race/Ring"));
    const auto curve = ring->GetBelow<UI_DriftAction>();
    for (const double frame : {1 / 60.0, 0.01995}) {          // the last step may end just before the goal
        // Both rounds use the same ring, so the meter is closed before it is filled again.
        curve->ClosePointMeter();
        curve->SetPointMeterValue(1);
        // Passes 2.5 s in steps of the tested length, whatever the frame rate.
        for (double passed = 0; passed < 2.5; passed += frame) world.engine.Frame(frame);
        EXPECT_TRUE(ring->Get<Animator>()->GetBool("IsMax")) << frame;
    }
}

TEST(PointMeterTest, APerfectSwipeThatEndsABendIsNotToldInTheNextOne) {
    GameWorld world{{.addClasses = AddRaceClasses}};
    const auto ring = Instantiate(PackagedResources().Get<SceneObject>("race/Ring"));
    const auto meter = ring->GetBelow<DriftActionMain>();
    meter->InsertIn();
    world.player.Wait(0.5);
    meter->StartAction(ActionPerformance::Perfect);
    world.player.Frames(3);
    // The second perfect swipe is followed by the exit at once, with no frame in between to show
    // it. When the display comes back for the next bend, nothing of it may be left.
    meter->StartAction(ActionPerformance::Perfect);
    meter->InsertOut();
    world.player.Wait(2);
    meter->InsertIn();
    world.player.Frames(5);
    EXPECT_EQ(ring->Child("Perfect")->Get<CanvasGroup>()->alpha, 0);
}

TEST(QTESliderTest, NewNotesPushTheOldestOut) {
    using enum RequiredActionType;
    TestRace race;
    const auto notes = NewObject("Notes")->Add<QTESlider>();
    // The row starts with three empty notes, written straight into the field. The cast goes by
    // address alone, so its type has to match the member exactly.
    const FieldValue window = FindField(*notes, "m_ActionType");
    *static_cast<std::vector<RequiredActionType>*>(window.address) = std::vector(3, Empty);
    notes->SetRequiedActions({SwipeLeft, SwipeUp});
    // The length stays at three: two new notes push out two empty ones, and the next one pushes
    // out the last.
    EXPECT_EQ(notes->actionTypes(), (std::vector{Empty, SwipeLeft, SwipeUp}));
    notes->SetRequiedActions({SwipeDown});
    EXPECT_EQ(notes->actionTypes(), (std::vector{SwipeLeft, SwipeUp, SwipeDown}));
}

TEST(QTESliderTest, AnAnsweredNoteFliesTheWayOfTheSwipeAndIsSeen) {
    GameWorld world{{.addClasses = AddRaceClasses}};
    const auto ring = Instantiate(PackagedResources().Get<SceneObject>("race/Ring"));
    ring->scale(Vector3(0.01f));                              // pages are small in the world: they hang before a camera
    const auto notes = ring->GetBelow<QTESlider>();
    const Ref<SceneObject> answered = &ring->GetBelow<QTENote>()->object();
    notes->SetFlickDirection(RequiredActionType::SwipeUp);
    // The position at 0 is the starting point, and at 0.5 the note is halfway. The direction is
    // set before either, as it decides the way.
    notes->SetValue(0);
    const Vector3 from = answered->worldPosition();
    notes->SetValue(0.5f);
    const Vector3 way = answered->worldPosition() - from;
    EXPECT_NEAR(way.x, 0, 1e-4f);
    // With the ring at a scale of 0.01, 1 to 4 in the world is 100 to 400 units of the page.
    EXPECT_GT(way.y, 1);
    EXPECT_LT(way.y, 4) << "the page ends there";
}
