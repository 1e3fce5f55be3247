#pragma once
#include "engine/run/Pilot.h"
#include "game/foundation/Game.h"
#include "game/gamedata/Assortement.h"
#include "game/race/Forward.h"

using namespace game;

/// Plays races by touch, with one thumb.
class RacePlay {
public:
    explicit RacePlay(Pilot& player) : m_Player(player) {}

    /// As the stages' screen does.
    void Choose(const std::string& stage, Difficulty difficulty = Difficulty::Easy);
    /// Chooses a stage and waits for the start cutscene.
    RacePlay& Enter(const std::string& stage, Difficulty difficulty = Difficulty::Easy);
    RacePlay& SkipCutscene();

    void thumb(bool isDown);
    /// The first one that is asked for.
    void Swipe();
    /// Lifts the thumb, opens the pause menu, waits a while, and goes on as before.
    void Pause();

    /// Lets frames pass, and what the player does in each, until the condition holds.
    void Until(const std::function<bool()>& condition, const std::function<void()>& play, const std::string& what);
    /// From the countdown to the goal: revs into the sweet spot, holds the pedal while the engine is cool enough, and swipes.
    void DriveToGoal(const std::function<void()>& eachFrame = {});
    /// Through all that the result shows, into the menu.
    void LeaveResult();

    static LevelGameManager& race();
    static PlayerCarManager& car();

private:
    Vector2 m_Place{300, 200};                                // pixels
    Pilot& m_Player;
    bool m_IsDown = false;
    int m_Rest = 0;                                           // frames until the next swipe
};
