#include "engine/core/Engine.h"
#include "game/foundation/path/TargetWalker.h"
#include <gtest/gtest.h>

using namespace game;

namespace {

class Paths : public testing::Test {
protected:
    Ref<FollowPath> Path(const std::vector<Vector3>& places, bool curved) {
        const auto path = NewObject("path")->Add<FollowPath>();
        for (size_t i = 0; i < places.size(); ++i) {
            const auto point = NewObject("point" + std::to_string(i), Ref<SceneObject>(&path->object()));
            point->position(places[i]);
            NewObject("in", point)->position({-1, 0, 0});
            NewObject("out", point)->position({1, 0, 0});
            path->points.push_back(point);
        }
        path->berzierPath = curved;
        return path;
    }
    Ref<TargetWalker> Walker(const Ref<FollowPath>& path) {
        const auto walker = NewObject("walker")->Add<TargetWalker>();
        walker->m_pathController = path;
        walker->m_runningOnlyWhenVisible = false;
        walker->m_speed = 10;
        walker->OnChangeNode = [this](int node, const Ref<SceneObject>&) { passed += std::to_string(node); };
        walker->Run();
        return walker;
    }
    void Frames(int count) {
        for (int i = 0; i < count; ++i) engine.Frame(0.1);
    }
    Engine engine;
    std::string passed;
};

TEST_F(Paths, AreSampledEvenlyAndCloseWhenTheyLoop) {
    const auto open = Path({{0, 0, 0}, {10, 0, 0}, {20, 5, 0}}, true);
    open->pathReturn(true);
    EXPECT_FALSE(open->loop());
    EXPECT_EQ(open->GetBerzierPoints(10).size(), 21u);
    const auto ring = Path({{0, 0, 0}, {10, 0, 0}}, true);
    const auto points = ring->GetBerzierPoints(10);
    EXPECT_EQ(points.size(), 21u);
    EXPECT_EQ(points.front(), points.back());

    const auto there = Path({{0, 0, 0}, {10, 0, 0}}, true);
    there->loop(false);
    there->points.push_back(there->points.front());           // and back again
    EXPECT_EQ(there->GetBerzierPoints(10).back(), Vector3(0, 0, 0));
}

TEST_F(Paths, AreWalkedToAndFroWithPauses) {
    const auto path = Path({{0, 0, 0}, {2, 0, 0}, {4, 0, 0}}, false);
    path->pathReturn(true);
    const auto node = NewObject("node")->Add<NodeBehaviour>();
    node->path = path;
    node->node = 2;
    node->waitTime = 1;
    node->speed = 10;
    const auto walker = Walker(path);
    Frames(10);
    EXPECT_EQ(passed, "012");
    EXPECT_NEAR(walker->object().position().x, 4, 0.01);
    Frames(14);
    EXPECT_EQ(passed.substr(0, 5), "01210");
}

TEST_F(Paths, EndAtTheLastPointOrWhereTheyAreTold) {
    const auto path = Path({{0, 0, 0}, {2, 0, 0}, {4, 0, 0}, {6, 0, 0}}, false);
    path->loop(false);
    const auto walker = Walker(path);
    Frames(20);
    EXPECT_FALSE(walker->m_running);
    EXPECT_NEAR(walker->object().position().x, 6, 0.01);
    walker->setNextNode(1);
    Frames(20);
    EXPECT_FALSE(walker->m_running);
    EXPECT_NEAR(walker->object().position().x, 2, 0.01);

    const auto other = Walker(Path({{0, 0, 0}, {9, 0, 0}, {20, 0, 0}}, false));
    Frames(5);
    EXPECT_LT(other->object().position().x, 8);
    other->setNextNode(1);                                    // where it is heading already
    Frames(20);
    EXPECT_NEAR(other->object().position().x, 9, 0.01);
}

} // namespace
