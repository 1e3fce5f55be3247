/*
 * Checks particles and trails by running an undrawn engine in frames of 0.1 s and reading counts
 * and bounds. Particles are followed from birth by hand to the death of the last one; a trail is
 * followed through a new parent and a copy. Time scale and frame count together decide every age,
 * so the order of calls matters.
 */
#include "engine/core/Engine.h"
#include "engine/picture/drawers/ParticleDrawer.h"
#include "engine/picture/drawers/RibbonDrawer.h"
#include <gtest/gtest.h>

using namespace engine;

namespace {

class Air : public testing::Test {
protected:
    void Frames(int count) {
        for (int i = 0; i < count; ++i) engine.Frame(0.1);
    }
    Engine engine;
};

TEST_F(Air, ParticlesComeAtTheirRateAndDie) {
    const auto parent = NewObject("parent")->Add<ParticleDrawer>();
    const auto child = NewObject("child", Ref<SceneObject>(&parent->object()))->Add<ParticleDrawer>();
    for (const auto& particles : {parent, child}) {
        particles->rate = 50;
        particles->burst = 5;
        particles->lifetime = {1, 1};
        particles->playOnStart = false;
    }
    Time().scale(0);
    // Half a second at 50 a second gives 25, and the burst adds 5: 30.
    parent->Simulate(0.5f, true);                             // by hand, whatever the time scale, with those below
    EXPECT_NEAR(double(child->count()), 30, 1);
    Frames(20);
    EXPECT_NEAR(double(child->count()), 30, 1);
    Time().scale(1);
    parent->Stop();
    // The youngest are now 0.5 s old and live 1 s; eight more frames make it 1.3 s.
    Frames(5);
    EXPECT_TRUE(parent->playing());                           // the living live on
    Frames(8);
    EXPECT_FALSE(parent->playing());
    EXPECT_EQ(parent->bounds().size(), Vector3(0));

    parent->Play();
    Frames(1);
    EXPECT_GT(child->count(), 0u);
    parent->object().SetActive(false);
    EXPECT_EQ(parent->count() + child->count(), 0u);
}

TEST_F(Air, TrailsStayInTheWorld) {
    const auto trail = NewObject("trail")->Add<TrailDrawer>();
    // Far longer than the 0.6 s that pass here, so no place expires.
    trail->seconds = 10;
    for (int i = 0; i < 5; ++i) {
        trail->object().position({float(i), 0, 0});
        Frames(1);
    }
    ASSERT_EQ(trail->count(), 5u);
    const auto carrier = NewObject("carrier");
    carrier->position({0, 50, 0});
    trail->emitting = false;
    trail->object().SetParent(carrier, Keep::Local);
    Frames(1);
    EXPECT_LT(trail->bounds().low().y, 1);                    // its places did not move along
    const auto copy = Instantiate(Ref<SceneObject>(&trail->object()))->Get<TrailDrawer>();
    EXPECT_EQ(copy->count(), 0u);
}

} // namespace
