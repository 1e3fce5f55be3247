#pragma once

#include <filesystem>

namespace models {

/// Builds a car from its description `<car>.json` into `<car>.glb` and, with fewer triangles, `<car>-race.glb`.
void WriteCarModels(const std::filesystem::path& description, const std::filesystem::path& outFolder);

}
