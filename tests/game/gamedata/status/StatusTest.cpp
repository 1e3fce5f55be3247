#include "tests/game/gamedata/status/StatusTest.h"

StatusTest::StatusTest() {
    DateTime::Clock([this] { return now; });
    game.emplace(WorldSetup{.device = device.path});
}

StatusTest::~StatusTest() { DateTime::Clock({}); }

void StatusTest::Restart() {
    game.reset();
    game.emplace(WorldSetup{.device = device.path, .loadsSave = false});
}
