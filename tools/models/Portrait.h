#pragma once
#include "engine/picture/device/Pixels.h"
#include "engine/picture/device/SkyFile.h"
#include <filesystem>
#include <glm/glm.hpp>
#include <optional>
#include <string>

namespace models {

/// How a whole car is shown.
struct CarPose {
    enum class View { Ahead, Above, Side, Fender, Nose };

    View view = View::Ahead;
    std::optional<engine::Colour> paint;                      // instead of its own
    std::optional<engine::Pixels> vinyl;                      // as VinylLayout.h says
};

/// A picture of a car or part, by its description, as a PNG file: only the thing itself, from the side that shows it best, as
/// large as `size` allows.
std::string TakePortrait(const engine::SkyFile& surroundings, const std::filesystem::path& description, glm::ivec2 size,
                         const CarPose& pose = {});

} // namespace models
