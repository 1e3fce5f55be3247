#include "tools/models/CarModels.h"

#include "tools/models/CarBuilder.h"
#include "tools/models/GlbWriter.h"

namespace models {

void WriteCarModels(const std::filesystem::path& description, const std::filesystem::path& outFolder) {
    CarDescription car = ReadCar(description);
    CarBuilder builder(car);
    WriteGlb(builder.Build(Quality::Show), outFolder / (car.name + ".glb"));
    WriteGlb(builder.Build(Quality::Race), outFolder / (car.name + "-race.glb"));
}

}
