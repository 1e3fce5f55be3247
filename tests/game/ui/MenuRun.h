#pragma once
#include "engine/run/FullEngine.h"
#include "engine/run/Pilot.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/ui/screens/MenuGUIContentBase.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "tests/engine/files/TemporaryFolder.h"
#include <gtest/gtest.h>

using namespace game;

/// A screen that notes how it is treated.
class Page : public MenuGUIContentBase {
public:
    std::vector<std::string> notes;
    bool isFailing = false;                                   // in each of its tasks
    bool isAsking = false;                                    // in `Initialize`
    bool isStaying = false;                                   // objects when the player wants to leave by a tab

    void OnPreInitialize(bool isStart, bool isTriggerBackButton) override;
    FrameTask Initialize(bool isStart, bool isTriggerBackButton) override;
    FrameTask OnHide(bool isDestroy) override;
    FrameTask OnMoveScreenTriggeredCommon(std::string commonKey) override;

private:
    void FailIfAsked() const;
};

/// The menu scene with screens of the tests' own, on a new device.
class MenuTest : public testing::Test {
protected:
    MenuTest();

    /// Loads the menu scene and waits until its first screen has arrived.
    void OpenMenu();
    /// Shows the screen and waits until it has arrived.
    void Open(const std::string& key);
    /// Waits until nothing moves any more.
    void Settle();

    static MenuGUIRoot& root() { return *MenuGUIRoot::current(); }
    static Page& shown() { return dynamic_cast<Page&>(*MenuGUIContentBase::current()); }
    static std::string shownKey() { return shown().object().name; }
    /// The keys of all screens that can be seen or touched; one, or something is wrong.
    static std::vector<std::string> ActiveScreens();
    static ServerSaveData& save() { return *StatusDataBase::current(); }

    const TemporaryFolder device;
    FullEngine engine;
    Pilot player;
};
