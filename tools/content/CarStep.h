#pragma once
#include "tools/content/Step.h"

namespace content {

/// Makes the bundles of cars and of the parts that players fit to them.
///
/// "exterior/" holds rows: elements named after the game's classes, with an `id`; their attributes and elements are the
/// record. What a row names by the name of a file beside it (a picture, or a material as .json) goes into its bundle.
///
///     <NeonData id="PRT_COMMON_NE_00000001"> <neon NeonColor="#FF9A3D"/> </NeonData>
///     <CarData id="CAR_00000001" model="coupe"> <defaultResources BodyColor="#A9B2C4"/> </CarData>
///
/// A car's row names its description in "models/cars/"; "models/parts/" needs no rows, its files are named after the parts.
class CarStep : public Step {
public:
    void AddTasks(const Sources& sources, Plan& plan) const override;
    std::vector<std::string> codeFolders() const override;
};

} // namespace content
