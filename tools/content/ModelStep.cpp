#include "tools/content/ModelStep.h"
#include "tools/content/Disk.h"
#include "tools/content/Sources.h"
#include "tools/content/Work.h"
#include "tools/models/CarModels.h"
#include "tools/models/GlbWriter.h"
#include <set>

namespace content {

// `finished` are paths that a modeller's file fills already.
static void WriteModels(const Source& source, const std::set<std::string>& finished, Work& work) {
    work.Read(source);                                        // so that it is known to depend on it
    try {
        for (const auto& [ending, model] : models::BuildModels(source.file)) {
            const std::string path = "models/" + source.name() + ending;
            if (!finished.contains(path)) work.Write(path, models::GlbOf(model));
        }
    } catch (const std::exception& complaint) {
        throw MistakeIn(source, complaint);
    }
}

// Cars come in bundles of their own; the game brings only those that a scene shows before anything was downloaded.
static std::string TextOfScenes(const Sources& sources) {
    std::string text;
    for (const Source& scene : sources.Below("scenes", {".xml"})) text += ReadFile(scene.file).value_or("");
    return text;
}

void ModelStep::AddTasks(const Sources& sources, Plan& plan) const {
    std::set<std::string> finished;
    for (const Source& source : sources.Below("models", {".glb"})) {
        plan.Add({"model " + source.path, [source](Work& work) { work.Write(source.path, work.Read(source)); }, {}, {}});
        finished.insert(source.path);
    }
    const std::string named = TextOfScenes(sources);
    for (const Source& source : sources.Below("models/cars", {".json"})) {
        if (named.find('"' + source.name() + '"') == std::string::npos) continue;
        std::string settings;
        for (const std::string& path : finished) settings += path.starts_with("models/" + source.name()) ? path + " " : "";
        const auto run = [source, finished](Work& work) { WriteModels(source, finished, work); };
        plan.Add({"model " + source.path, run, {}, settings});
    }
}

std::vector<std::string> ModelStep::codeFolders() const { return {"models"}; }

} // namespace content
