#pragma once
#include "engine/core/Engine.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "tests/engine/files/TemporaryFolder.h"
#include <gtest/gtest.h>

using namespace game;

/// The game from its start to its end on one device: with the real master data, without screens.
class GameRun {
public:
    explicit GameRun(const std::filesystem::path& device);

    StatusDataBase& holder() const { return *m_Holder; }
    ServerSaveData& save() const { return *m_Holder->savedata; }
    /// As the title screen does, and the way through the tutorial.
    void Load() const;

    Engine engine;

private:
    Ref<StatusDataBase> m_Holder;
};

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
