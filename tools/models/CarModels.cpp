#include "tools/models/CarModels.h"

#include "tools/models/CarBuilder.h"
#include "tools/models/GlbWriter.h"

namespace models {

void WriteCarModels(const std::filesystem::path& description, const std::filesystem::path& outFolder) {
    CarDescription car = ReadCar(description);
    WriteGlb(BuildCar(car, Quality::Show), outFolder / (car.name + ".glb"));
    WriteGlb(BuildCar(car, Quality::Race), outFolder / (car.name + "-race.glb"));
}

}
