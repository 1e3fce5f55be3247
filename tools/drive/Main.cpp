#include "engine/files/Files.h"
#include "engine/values/Format.h"
#include "game/gamedata/master/StageMasters.h"
#include "tools/drive/GoalTimes.h"
#include <cstdio>
#include <iostream>

// drive [--write] [STAGE …]
//
// Drives every stage, or those whose ids begin so, with a clumsy, an ordinary and an excellent player, and prints the goal times that
// follow. `--write` puts them into the stages' rows, with clear points that suit the curves, and lets each rival drive like the ordinary
// player. Run it from the project's folder after changes to courses, cars or the rules.

using namespace drive;

namespace {

constexpr const char* table = "content/master/StageMaster.json";

struct Options {
    bool writes = false;
    std::vector<std::string> stages;                          // beginnings of ids; none: all

    bool Wants(const std::string& id) const {
        if (id.starts_with("STG_T_")) return false;           // the first race of all is made to be won
        const auto begins = [&](const std::string& stage) { return id.starts_with(stage); };
        return stages.empty() || std::any_of(stages.begin(), stages.end(), begins);
    }
};

void Print(const StageMaster& stage, int difficulty, const StageTimes& times) {
    std::printf("%-18s %d %8.0f %8.1f %8.1f %8.1f | %6.1f %6.1f %6.1f | %4.0f %4.0f %4.0f | %4d %4d %4d\n", stage.id().c_str(), difficulty,
                StrengthsFor(stage)[size_t(difficulty)], times.clumsy, times.ordinary, times.excellent, times.bronze, times.silver,
                times.gold, times.clumsyPoints, times.ordinaryPoints, times.excellentPoints, times.pace[0], times.pace[1], times.pace[2]);
    std::fflush(stdout);
}

/// Puts a value behind the `count`th such field of a row and changes nothing else, so that people can go on reading the table.
void Replace(std::string& rows, const std::string& id, std::string_view field, int count, std::string_view end, const std::string& value) {
    size_t place = rows.find("\"" + id + "\"");
    const size_t next = std::min(rows.find("\"id\": ", place), rows.size());
    for (int i = 0; i < count; ++i) {
        place = rows.find(field, place + 1);
        if (place >= next)
            throw std::runtime_error(id + " has no " + std::string(field.substr(1, field.rfind('"') - 1)) + " to write over");
    }
    place += field.size();
    rows.replace(place, rows.find_first_of(end, place) - place, value);
}

struct Result {
    Ref<StageMaster> stage;
    std::array<StageTimes, 4> times;
};

void Write(const std::vector<Result>& results) {
    std::string rows = Files::Read(table);
    for (const auto& [stage, times] : results) {
        std::string points;
        for (const int point : stage->clearPoint()) points += (points.empty() ? "" : ", ") + std::to_string(point);
        Replace(rows, stage->id(), "\"_clearPoint\": [", 1, "]", points);
        for (int level = 0; level < 4; ++level) {
            const StageTimes& goals = times[size_t(level)];
            for (const auto& [field, seconds] : {std::pair{"\"_goldGoalTime\": ", goals.gold},
                                                 {"\"_silverGoalTime\": ", goals.silver},
                                                 {"\"_bronzeGoalTime\": ", goals.bronze}})
                Replace(rows, stage->id(), field, level + 1, ",\n}", Format("{0:F1}", seconds));
        }
        const size_t end = stage->id().rfind('_');            // between the group and the course's number in it
        const std::string folder = "content/Stages/" + stage->id().substr(0, end) + "/Each/" + stage->id().substr(end + 1);
        const auto& pace = times[size_t(Difficulty::Normal)].pace;
        Files::CreateFolder(folder);
        Files::Write(folder + "/drivePattern.txt", Format("{0},{1},{2}\n", pace[0], pace[1], pace[2]));
    }
    Files::Write(table, rows);
}

void Run(const Options& options) {
    FullEngine engine({});
    std::vector<Result> results;
    std::printf("%-18s   strength  clumsy ordinary  excell. | bronze silver   gold | points of a curve | pace\n", "");
    for (const auto& stage : AllStages()) {
        if (!options.Wants(stage->id())) continue;
        const Course course = ReadCourseFile("content/courses/" + stage->objectId() + ".txt");
        SetClearPoints(engine, *stage, course);
        Result& result = results.emplace_back(Result{stage, {}});
        for (int difficulty = 0; difficulty < 4; ++difficulty) {
            result.times[size_t(difficulty)] = MeasureStage(engine, *stage, Difficulty(difficulty), course);
            Print(*stage, difficulty, result.times[size_t(difficulty)]);
        }
    }
    if (results.empty()) throw std::runtime_error("There is no such stage. New ones are known once the content is built.");
    if (options.writes) Write(results);
}

} // namespace

int main(int count, char** words) {
    Options options;
    for (int i = 1; i < count; ++i) {
        if (words[i] == std::string_view("--write")) options.writes = true;
        else options.stages.emplace_back(words[i]);
    }
    try {
        Run(options);
    } catch (const std::exception& error) {
        std::cerr << error.what() << "\n";
        return 1;
    }
}
