#pragma once
#include <filesystem>
#include <optional>
#include <string>
#include <vector>

/// What the programs that show things understand: `[--shots FOLDER] [--page NAME] [--size 540x960] [--every 0.5]`.
struct GalleryOptions {
    std::optional<std::filesystem::path> shots;               // write pictures instead of opening a window
    std::string page;
    std::vector<std::pair<int, int>> sizes{{540, 960}, {1080, 1920}};
    float every = 0.5f;                                       // seconds between two pictures of a film
};

GalleryOptions ReadGalleryOptions(const std::vector<std::string>& arguments);
std::filesystem::path ContentBeside(const char* program);
