#include "game/Classes.h"
#include "tests/bench/Table.h"
#include "tests/play/RacePlay.h"
#include "tests/world/GameWorld.h"
#include "tools/drive/SimulatedPlayer.h"
#include <chrono>

/// Of the race alone, on one core.
static void MeasureSimulation() {
    using namespace drive;
    FullEngine engine({});
    double seconds = 0;
    const auto drive = [&] {
        const RaceRun race(engine, {.stage = "STG_B_00000001_05", .strength = {800, 800, 800, 800}});
        const double began = Time().sinceStart();
        Drive(engine, race, AllSkills()[1]);
        seconds = Time().sinceStart() - began;
    };
    Row("A minute of racing without pictures", 120, TimeOf(drive) * 60 / seconds * 1000, "ms");
}

/// With pictures. What waits for time takes it, whatever the machine; all else takes as long as it computes.
static void MeasureWays() {
    const GameWorld world({.addClasses = AddAllClasses, .display = DisplayMode::Offscreen});
    Pilot player(Engine::Running(), 1 / 30.0);
    RacePlay play(player);
    const auto secondsOf = [](const std::function<void()>& way) {
        using Clock = std::chrono::steady_clock;
        const double began = Time().sinceStart();
        const auto computing = Clock::now();
        way();
        return std::max(std::chrono::duration<double>(Clock::now() - computing).count(), Time().sinceStart() - began);
    };
    Row("From choosing a race to its start cutscene", 1.5, secondsOf([&] { play.Enter("STG_B_00000001_01"); }), "s");
    Row("From skipping it to the countdown", 1, secondsOf([&] { play.SkipCutscene(); }), "s");
}

void MeasureRace() {
    MeasureSimulation();
    MeasureWays();
}
