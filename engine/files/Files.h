#pragma once
#include <filesystem>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

/// Files of the device. Every failure throws `std::filesystem::filesystem_error` with the path.
class Files {
public:
    using Path = std::filesystem::path;

    static bool Exists(const Path& path);                     // a file or a folder
    static std::string Read(const Path& path);
    /// Afterwards the file holds exactly `bytes`, on the disk. Whatever interrupts it, the file is old or new, never half.
    /// Missing folders are made.
    static void Write(const Path& path, std::string_view bytes);
    /// Names of the files and folders inside, sorted. A missing folder has none.
    static std::vector<std::string> List(const Path& folder);
    /// Folders go with all they hold. What is missing is fine.
    static void Delete(const Path& path);
    static void CreateFolder(const Path& folder);
    /// Puts a file that is complete in the place of another, or of none, in one step that survives a power cut.
    static void Replace(const Path& complete, const Path& target);
};

} // namespace engine
