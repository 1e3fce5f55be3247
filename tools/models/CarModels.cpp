#include "tools/models/CarModels.h"
#include "tools/models/CarBuilder.h"
#include "tools/models/GlbWriter.h"
#include "tools/models/PartBuilder.h"

namespace models {

std::vector<ModelFile> BuildModels(const std::filesystem::path& description) {
    if (description.parent_path().filename() == "parts") {
        PartDescription part = ReadPart(description);
        return {{".glb", BuildPart(part, Quality::Show)}, {"-race.glb", BuildPart(part, Quality::Race)}};
    }
    CarDescription car = ReadCar(description);
    CarBuilder builder(car);
    return {{".glb", builder.Build(Quality::Show)}, {"-race.glb", builder.Build(Quality::Race)}};
}

void WriteCarModels(const std::filesystem::path& description, const std::filesystem::path& outFolder) {
    for (const ModelFile& file : BuildModels(description)) WriteGlb(file.model, outFolder / (file.model.name + file.ending));
}

} // namespace models
