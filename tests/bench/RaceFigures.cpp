#include "game/Classes.h"
#include "game/flow/ScreenTransition.h"
#include "game/presentation/cutscenes/RaceStartCutscene.h"
#include "game/race/cars/AcceleratorManager.h"
#include "game/race/cars/PlayerCarManager.h"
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

/// As a player waits: a frame lasts as long as it computes.
static double SecondsUntil(const std::function<bool()>& condition) {
    using Clock = std::chrono::steady_clock;
    constexpr double shortest = 1 / 60.0;
    double waited = 0;
    for (double frame = shortest; !condition(); waited += frame) {
        const auto began = Clock::now();
        Engine::Running().Frame(frame);
        frame = std::max(shortest, std::chrono::duration<double>(Clock::now() - began).count());
    }
    return waited;
}

/// With pictures.
static void MeasureWays() {
    const GameWorld world({.addClasses = AddAllClasses, .display = DisplayMode::Offscreen});
    Pilot player(Engine::Running());
    player.WaitFor([] { return ScreenTransition::instance() && !ScreenTransition::isChanging(); }).Wait(1);
    RacePlay play(player);
    play.Choose("STG_B_00000001_01");
    Row("From choosing a race to its start cutscene", 1.5, SecondsUntil([] { return bool(Find<RaceStartCutscene>()); }), "s");
    player.Tap("CutsceneOverrayCanvas/Skip");
    Row("From skipping it to the countdown", 1, SecondsUntil([] { return RacePlay::car().accelManager()->isCountDown(); }), "s");
}

void MeasureRace() {
    MeasureSimulation();
    MeasureWays();
}
