/*
 * Lays a road of marks under a route and checks what the route makes of it: places by distance,
 * curve lengths and the signs set at curves. The fixture keeps a position and a heading, so
 * successive Go() calls continue one another. All marks come first, then Initialize() measures
 * them, and SetDriftTimingMark() follows before curve lengths and signs are read.
 */
#include "engine/run/FullEngine.h"
#include "engine/values/Numbers.h"
#include "game/race/course/PlayerRoute.h"
#include "game/race/course/RoadScript.h"
#include <gtest/gtest.h>

using namespace game;

namespace {

/// Notes which kind of mark it is told to be.
class MarkSpy : public Component {
public:
    // Stays at -1 until SetTriggerType is called, so an untouched mark can't pass for type 0.
    int type = -1;
    void operations(Operations& o) override {
        o("SetTriggerType", [this](int value) { type = value; });
    }
};

class RouteTest : public testing::Test {
protected:
    RouteTest() { AddMark(); }

    /// So many further marks, each `length` on, after a turn of so many degrees to the right.
    void Go(int count, float length, float turn = 0, const char* tag = "") {
        for (int i = 0; i < count; ++i) {
            // The turn comes before the step, so a bend's first piece already points the new way:
            // Go(1, 6, 90) from (0, 0, 10) ends at (6, 0, 10).
            m_Heading += turn;
            m_At += AngleAxis(m_Heading, Up) * Vector3(0, 0, length);
            AddMark(tag);
        }
    }
    void AddMark(const char* tag = "") {
        const auto mark = NewObject("Mark", &route->object());
        mark->tag = tag;
        mark->position(m_At);
    }
    /// Two straights and bends to the right, left, left and right, as the race wants them.
    void BuildCourse() {
        // Added up, the curves run from 120 to 184, 324 to 388, 548 to 628 and 768 to 848 of 1128
        // units; the goals at 900 and 350 in the tests below are to be read against these numbers.
        Go(2, 60), Go(8, 8, 11.25f), Go(2, 70), Go(8, 8, -11.25f), Go(2, 80), Go(10, 8, -9), Go(2, 70), Go(10, 8, 9), Go(4, 70);
        route->Initialize();
    }

    // Stands before the route because members are built in this order, and the route's object is
    // made with the engine already there.
    FullEngine engine{{}};
    Ref<PlayerRoute> route = NewObject("Route")->Add<PlayerRoute>();

private:
    Vector3 m_At{0};
    float m_Heading = 0;
};

} // namespace

TEST_F(RouteTest, AnswersForEveryDistance) {
    Go(1, 10), Go(1, 6, 90), Go(1, 6);
    EXPECT_EQ(route->GetLookAheadPoint(3), Vector3(0)) << "not measured yet";
    route->Initialize();
    EXPECT_FLOAT_EQ(route->GetFullLength(), 22);
    int index = 0;
    const struct {
        float distance;
        int segment;
        Vector3 finish;
    } cases[] = {{0, 0, {0, 0, 0}},   {4, 0, {0, 0, 4}},    {10, 1, {0, 0, 10}}, {13, 1, {3, 0, 10}},
                 {16, 2, {6, 0, 10}}, {22, 2, {12, 0, 10}}, {99, 2, {12, 0, 10}}};
    // The index is handed on from case to case while the distances rise. 13 lies 3 units into the
    // second segment, which leads right from (0, 0, 10); 99 is past the end and stays at the last
    // mark.
    for (const auto& [distance, segment, finish] : cases) {
        const Vector3 place = route->GetInterpolatedCarPosition(distance, index);
        EXPECT_EQ(index, segment) << distance;
        EXPECT_LT(glm::distance(place, route->GetLookAheadPoint(distance)), 1e-4f) << distance;
        EXPECT_LT(glm::distance(route->FinishPositionFromLength(distance), finish), 1e-4f) << distance;
    }
    EXPECT_LT(glm::distance(route->GoalDirection(), Right), 1e-4f);
    EXPECT_LT(glm::distance(route->GetInterpolatedCarPosition(15, int(0)), route->GetLookAheadPoint(15)), 1e-4f) << "a look ahead";
}

TEST_F(RouteTest, CarsOnEvenMarksDriveEvenly) {
    route = NewObject("Even")->Add<PlayerRoute>();
    // The constructor's mark went to the old route, so the new one needs its own at the origin,
    // where m_At still stands.
    AddMark();
    Go(6, 8), Go(9, 8, 9), Go(6, 8);
    FindField(*route, "assignedStraitValue").SetNumber(10);
    route->Initialize();
    for (float distance = 1; distance < route->GetFullLength() - 1; distance += 0.5f) {
        const float step = glm::distance(route->GetLookAheadPoint(distance), route->GetLookAheadPoint(distance + 0.5f));
        EXPECT_NEAR(step, 0.5f, 0.02f) << distance;
    }
}

TEST_F(RouteTest, MarksBeginAndEndOfEachCurve) {
    BuildCourse();
    EXPECT_FLOAT_EQ(route->GetFullLength(), 1128);
    const auto mark = NewObject("CurveMark");
    mark->Add<MarkSpy>();
    route->SetDriftTimingMark({.racelength = 900, .driftMark = mark});
    const auto& lengths = route->CurveLength();
    ASSERT_EQ(lengths.size(), 4u);
    for (size_t i = 0; i < 4; ++i) EXPECT_NEAR(lengths[i], i < 2 ? 64 : 80, 1e-3f);

    std::vector<int> types;
    std::vector<std::string> ends;
    for (const auto& spy : FindAll<MarkSpy>()) {
        if (&spy->object() == mark.get()) continue;
        types.push_back(spy->type);
        if (spy->type == 2) ends.push_back(spy->object().name);
    }
    // Type 1 opens a bend to the right, 0 one to the left, and 2 closes either.
    EXPECT_EQ(types, (std::vector{1, 2, 0, 2, 0, 2, 1, 2}));
    EXPECT_EQ(ends.front(), "OUT_2");
    const auto first = FindAll<MarkSpy>()[1];
    EXPECT_LT(glm::distance(first->object().worldPosition(), Vector3(0, 0.5f, 116)), 1e-3f) << "4 units before the curve";
    EXPECT_FALSE(route->IsCurvePoint(1));
    EXPECT_TRUE(route->IsCurvePoint(2));
    EXPECT_TRUE(route->IsCurvePoint(9));
    EXPECT_FALSE(route->IsCurvePoint(10));
}

TEST_F(RouteTest, TagsDecideWhatTheLengthLeavesOpen) {
    // Straight pieces of 8 units are as short as those of the bend, so their tag keeps them out of
    // it and leaves 3 * 8 = 24. The single piece of 40 counts as a curve through its own tag.
    Go(2, 8, 0, "IgnoreCurve"), Go(3, 8, 10), Go(2, 8, 0, "IgnoreCurve"), Go(1, 40, 5, "Curve"), Go(2, 40);
    route->Initialize();
    route->SetDriftTimingMark({.racelength = 1000});
    ASSERT_EQ(route->CurveLength().size(), 2u);
    EXPECT_NEAR(route->CurveLength()[0], 24, 1e-3f);
    EXPECT_NEAR(route->CurveLength()[1], 40, 1e-3f);
}

TEST_F(RouteTest, AGoalInACurveStillMeasuresIt) {
    BuildCourse();
    route->SetDriftTimingMark({.racelength = 350});           // in the second one
    EXPECT_EQ(route->CurveLength().size(), 2u);
}
