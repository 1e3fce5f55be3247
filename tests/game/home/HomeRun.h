#pragma once
#include "engine/run/FullEngine.h"
#include "engine/run/Pilot.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/ui/screens/MenuGUIContentBase.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "tests/engine/files/TemporaryFolder.h"
#include <gtest/gtest.h>

using namespace game;

/// The game's own menu, with all content, from the moment after the title. The player plays by touch.
class HomeRun {
public:
    explicit HomeRun(const std::filesystem::path& device);

    /// Until the screen of that key has arrived and can be touched.
    void Arrive(const std::string& key);
    /// Between two pixels, whatever lies there.
    void Swipe(Vector2 from, Vector2 to);
    /// Until touches count again.
    void Settle();

    FullEngine engine;
    Pilot player;
};

class HomeTest : public testing::Test {
protected:
    HomeTest() : run(std::make_unique<HomeRun>(device.path)) {}

    Pilot& player() { return run->player; }
    static MenuGUIRoot& root() { return *MenuGUIRoot::current(); }
    static ServerSaveData& save() { return *StatusDataBase::current(); }
    static std::string shownKey() { return MenuGUIContentBase::current()->object().name; }
    /// One screen can be seen, it is the last one of the way, and touches count.
    static void ExpectSound(const std::string& after);
    std::string TextOf(std::string_view path) const;

    void Open(const std::string& key) {
        root().LoadScreenContent(key);
        run->Arrive(key);
    }
    /// The battery is pulled out and put back.
    void Kill();

    TemporaryFolder device, deviceAfterKill;
    std::unique_ptr<HomeRun> run;
};
