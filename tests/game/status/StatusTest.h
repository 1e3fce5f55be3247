#pragma once
#include "tests/engine/files/TemporaryFolder.h"
#include "tests/game/status/GameRun.h"
#include <gtest/gtest.h>

/// A player who has just begun. Time stands still unless a test moves it.
class StatusTest : public testing::Test {
protected:
    StatusTest();
    ~StatusTest() override;

    void Wait(double seconds) { now = now + Duration::Seconds(seconds); }

    DateTime now{2026, 1, 30, 21, 0, 0};
    TemporaryFolder device;
    std::optional<GameRun> game;
    ServerSaveData& save() { return game->save(); }
};
