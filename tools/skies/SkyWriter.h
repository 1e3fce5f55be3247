#pragma once
#include "engine/picture/device/SkyFile.h"
#include "tools/skies/Panorama.h"
#include <filesystem>

namespace skies {

/// Blurs the picture for rough surfaces and measures its light. Width and height have to be multiples of 32.
engine::SkyFile MakeSky(const Panorama& picture);

/// Turns surroundings as `Panorama` reads them into a file for the engine.
void WriteSky(const std::filesystem::path& picture, const std::filesystem::path& out);

} // namespace skies
