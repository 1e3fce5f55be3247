#pragma once
#include "tools/models/Model.h"
#include <filesystem>
#include <string>
#include <vector>

namespace models {

struct ModelFile {
    std::string ending;                                       // of the file's name: ".glb" to look at, "-race.glb" with fewer triangles
    Model model;
};

/// Builds what a description stands for: a car, a part for one car, or a part for all.
std::vector<ModelFile> BuildModels(const std::filesystem::path& description);

/// Writes `<car>.glb` and `<car>-race.glb` for the description `<car>.json`.
void WriteCarModels(const std::filesystem::path& description, const std::filesystem::path& outFolder);

} // namespace models
