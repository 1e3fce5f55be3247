#pragma once
#include "game/TouchDriver.h"

namespace game {

/// Plays the tutorial by touch, as a beginner who does what the navigator says: reads, presses what lies in the light, and drives.
class GuidedPlayer {
public:
    explicit GuidedPlayer(Pilot& player) : m_Player(player), m_Driver(player) {}

    /// To the end of the tutorial. `look` is called before each thing that the player does, with its name; `wait` in each frame
    /// in which there is nothing to do.
    void Follow(const std::function<void(const std::string& what)>& look = {}, const std::function<void()>& wait = [] {});

private:
    /// What is to be done now; empty while the player can only wait.
    std::string Next();
    void Act(const std::string& what);
    void Do(const std::string& what);
    void Drive();

    Pilot& m_Player;
    TouchDriver m_Driver;
    std::function<void(const std::string& what)> m_Look;
};

} // namespace game
