#pragma once
#include "tests/world/MenuWorld.h"
#include <gtest/gtest.h>

/// A screen that notes how it is treated.
class Page : public MenuGUIContentBase {
public:
    std::vector<std::string> notes;
    std::string given;                                        // by whoever opened it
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

/// The menu scene with screens of the tests' own.
class MenuTest : public testing::Test, protected MenuWorld {
protected:
    MenuTest();

    static Page& shown() { return dynamic_cast<Page&>(*MenuGUIContentBase::current()); }
};
