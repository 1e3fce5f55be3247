#include "tools/content/Sources.h"
#include "tools/content/Disk.h"
#include "tools/content/Mistake.h"
#include <algorithm>

namespace content {

std::string Source::extension() const { return std::filesystem::path(path).extension().string(); }

std::string Source::name() const {
    const size_t start = path.find('/') + 1;
    return path.substr(start, path.size() - start - extension().size());
}

std::string Source::folder() const { return std::filesystem::path(path).parent_path().generic_string(); }

Sources::Sources(const std::vector<std::filesystem::path>& folders) {
    for (const std::filesystem::path& folder : folders) {
        if (!std::filesystem::is_directory(folder)) throw Mistake{folder.string(), 0, "no such folder"};
        for (const auto& [path, file] : FilesBelow(folder)) {
            const bool isHidden = path.starts_with('.') || path.find("/.") != path.npos;
            if (isHidden) continue;
            const auto [place, isNew] = m_Files.emplace(path, Source{path, file});
            if (!isNew) throw Mistake{file.string(), 0, "stands in " + place->second.file.string() + " too"};
        }
    }
}

std::vector<Source> Sources::Below(std::string_view folder, const std::vector<std::string>& extensions) const {
    const std::string start = std::string(folder) + "/";
    std::vector<Source> found;
    for (auto place = m_Files.lower_bound(start); place != m_Files.end() && place->first.starts_with(start); ++place) {
        const Source& source = place->second;
        if (extensions.empty() || std::find(extensions.begin(), extensions.end(), source.extension()) != extensions.end())
            found.push_back(source);
    }
    return found;
}

const Source* Sources::Find(const std::string& path) const {
    auto place = m_Files.find(path);
    return place == m_Files.end() ? nullptr : &place->second;
}

} // namespace content
