#pragma once
#include "engine/run/FullEngine.h"
#include "engine/run/Pilot.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "tests/engine/files/TemporaryFolder.h"

using namespace game;

/// The built content, as the game reads it.
std::filesystem::path ContentFolder();

/// What a test wants to be different.
struct WorldSetup {
    std::function<void()> addClasses;                         // of the rooms that stand after `car`
    std::filesystem::path device;                             // on which somebody has played before; empty: a new one
    std::filesystem::path ownContent;                         // resources that take the place of the game's
    bool loadsSave = true;                                    // else the save waits on the device, as before the title
    int width = 540, height = 960;                            // of the picture
    DisplayMode display = DisplayMode::None;
};

/// The game on a device of its own, without the way from the splash to the menu: its content, its main object with all services,
/// the master rows, and a player who has just passed the tutorial. The scene is empty.
///
///     GameWorld world({.addClasses = AddAllClasses});
///     world.player.Tap("Dialog_Basic/Button1");
class GameWorld {
public:
    explicit GameWorld(const WorldSetup& setup = {});

    static StatusDataBase& holder();
    static ServerSaveData& save() { return *holder().savedata; }
    static CurrentDatas& current();
    /// Nothing blocks touches.
    static bool isTouchable();

    /// Until touches count again.
    GameWorld& Settle(double limit = 10);
    /// Until nothing of the old scene is left.
    GameWorld& ChangeScene(const std::string& name);
    /// On an object that stays.
    void Start(FrameTask task);
    /// Runs the task to its end; false when it takes more than so many frames.
    bool Finish(FrameTask task, int frames = 1000);
    /// What is on the device when its battery is pulled out now, after what was saved had its moment to reach the disk.
    static std::unique_ptr<TemporaryFolder> DeviceAfterKill();

    FullEngine engine;
    Pilot player;
};

/// Puts the main object, the master rows and the player's save into an engine that has the game's content.
void BeginWorld(Engine& engine, bool loadsSave = true);
