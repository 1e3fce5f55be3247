#pragma once
#include "engine/run/Pilot.h"
#include "game/race/Forward.h"

namespace game {

/// Drives a race by touch, with one thumb, as somebody who knows the game.
class TouchDriver {
public:
    explicit TouchDriver(Pilot& player) : m_Player(player) {}

    void thumb(bool isDown);
    /// The first one that is asked for.
    void Swipe();

    /// Lets frames pass, and what the player does in each, until the condition holds.
    void Until(const std::function<bool()>& condition, const std::function<void()>& play, const std::string& what);
    /// From the countdown to the goal: revs into the sweet spot, holds the pedal while the engine is cool enough, and swipes.
    void DriveToGoal(const std::function<void()>& eachFrame = {});

    /// Through all that the result shows, into the menu. `look` is called with each button's path before it is pressed.
    void LeaveResult(const std::function<void(const std::string& button)>& look = {});

    static LevelGameManager& race();
    static PlayerCarManager& car();

protected:
    Pilot& m_Player;
    bool m_IsDown = false;

private:
    Vector2 m_Place{0};                                       // of the thumb, in pixels
    int m_Rest = 0;                                           // frames since the last swipe
};

} // namespace game
