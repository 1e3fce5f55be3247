#include "engine/files/Files.h"
#include "engine/values/Format.h"
#include "game/gamedata/master/StageMasters.h"
#include "tools/drive/GoalTimes.h"
#include <cstdio>
#include <iostream>

// drive [--write] [STAGE …]
//
// Drives every stage, or those whose ids begin so, with a clumsy, an ordinary and an excellent player, and prints the goal times that
// follow. `--write` puts them into the stages' rows, and lets each rival drive like the ordinary player. Run it from the project's folder
// after changes to courses, cars or the rules.

using namespace drive;

namespace {

constexpr const char* table = "content/master/StageMaster.json";

struct Options {
    bool writes = false;
    std::vector<std::string> stages;                          // beginnings of ids; none: all

    bool Wants(const std::string& id) const {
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

/// Changes three numbers of one difficulty and nothing else, so that people can go on reading the table.
void Write(std::string& rows, const std::string& id, int difficulty, const StageTimes& times) {
    const size_t row = rows.find("\"" + id + "\"");
    for (const auto& [field, seconds] :
         {std::pair{"\"_goldGoalTime\": ", times.gold}, {"\"_silverGoalTime\": ", times.silver}, {"\"_bronzeGoalTime\": ", times.bronze}}) {
        size_t place = row;
        for (int i = 0; i <= difficulty; ++i) place = rows.find(field, place + 1);
        place += std::string_view(field).size();
        rows.replace(place, rows.find_first_of(",\n}", place) - place, Format("{0:F1}", seconds));
    }
}

void WritePace(const std::string& id, const std::array<int, 3>& pace) {
    const size_t end = id.rfind('_');                         // between the group and the course's number in it
    const std::string folder = "content/Stages/" + id.substr(0, end) + "/Each/" + id.substr(end + 1);
    Files::CreateFolder(folder);
    Files::Write(folder + "/drivePattern.txt", Format("{0},{1},{2}\n", pace[0], pace[1], pace[2]));
}

void Run(const Options& options) {
    FullEngine engine({});
    std::string rows = Files::Read(table);
    std::printf("%-18s   strength  clumsy ordinary  excell. | bronze silver   gold | points of a curve | pace\n", "");
    for (const auto& stage : AllStages()) {
        if (!options.Wants(stage->id())) continue;
        const Course course = ReadCourseFile("content/courses/" + stage->objectId() + ".txt");
        for (int difficulty = 0; difficulty < 4; ++difficulty) {
            const StageTimes times = MeasureStage(engine, *stage, Difficulty(difficulty), course);
            Print(*stage, difficulty, times);
            Write(rows, stage->id(), difficulty, times);
            if (options.writes && difficulty == 0) WritePace(stage->id(), times.pace);
        }
    }
    if (options.writes) Files::Write(table, rows);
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
