#pragma once
#include "tools/models/Model.h"
#include <filesystem>

namespace models {

/// Reads a model that was made elsewhere, with the nodes and materials of Model.h and the axes of GlbWriter.h. Throws with
/// its path for what is no such file, and for a material that the game doesn't know.
Model ReadGlb(const std::filesystem::path& path);

} // namespace models
