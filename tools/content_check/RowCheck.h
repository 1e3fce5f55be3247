#pragma once
#include "tools/content/Sources.h"
#include "tools/content_check/WordCheck.h"
#include <filesystem>

namespace content {

/// What a table of master rows names that is not among the bundles: pictures, music, sounds.
std::vector<PlacedText> FindMissingBundles(const Source& table, const std::filesystem::path& bundles);

/// Stages whose course does not exist, has its goal elsewhere or other curves.
std::vector<PlacedText> FindWrongCourses(const Source& table, const Sources& sources);

} // namespace content
