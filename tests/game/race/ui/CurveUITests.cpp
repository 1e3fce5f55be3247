#include "engine/core/SceneObject.h"
#include "game/race/ui/curve/ActionManager.h"
#include "game/race/ui/curve/QTESlider.h"
#include "tests/game/race/driver/TestRace.h"
#include <gtest/gtest.h>

TEST(ActionManagerTest, AGestureGivesOneAnswerInACurve) {
    const TestRace race;
    const auto actions = NewObject("Actions")->Add<ActionManager>();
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
    EXPECT_EQ(answers({{1, 0}, {1, 0}, {-1, 0}, {0, 1}}), 3) << "other directions";
    EXPECT_EQ(answers({{0, -1}, {0, -1}}, 11), 2) << "after a pause";
}

TEST(ActionManagerTest, TheFingerIsThePedal) {
    const TestRace race;
    const auto actions = NewObject("Actions")->Add<ActionManager>();
    race.player().isOverheat = true;
    actions->UIEvent_UserActionTouch({100, 100});
    EXPECT_TRUE(race.player().accelManager()->isOnPress());
    actions->UIEvent_OnUntouch();
    EXPECT_FALSE(race.player().accelManager()->isOnPress());
}

TEST(ActionManagerTest, DistancesAreGradedUpToTheirLimits) {
    using enum ActionPerformance;
    for (const auto& [distance, grade] : {std::pair{15.f, Perfect}, {16.f, Great}, {30.f, Great}, {55.f, Good}, {56.f, Miss}})
        EXPECT_EQ(ActionManager::DriftTimingJudgement(distance), grade) << distance;
}

TEST(QTESliderTest, NewNotesPushTheOldestOut) {
    using enum RequiredActionType;
    TestRace race;
    const auto notes = NewObject("Notes")->Add<QTESlider>();
    const FieldValue window = FindField(*notes, "m_ActionType");
    *static_cast<std::vector<RequiredActionType>*>(window.address) = std::vector(3, Empty);
    notes->SetRequiedActions({SwipeLeft, SwipeUp});
    EXPECT_EQ(notes->actionTypes(), (std::vector{Empty, SwipeLeft, SwipeUp}));
    notes->SetRequiedActions({SwipeDown});
    EXPECT_EQ(notes->actionTypes(), (std::vector{SwipeLeft, SwipeUp, SwipeDown}));
}
