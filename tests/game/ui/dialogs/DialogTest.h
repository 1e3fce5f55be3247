#pragma once
#include "game/ui/dialogs/MenuGUIDialogBasic.h"
#include "game/ui/dialogs/MenuGUIDialogParameter.h"
#include "tests/world/GameWorld.h"
#include <gtest/gtest.h>

/// The dialogs with their own templates, in an empty scene.
class DialogTest : public testing::Test, protected GameWorld {
protected:
    DialogTest() : GameWorld({.width = 1080, .height = 1920}) {}

    /// To another empty one.
    void ChangeScene();
    static size_t openCount() { return MenuGUIDialogParameter::current().size(); }
};
