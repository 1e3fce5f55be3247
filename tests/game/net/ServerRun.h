#pragma once
#include "engine/files/WebRequest.h"
#include "engine/run/FullEngine.h"
#include "game/foundation/Game.h"
#include "game/net/ServerSettings.h"
#include "server/GameServer.h"
#include "tests/engine/files/TemporaryFolder.h"
#include <gtest/gtest.h>

using namespace game;

/// The packaged content of a game, with the bundles beside it.
struct ServerContent {
    explicit ServerContent(const std::string& settings = "{}");
    std::filesystem::path content() const { return folder.path / "content"; }

    const TemporaryFolder folder;
};

/// The game's own server and an engine that speaks with it, without the game around them.
class ServerTest : public testing::Test {
protected:
    ServerTest();

    /// Waits for the end of the transfer.
    std::shared_ptr<WebRequest> Finish(std::shared_ptr<WebRequest> request);
    bool Finish(FrameTask task);
    std::string addressOf(const std::string& path) const;       // on the secure host

    const ServerContent files;
    const TemporaryFolder device;
    FullEngine engine;
    GameServers& servers;
};
