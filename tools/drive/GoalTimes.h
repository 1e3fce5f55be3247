#pragma once
#include "game/gamedata/master/Forward.h"
#include "tools/drive/SimulatedPlayer.h"

namespace drive {

/// The strength for which a stage is made: each of a car's four values, in the order of the difficulties. The table in
/// `content/master/README.md` says the same.
std::array<float, 4> StrengthsFor(const StageMaster& stage);

/// What players of different skill need for one difficulty of a stage, with the strength that it asks for, and what follows.
struct StageTimes {
    float clumsy, ordinary, excellent;                        // seconds
    float clumsyPoints, ordinaryPoints, excellentPoints;      // of a curve, in the mean
    float bronze, silver, gold;                               // goal times
    std::array<int, 3> pace;                                  // of a rival who drives like the ordinary player, in percent
};
/// Gives the stage clear points with which an ordinary player gets a small boost out of most curves, and an excellent one the largest.
void SetClearPoints(Engine& engine, StageMaster& stage, const Course& course);
StageTimes MeasureStage(Engine& engine, const StageMaster& stage, Difficulty difficulty, const Course& course);

/// The road of a course as its author wrote it.
Course ReadCourseFile(const std::filesystem::path& file);

} // namespace drive
