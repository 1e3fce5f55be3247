#pragma once
#include <filesystem>

namespace content {

/// Writes the list by which the game finds out what to download, from the bundles that lie in the folder.
void WriteBundleList(const std::filesystem::path& folder);

} // namespace content
