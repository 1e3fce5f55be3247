/*
 * Finds the goals of a stage by letting simulated drivers race it: the points to clear it, the
 * times for bronze, silver and gold, and the pace of the rival. StrengthsFor picks the strength,
 * DriveOften races with it and averages the runs, and SetClearPoints and MeasureStage turn the
 * averages into goals. The former writes them into the stage, the latter returns them. Both count
 * on the order of AllSkills, from clumsy to excellent.
 */
#include "tools/drive/GoalTimes.h"
#include "engine/files/Files.h"
#include "engine/values/Text.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"
#include "tools/courses/Route.h"
#include <cmath>

namespace drive {

// ---------------------------------------------------------------------------------------------------------- strength

namespace {

/// From the first course of an area to its last.
struct Rise {
    float first, last;
};
using Area = std::array<Rise, 4>;

// The outer index is the group less one, the inner one the difficulty.
constexpr std::array<Area, 5> areas{{
    {{{380, 800}, {1200, 1600}, {2000, 2600}, {3000, 3900}}},
    {{{900, 1300}, {1700, 2100}, {2700, 3200}, {3900, 4700}}},
    {{{1400, 1800}, {2200, 2700}, {3300, 3800}, {4700, 5400}}},
    {{{1900, 2300}, {2800, 3300}, {3900, 4500}, {5400, 6200}}},
    {{{2400, 2900}, {3400, 4000}, {4600, 5300}, {6200, 7200}}},
}};
using Steps = std::array<std::array<float, 4>, 3>;            // of the three stages of a group
constexpr Steps matches{{{400, 700, 1000, 1400}, {1100, 1800, 2700, 3400}, {2600, 4000, 5200, 6400}}};
constexpr Steps events{{{700, 1300, 2100, 3100}, {1300, 2000, 2800, 3700}, {2300, 3600, 5000, 6250}}};
constexpr std::array<float, 4> everyDay{800, 1500, 2400, 3600};

} // namespace

// The id must have four parts. A number past 3 for kinds A and U, or a group past 5 for the
// ordinary stages, makes `at` throw.
std::array<float, 4> StrengthsFor(const StageMaster& stage) {
    const auto parts = Split(stage.id(), '_');                // STG, kind, group, number
    int group = 1, number = 1;
    ParseNumber(parts[2], group);
    ParseNumber(parts[3], number);
    if (parts[1] == "A") return matches.at(size_t(number - 1));
    if (parts[1] == "U") return events.at(size_t(number - 1));
    if (parts[1] == "D") return everyDay;
    const Area& area = areas.at(size_t(group - 1));
    std::array<float, 4> strengths;
    // Five stages climb from first to last in quarters: the third of the first area has 380 + 420
    // * 0.5 = 590 at the lowest difficulty.
    for (size_t i = 0; i < strengths.size(); ++i) strengths[i] = std::lerp(area[i].first, area[i].last, float(number - 1) / 4);
    return strengths;
}

// ------------------------------------------------------------------------------------------------------------- times

static constexpr int races = 20;                              // of each player: luck evens out

struct Mean {
    float time = 0, points = 0;
    std::array<float, 3> thirds{};                            // seconds for each third of the way
    // DriveOften sorts these, as both methods below need: usuallyWithin reads entry 20 * 4 / 5 - 1
    // = 15, the sixteenth fastest.
    std::vector<float> times;                                 // the fastest first
    float slowest() const { return times.back(); }
    /// Four races out of five are no slower.
    float usuallyWithin() const { return times[races * 4 / 5 - 1]; }
};

static Mean DriveOften(Engine& engine, const RaceRun::Setup& setup, const Skill& skill) {
    Mean mean;
    for (uint64_t seed = 1; seed <= races; ++seed) {
        RaceRun::Setup one = setup;
        one.seed = seed;
        const RaceRun race(engine, one);
        const auto [first, second, time] = Drive(engine, race, skill, 1 / 30.0, seed);
        mean.time += time / races;
        mean.times.push_back(time);
        // Drive gives times since the start, hence the differences: 20, 41 and 63 seconds make
        // thirds of 20, 21 and 22.
        for (const auto& [third, seconds] : {std::pair{0, first}, {1, second - first}, {2, time - second}})
            mean.thirds[size_t(third)] += seconds / races;
        for (const int points : race.spectator().points) mean.points += float(points) / float(races * race.spectator().points.size());
    }
    std::ranges::sort(mean.times);
    return mean;
}

/// The rival is paced by thirds, and loses half the time until it has its speed.
static std::array<int, 3> PaceLike(const Mean& drive, float zeroTo100, float raceLength) {
    constexpr float hundredKmH = 12.5f;                       // units a second
    std::array<float, 3> speeds;
    for (size_t i = 0; i < speeds.size(); ++i) speeds[i] = 1 / drive.thirds[i];
    // Gaining speed evenly costs half the time it takes. With a zeroTo100 of 4 and a mean speed of
    // 15 units a second, 4 * 15 / 12.5 / 2 = 2.4 seconds are lost, so a first third of 22.4 counts
    // as 20.
    speeds[0] = 1 / (drive.thirds[0] - zeroTo100 * raceLength / drive.time / hundredKmH / 2);
    const float middle = (speeds[0] + speeds[1] + speeds[2]) / 3;
    std::array<int, 3> pace;
    // Per cent above or below the mean speed. The thirds are equally long, so 1 / seconds will do
    // as speed: 20, 20 and 25 seconds give 7, 7 and -14.
    for (size_t i = 0; i < pace.size(); ++i) pace[i] = int(std::lround((speeds[i] / middle - 1) * 100));
    return pace;
}

static float ToHalves(float seconds) { return std::ceil(seconds * 2) / 2; }
static float ToTenths(float seconds) { return std::ceil(seconds * 10) / 10; }

void SetClearPoints(Engine& engine, StageMaster& stage, const Course& course) {
    constexpr float shareOfOrdinary = 0.8f;                   // in the middle of the borders of the grades
    constexpr int moreEachCurve = 3;
    stage.clearPoint({100});                                  // misses cost a share of it: let them cost the same in each run
    const float strength = StrengthsFor(stage)[0];
    const Mean usual =
        DriveOften(engine, {.stage = stage.id(), .course = course, .strength = {strength, strength, strength, strength}}, AllSkills()[1]);
    const int curves = int(stage.speedDownCurve().size());
    // Starts lower so that the middle curve gets the full value: 100 points and 5 curves give 125
    // - 6 = 119, then 122, 125, 128 and 131.
    const int first = int(usual.points / shareOfOrdinary) - moreEachCurve * (curves - 1) / 2;
    std::vector<int> points{first};                           // never read: the first curve takes the second entry
    for (int curve = 0; curve < curves; ++curve) points.push_back(first + moreEachCurve * curve);
    stage.clearPoint(std::move(points));
}

StageTimes MeasureStage(Engine& engine, const StageMaster& stage, Difficulty difficulty, const Course& course) {
    const float strength = StrengthsFor(stage)[size_t(difficulty)];
    const auto drive = [&](const Skill& skill, float share) {
        const float value = strength * share;
        return DriveOften(
            engine,
            {.stage = stage.id(), .difficulty = difficulty, .course = course, .strength = {value, value, value, value}, .hasSkills = true},
            skill);
    };
    const Skill &clumsy = AllSkills()[0], &ordinary = AllSkills()[1], &excellent = AllSkills()[2];
    const Mean late = drive(clumsy, 1), usual = drive(ordinary, 1), best = drive(excellent, 1);
    StageTimes times{late.time, usual.time, best.time, late.points, usual.points, best.points, 0, 0, 0, {}};
    const float middle = std::round((late.time + usual.time) * 5) / 10;
    // Whoever has just begun wins the first race of all, with a second to spare.
    const bool isFirstOfAll = stage.id() == "STG_B_00000001_01" && difficulty == Difficulty::Easy;
    // The midpoint between clumsy and ordinary caps bronze, unless four ordinary races in five
    // need longer: a slowest of 61.3, a middle of 61.2 and a usual 60.74 give the greater of 61.2
    // and 60.8.
    times.bronze = isFirstOfAll ? ToHalves(late.slowest()) + 1
                                : std::max(std::min(ToHalves(usual.slowest()), middle), ToTenths(usual.usuallyWithin()));
    // The cap keeps silver at least half a second below bronze, as the next line does for gold
    // below silver, even where more strength gains little.
    times.silver = std::min(ToHalves((drive(ordinary, 1.25f).time + drive(excellent, 1.25f).time) / 2), times.bronze - 0.5f);
    times.gold = std::min(ToHalves(drive(excellent, 1.5f).slowest()), times.silver - 0.5f);
    // The rival's car must be in the master data, as its entry is used at once. The pace comes
    // from the ordinary drive at plain strength, not from the goals above.
    times.pace = PaceLike(usual, MasterDataManager::rivalCars()[stage.rivalCarId()]->zeroto100(), stage.raceLength());
    return times;
}

Course ReadCourseFile(const std::filesystem::path& file) {
    Course course;
    for (const auto& mark : courses::Route(courses::ReadCourse(Files::Read(file))).marks) course.push_back({mark.position, mark.straight});
    return course;
}

} // namespace drive
