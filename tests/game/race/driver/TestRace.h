/*
 * Sets up a race for tests and steps it by hand. Gaps in the given setup are filled before the
 * race is built on an engine of its own. Tests then pass frames, 0.02 s long unless told
 * otherwise, or wait for a condition.
 */
#pragma once
#include "game/race/cars/AcceleratorManager.h"
#include "game/race/cars/PlayerCarManager.h"
#include "game/race/cars/RivalCarManager.h"
#include "game/race/driver/LevelGameManager.h"
#include "tools/drive/SimulatedPlayer.h"

using namespace drive;

// A base listed before RaceRun, so the engine exists when RaceRun is given it and outlives it.
struct OwnEngine {
    std::unique_ptr<FullEngine> engine = std::make_unique<FullEngine>(EngineSetup());
};

/// A race of an ordinary car, with the countdown just begun.
struct TestRace : OwnEngine, RaceRun {
    explicit TestRace(Setup setup = {}) : RaceRun(*engine, Complete(std::move(setup))) {}

    void Frames(int count, double frame = 0.02) const {
        for (int i = 0; i < count; ++i) engine->Frame(frame);
    }
    template <class Test> void Until(Test test, int most = 20000) const {
        for (int i = 0; !test(); ++i) {
            // By default 20001 frames, about 400 s of race, pass before this.
            if (i > most) throw std::runtime_error("it never happens");
            Frames(1);
        }
    }
    void PassCountDown() const {
        Until([this] { return !player().accelManager()->isCountDown(); });
    }

private:
    static Setup Complete(Setup setup) {
        if (setup.stage.empty()) setup.stage = "STG_B_00000001_01";
        if (setup.strength.topSpeed == 0) setup.strength = {1500, 1500, 1500, 1500};
        return setup;
    }
};
