/*
 * Plans tasks that turn the text descriptions of roads and sets into files for the game. The
 * parsers throw at the first mistake, and the two writers turn that into a complaint with its line
 * in the source.
 */
#include "tools/content/CourseStep.h"
#include "game/gamedata/AssetListManager.h"
#include "tools/content/Sources.h"
#include "tools/content/Work.h"
#include "tools/courses/CourseFiles.h"
#include "tools/courses/RoadGrain.h"

namespace content {

static void WriteCourse(const Source& source, Work& work) {
    try {
        // The bare file name serves both the scene and its bundle, so renaming a file renames the
        // course.
        const std::string name = source.file.stem().string();
        const std::string bundle = courses::MakeBundle(name, courses::ReadCourse(work.Read(source)));
        work.WriteBundle(game::AssetListUtility::BundleName("Fields/Maps/{0}", name), bundle);
    } catch (const courses::CourseMistake& mistake) {
        work.Complain(source, mistake.line, mistake.what());
    }
}

static void WriteSet(const Source& source, Work& work) {
    try {
        // One description yields several files. The set is complete before the loop starts, so a
        // mistake in the text leaves none of them written.
        for (const auto& [path, bytes] : courses::MakeSet(source.name(), courses::ReadSet(work.Read(source)))) work.Write(path, bytes);
    } catch (const courses::CourseMistake& mistake) {
        work.Complain(source, mistake.line, mistake.what());
    }
}

void CourseStep::AddTasks(const Sources& sources, Plan& plan) const {
    const std::vector<Source> courses = sources.Below("courses", {".txt"});
    // Without courses nothing is planned, neither the grain nor the sets.
    if (courses.empty()) return;
    plan.Add({"grain of the roads", [](Work& work) { work.Write("pictures/courses/noise.png", courses::MakeRoadGrain()); }, {}, {}});
    for (const Source& source : courses) plan.Add({"course " + source.name(), [source](Work& work) { WriteCourse(source, work); }, {}, {}});
    for (const Source& source : sources.Below("sets", {".txt"}))
        plan.Add({"set " + source.name(), [source](Work& work) { WriteSet(source, work); }, {}, {}});
}

std::vector<std::string> CourseStep::codeFolders() const { return {"courses"}; }

} // namespace content
