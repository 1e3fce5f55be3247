#pragma once
#include "engine/picture/device/SkyFile.h"
#include <filesystem>
#include <glm/glm.hpp>
#include <string>

namespace models {

/// A picture of a car or part, by its description, as a PNG file: only the thing itself, from the side that shows it best, as
/// large as `size` allows.
std::string TakePortrait(const engine::SkyFile& surroundings, const std::filesystem::path& description, glm::ivec2 size);

} // namespace models
