/*
 * Builds the models of a description in two qualities and writes them as GLB files. BuildModels
 * keeps each result under the description's path and time of change, so callers on several threads
 * share one build. The first caller for a key builds, and the others wait on its future.
 */
#include "tools/models/CarModels.h"
#include "tools/models/CarBuilder.h"
#include "tools/models/GlbWriter.h"
#include "tools/models/PartBuilder.h"
#include <future>
#include <map>
#include <mutex>

namespace models {

static std::vector<ModelFile> Build(const std::filesystem::path& description) {
    if (IsSharedPart(description)) {
        PartDescription part = ReadPart(description);
        return {{".glb", BuildPart(part, Quality::Show)}, {"-race.glb", BuildPart(part, Quality::Race)}};
    }
    CarDescription car = ReadCar(description);
    // The builder holds a reference to `car`, which has to outlive both builds.
    CarBuilder builder(car);
    return {{".glb", builder.Build(Quality::Show)}, {"-race.glb", builder.Build(Quality::Race)}};
}

// Several pieces of content are made of the same car.
std::vector<ModelFile> BuildModels(const std::filesystem::path& description) {
    using Key = std::pair<std::string, std::filesystem::file_time_type>;
    static std::mutex mutex;
    static std::map<Key, std::shared_future<std::vector<ModelFile>>> built;
    std::promise<std::vector<ModelFile>> promise;
    std::shared_future<std::vector<ModelFile>> models = promise.get_future().share();
    std::unique_lock lock(mutex);
    const auto [entry, isFirst] = built.try_emplace({description.string(), std::filesystem::last_write_time(description)}, models);
    models = entry->second;
    // Building happens outside the lock, so different descriptions can be built at the same time.
    lock.unlock();
    if (isFirst) {
        try {
            promise.set_value(Build(description));
        } catch (...) {
            // A failure is stored like a result: all who ask for this key get the same exception,
            // and nobody is left waiting.
            promise.set_exception(std::current_exception());
        }
    }
    return models.get();
}

void WriteCarModels(const std::filesystem::path& description, const std::filesystem::path& outFolder) {
    for (const ModelFile& file : BuildModels(description)) WriteGlb(file.model, outFolder / (file.model.name + file.ending));
}

} // namespace models
