#pragma once
#include "game/gamedata/status/CurrentDatas.h"
#include "tests/world/MenuWorld.h"
#include <gtest/gtest.h>

/// The game's own menu from the moment after the title. The player plays by touch.
class HomeTest : public testing::Test {
protected:
    explicit HomeTest(DisplayMode display = DisplayMode::None);

    Pilot& player() { return world->player; }
    static MenuGUIRoot& root() { return MenuWorld::root(); }
    static ServerSaveData& save() { return GameWorld::save(); }
    static CurrentDatas& current() { return GameWorld::current(); }
    static std::string shownKey() { return MenuWorld::shownKey(); }
    /// One screen can be seen, it is the last one of the way, and touches count.
    static void ExpectSound(const std::string& after);

    bool isInteractable(std::string_view button);
    /// Of the shown screen's list, from 0.
    static std::string icon(int number);

    /// Between two pixels, whatever lies there.
    void Swipe(Vector2 from, Vector2 to);
    /// Until the car in the garage is the chosen one.
    void WaitForCar();
    /// The battery is pulled out and put back.
    void Kill();

    std::unique_ptr<TemporaryFolder> device;                  // after a kill
    std::unique_ptr<MenuWorld> world;

private:
    void Begin();

    DisplayMode m_Display;
};
