#include "tools/content/SkyStep.h"
#include "tools/content/Sources.h"
#include "tools/content/Work.h"
#include "tools/skies/SkyWriter.h"

namespace content {

void SkyStep::AddTasks(const Sources& sources, Plan& plan) const {
    for (const Source& source : sources.Below("skies", {".exr", ".xml"})) {
        const auto run = [source](Work& work) {
            work.Read(source);
            const auto write = [&](const std::filesystem::path& file) { skies::WriteSky(source.file, file); };
            work.WriteWith("skies/" + source.name() + ".sky", write);
        };
        plan.Add({"sky " + source.name(), run, {}, {}});
    }
}

std::vector<std::string> SkyStep::codeFolders() const { return {"skies"}; }

} // namespace content
