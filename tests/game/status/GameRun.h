#pragma once
#include "engine/core/Engine.h"
#include "game/gamedata/status/StatusDataBase.h"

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
