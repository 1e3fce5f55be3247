#include "tools/content/ModelStep.h"

#include <sstream>

#include "tools/content/Sources.h"
#include "tools/content/Work.h"
#include "tools/models/CarBuilder.h"
#include "tools/models/GlbWriter.h"

namespace content {

// Mistakes name the fields that lead to them from the outermost on; the last that stands in the text has the line.
static int LineOfFields(const std::string& text, const std::string& what) {
    std::istringstream words(what);
    std::size_t position = 0;
    for (std::string word; words >> word;) {
        std::erase_if(word, [](char letter) { return letter == ':' || letter == '"'; });
        std::size_t found = text.find('"' + word + '"', position);
        position = found == std::string::npos ? position : found;
    }
    return position > 0 ? LineAt(text, position) : 0;
}

static void BuildCarModel(const Source& source, const std::string& ending, models::Quality quality, Work& work) {
    std::string text = work.Read(source);
    try {
        models::Model model = models::BuildCar(models::ReadCar(source.file), quality);
        work.WriteWith("models/" + source.name() + ending, [&](const std::filesystem::path& file) { models::WriteGlb(model, file); });
    } catch (const std::runtime_error& error) {
        std::string what = error.what();
        std::string place = source.file.string() + ": ";
        what = what.starts_with(place) ? what.substr(place.size()) : what;
        throw Mistake{source.file.string(), LineOfFields(text, what), what};
    }
}

void ModelStep::AddTasks(const Sources& sources, Plan& plan) const {
    for (const Source& source : sources.Below("models", {".glb"})) {
        plan.Add({"model " + source.path, [source](Work& work) { work.Write(source.path, work.Read(source)); }, {}, {}});
    }
    for (const Source& source : sources.Below("models/cars", {".json"})) {
        for (const auto& [ending, quality] : {std::pair{".glb", models::Quality::Show}, {"-race.glb", models::Quality::Race}}) {
            std::string path = "models/" + source.name() + ending;
            if (!sources.Find(path)) {
                auto run = [source, ending = std::string(ending), quality](Work& work) { BuildCarModel(source, ending, quality, work); };
                plan.Add({"model " + path, run, {}, {}});
            }
        }
    }
}

std::vector<std::string> ModelStep::codeFolders() const {
    return {"models"};
}

}
