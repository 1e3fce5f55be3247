#pragma once
#include "tests/world/GameWorld.h"
#include <gtest/gtest.h>

/// A player who has just begun. Time stands still unless a test moves it.
class StatusTest : public testing::Test {
protected:
    StatusTest();
    ~StatusTest() override;

    void Wait(double seconds) { now = now + Duration::Seconds(seconds); }
    /// Starts the game anew on the same device, up to the moment before the save is loaded.
    void Restart();

    DateTime now{2026, 1, 30, 21, 0, 0};
    TemporaryFolder device;
    std::optional<GameWorld> game;
    static ServerSaveData& save() { return GameWorld::save(); }
};
