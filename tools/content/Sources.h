#pragma once
#include <filesystem>
#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace content {

/// A file that people or the drawing scripts wrote.
struct Source {
    std::string path;                                         // below the content folder, e.g. "pictures/icons/home.svg"
    std::filesystem::path file;                               // where it lies

    std::string extension() const;                            // ".svg"
    std::string name() const;                                 // path without its first folder and extension: "icons/home"
    std::string folder() const;                               // "pictures/icons"
};

/// All source files, from one or more content folders laid over each other. Their order is always the same.
class Sources {
public:
    /// Throws a Mistake where two folders hold the same path.
    explicit Sources(const std::vector<std::filesystem::path>& folders);

    /// Files below a folder ("templates"), in all its subfolders; with one of the extensions if any are given.
    std::vector<Source> Below(std::string_view folder, const std::vector<std::string>& extensions = {}) const;
    /// None: no such source.
    const Source* Find(const std::string& path) const;

private:
    std::map<std::string, Source> m_Files;
};

} // namespace content
