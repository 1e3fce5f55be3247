#pragma once

#include <filesystem>

#include "engine/picture/device/SkyFile.h"
#include "tools/skies/Panorama.h"

namespace skies {

/// Blurs the picture for rough surfaces and measures its light. Width and height have to be multiples of 32.
engine::SkyFile MakeSky(const Panorama& picture);

/// Turns a photographed surrounding, an OpenEXR file, into a file for the engine.
void WriteSky(const std::filesystem::path& picture, const std::filesystem::path& out);

}
