/*
 * Lays roads along a handful of marks and checks where the corners of their pieces end up, then
 * does the same for border posts. BuildRoute() turns marks into a route, and Build() generates the
 * road on it and returns all corners in one list, four to a quad, so tests can compare neighbours
 * by index.
 */
#include "engine/core/Layers.h"
#include "engine/picture/drawers/MeshDrawer.h"
#include "engine/run/FullEngine.h"
#include "engine/values/Numbers.h"
#include "game/race/course/Builder_SmallBorder.h"
#include "game/race/course/PlayerRoute.h"
#include "game/race/course/RoadScript.h"
#include <gtest/gtest.h>

using namespace game;

namespace {

class RoadTest : public testing::Test {
protected:
    Ref<PlayerRoute> BuildRoute(std::initializer_list<Vector3> marks) {
        const auto route = NewObject("Route")->Add<PlayerRoute>();
        // The marks are children of the route in driving order and must exist before Initialize(),
        // which is given no list of them.
        for (const Vector3& mark : marks) NewObject("Mark", &route->object())->position(mark);
        route->Initialize();
        // Far beyond the end of these short roads.
        route->SetDriftTimingMark({.racelength = 1e4f});
        return route;
    }
    /// Corners of all pieces, in the order of the road: right and left where each quad begins, left and right where it ends.
    std::vector<Vector3> Build(std::initializer_list<Vector3> marks) {
        road->GenerateRoads(BuildRoute(marks), nullptr);
        std::vector<Vector3> corners;
        // Corners are taken to world space, as each piece has its own and they could not be
        // compared otherwise.
        for (const auto& piece : road->object().children())
            for (const Vector3& corner : piece->Get<MeshDrawer>()->mesh->vertices()) corners.push_back(piece->ToWorld(corner));
        return corners;
    }

    // Stands before road because members are built in this order, and the road's object needs a
    // running engine.
    FullEngine engine{{}};
    Ref<RoadScript> road = NewObject("Road")->Add<RoadScript>();
};

} // namespace

TEST_F(RoadTest, RunsWithoutGapsFromBehindTheStart) {
    for (const bool endsInCurve : {false, true}) {
        // A new road for each round, so that corners of the earlier one are not in the list.
        road = NewObject("Road")->Add<RoadScript>();
        const auto corners = endsInCurve ? Build({{0, 0, 0}, {0, 0, 40}, {1, 0, 48}, {4, 0, 55}, {9, 0, 61}})
                                         : Build({{0, 0, 0}, {0, 0, 40}, {1, 0, 48}, {4, 0, 55}, {9, 0, 61}, {40, 0, 90}});
        ASSERT_GE(corners.size(), 24u);
        // The road begins 20 units behind the first mark, with its right edge half a width, 1.275,
        // from the middle.
        EXPECT_LT(glm::distance(corners[0], Vector3(1.275f, 0.01f, -20)), 1e-4f);
        for (size_t i = 4; i < corners.size(); i += 4) {
            // Right edges meet right and left meet left: for the second quad, corner 4 lies on 3
            // and corner 5 on 2.
            EXPECT_LT(glm::distance(corners[i], corners[i - 1]), 1e-4f) << i;
            EXPECT_LT(glm::distance(corners[i + 1], corners[i - 2]), 1e-4f) << i;
        }
        EXPECT_GT(corners.back().x, 8) << "to the last mark";
    }
}

TEST_F(RoadTest, StraightPiecesAreCutWhereTheRoadTurns) {
    const auto corners = Build({{0, 0, 0}, {0, 0, 30}, {30, 0, 30}});
    const float mitre = 2.55f;                                // the width times the tangent of half the turn
    // Corners 6 and 7 end the second quad, the one that starts at the first mark. The road turns
    // right, so the left edge is the outer one and reaches to 32.55, while the right one stops at
    // 27.45.
    EXPECT_LT(glm::distance(corners[6], Vector3(-1.275f, 0.01f, 30 + mitre)), 1e-3f);
    EXPECT_LT(glm::distance(corners[7], Vector3(1.275f, 0.01f, 30 - mitre)), 1e-3f);
}

TEST_F(RoadTest, TellsWhenItIsThere) {
    int calls = 0;
    road->loadStageCubemapReflesh = [&] { ++calls; };
    road->object().position({5, 2, 7});
    const auto corners = Build({{0, 2, 0}, {0, 2, 30}, {0, 2, 60}});
    EXPECT_EQ(calls, 1);
    EXPECT_EQ(road->object().ChildAt(0)->name, "road_0");
    // The road's own object was moved to x = 5, yet the road lies where the marks are.
    EXPECT_NEAR(corners[0].x, 1.275f, 1e-4f);
}

TEST_F(RoadTest, LinesThatOnlyTouchDoNotCross) {
    EXPECT_TRUE(RoadScript::JudgeIntersected({0, 0}, {2, 2}, {0, 2}, {2, 0}));
    // These two share the end point (2, 2).
    EXPECT_FALSE(RoadScript::JudgeIntersected({0, 0}, {2, 2}, {2, 2}, {4, 0}));
    EXPECT_FALSE(RoadScript::JudgeIntersected({0, 0}, {1, 0}, {0, 1}, {1, 1}));
}

TEST_F(RoadTest, PostsStandOnBothSidesAndReplaceOlderOnes) {
    const auto border = NewObject("Border")->Add<Builder_SmallBorder>();
    border->routeParent = &BuildRoute({{0, 0, 0}, {0, 0, 4}, {4, 0, 4}})->object();
    border->period = 1;
    border->borderPref = NewObject("Post");
    border->BuildRoadBorders();
    EXPECT_EQ(border->object().childCount(), 0u) << "a template is missing";
    border->buildingPref = border->borderPref;
    for (int i = 0; i < 2; ++i) border->BuildRoadBorders();
    // The route is 8 long, which at a period of 1 makes 8 posts on each side. Building twice still
    // gives 16 and not 32.
    EXPECT_EQ(border->object().childCount(), 16u);
    EXPECT_LT(glm::distance(border->object().ChildAt(0)->worldPosition(), Vector3(-1.25f, 0.01f, 0)), 1e-4f);
}
