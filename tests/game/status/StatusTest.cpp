#include "tests/game/status/StatusTest.h"

StatusTest::StatusTest() {
    DateTime::Clock([this] { return now; });
    game.emplace(device.path);
    game->Load();
}

StatusTest::~StatusTest() { DateTime::Clock({}); }
