#include "game/Classes.h"
#include "game/flow/ScreenTransition.h"
#include "game/presentation/cutscenes/RaceStartCutscene.h"
#include "game/presentation/effects/QualityController.h"
#include "game/race/cars/AcceleratorManager.h"
#include "game/race/cars/PlayerCarManager.h"
#include "game/Tour.h"
#include "tests/bench/Table.h"
#include "tests/play/RacePlay.h"
#include "tests/world/GameWorld.h"
#include "tools/drive/SimulatedPlayer.h"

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

/// The chase view, from the start of the race on.
static void MeasurePicture(RacePlay& play) {
    play.thumb(true);
    SecondsUntil([] { return RacePlay::car().accelManager()->IsCarStarted(); });
    const auto [middle, slowest] = TimesOfFrames(300, 1 / 60.0);
    Row("A picture of the race", 10, middle, "ms");
    Row("The slowest hundredth of them", 15, slowest, "ms");
    Row("Memory of the whole game, measured alone", 300, MemoryInUse(), "MiB");
}

/// With pictures, as good as the game draws them on this machine.
static void MeasureWays() {
    const GameWorld world({.addClasses = AddAllClasses, .display = DisplayMode::Offscreen});
    QualityController::GetInitialQuality();
    Pilot player(Engine::Running());
    player.WaitFor([] { return ScreenTransition::instance() && !ScreenTransition::isChanging(); }).Wait(1);
    RacePlay play(player);
    play.Choose("STG_B_00000001_01");
    Row("From choosing a race to its start cutscene", 1.5, SecondsUntil([] { return bool(Find<RaceStartCutscene>()); }), "s");
    player.Tap("CutsceneOverrayCanvas/Skip");
    Row("From skipping it to the countdown", 1, SecondsUntil([] { return RacePlay::car().accelManager()->isCountDown(); }), "s");
    MeasurePicture(play);
}

void MeasureRace() {
    MeasureSimulation();
    MeasureWays();
}
