#pragma once
#include <filesystem>
#include <map>
#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>

namespace content {

/// The bytes of a file; none when it can't be read.
std::optional<std::string> ReadFile(const std::filesystem::path& file);

/// Replaces the file in one step and makes its folders. A file that holds these bytes already keeps its date. Doesn't wait for the
/// disk as the engine does: what a power cut takes is built again. Throws `CannotWrite`.
void WriteFile(const std::filesystem::path& file, std::string_view bytes);
struct CannotWrite : std::runtime_error {
    using runtime_error::runtime_error;
};
/// What `WriteFile` left behind in a folder when it was killed.
void RemoveUnfinished(const std::filesystem::path& folder);

/// All files below a folder by their paths there ("icons/home.svg"). A missing folder has none.
std::map<std::string, std::filesystem::path> FilesBelow(const std::filesystem::path& folder);

/// Size and date. While they stay, nobody has written to the file; missing: empty.
std::string Stamp(const std::filesystem::path& file);

/// Short text that differs whenever the bytes do.
std::string Fingerprint(std::string_view bytes);

/// Fingerprint of all files below a folder, their names included.
std::string FolderFingerprint(const std::filesystem::path& folder);

} // namespace content
