#pragma once
#include "game/car/assembler/SetParts.h"
#include "tests/world/GameWorld.h"
#include <gtest/gtest.h>

/// A world with an assembler of its own, which says nothing in the log.
class AssemblerTest : public testing::Test {
protected:
    explicit AssemblerTest(const WorldSetup& setup = {})
        : world(setup), parts(NewObject("SetParts")->Add<SetParts>()), stand(NewObject("Stand")) {
        stand->position({3, 0.5f, -2});
        parts->Target(stand);
        world.engine.onLog.Add([this](const LogEntry& entry) { log += entry.text + entry.trace + "\n"; });
    }
    void TearDown() override {
        world.player.Frames(1);
        EXPECT_EQ(log, "");
    }

    /// A car in place of the last one.
    Ref<SceneObject> Build(const std::string& carId, const ExteriorCustomState& look = {}) {
        Destroy(parts->GeneratingCar());
        EXPECT_TRUE(world.Finish(parts->ApplyCustomizeData(carId, look), 5000));
        EXPECT_TRUE(world.Finish(parts->CarSetup(true)));
        return parts->Result();
    }
    const BodyManager& body() const { return *parts->GenObj.bodyManager; }

    GameWorld world;
    std::string log;
    Ref<SetParts> parts;
    Ref<SceneObject> stand;
};
