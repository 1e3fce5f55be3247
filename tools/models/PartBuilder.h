#pragma once
#include "tools/models/Model.h"
#include "tools/models/PartDescription.h"
#include "tools/models/Quality.h"

namespace models {

Model BuildPart(const PartDescription& part, Quality quality);

/// Puts a part onto a car in place of the car's own, as the game does.
void FitPart(Model& car, const Model& part);
/// Any part, by its description.
void FitPart(Model& car, const std::filesystem::path& description, Quality quality);

/// Half the width of the tail for which spoilers are made.
inline constexpr float partHalfWidth = 0.85f;

/// What makes a rim from the shop fit an axle.
glm::vec3 RimScale(const AxleDescription& axle);

} // namespace models
