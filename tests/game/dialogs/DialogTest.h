#pragma once
#include "engine/run/FullEngine.h"
#include "engine/run/Pilot.h"
#include "game/gamedata/status/ServerSaveData.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/ui/dialogs/MenuGUIDialogBasic.h"
#include "game/ui/dialogs/MenuGUIDialogParameter.h"
#include "tests/engine/files/TemporaryFolder.h"
#include <gtest/gtest.h>

using namespace game;

/// The dialogs with their own templates, in an empty scene. `Elsewhere` is another one.
class DialogTest : public testing::Test {
protected:
    DialogTest();

    /// Waits until nothing comes or goes any more.
    void Settle();
    /// On an object that stays.
    void Run(FrameTask task);
    void ChangeScene();
    static bool isTouchable();
    static size_t openCount() { return MenuGUIDialogParameter::current().size(); }
    static ServerSaveData& save() { return *StatusDataBase::current(); }

    const TemporaryFolder device;
    FullEngine engine;
    Pilot player;
};
