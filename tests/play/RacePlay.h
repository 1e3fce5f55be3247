#pragma once
#include "game/foundation/Game.h"
#include "game/gamedata/Assortement.h"
#include "game/TouchDriver.h"

using namespace game;

/// Plays races by touch, with all that stands around them.
class RacePlay : public TouchDriver {
public:
    using TouchDriver::TouchDriver;

    /// As the stages' screen does.
    void Choose(const std::string& stage, Difficulty difficulty = Difficulty::Easy);
    /// Chooses a stage and waits for the start cutscene.
    RacePlay& Enter(const std::string& stage, Difficulty difficulty = Difficulty::Easy);
    RacePlay& SkipCutscene();

    /// Lifts the thumb, opens the pause menu, waits a while, and goes on as before.
    void Pause();
};
