#include "tests/bench/Table.h"
#include "tools/drive/SimulatedPlayer.h"

using namespace drive;

void MeasureRace() {
    FullEngine engine({});
    const Course course =
        CourseMaker().Straight(120).Bend(64, 90).Straight(140).Bend(64, -90).Straight(160).Bend(80, -90).Straight(140).Bend(80, 90).Straight(280).marks();
    constexpr double frame = 1 / 30.0;
    double seconds = 0;
    const auto drive = [&] {
        const RaceRun race(engine, {.stage = "STG_B_00000001_05", .course = course, .strength = {800, 800, 800, 800}});
        const double began = Time().sinceStart();
        Drive(engine, race, AllSkills()[1], frame);
        seconds = Time().sinceStart() - began;
    };
    Row("A minute of racing without pictures", 120, TimeOf(drive) * 60 / seconds * 1000, "ms");
}
