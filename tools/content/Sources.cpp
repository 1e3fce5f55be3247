#include "tools/content/Sources.h"

#include <algorithm>

#include "tools/content/Mistake.h"

namespace content {

namespace fs = std::filesystem;

std::string Source::extension() const { return fs::path(path).extension().string(); }

std::string Source::name() const {
    std::size_t start = path.find('/') + 1;
    return path.substr(start, path.size() - start - extension().size());
}

std::string Source::folder() const { return fs::path(path).parent_path().generic_string(); }

Sources::Sources(const std::vector<fs::path>& folders) {
    for (const fs::path& folder : folders) {
        if (!fs::is_directory(folder)) {
            throw Mistake{folder.string(), 0, "no such folder"};
        }
        for (const fs::directory_entry& entry : fs::recursive_directory_iterator(folder)) {
            std::string path = entry.path().lexically_relative(folder).generic_string();
            bool hidden = path.starts_with('.') || path.find("/.") != std::string::npos;
            if (!entry.is_regular_file() || hidden) {
                continue;
            }
            auto [place, added] = m_Files.emplace(path, Source{path, entry.path()});
            if (!added) {
                throw Mistake{entry.path().string(), 0, "stands in " + place->second.file.string() + " too"};
            }
        }
    }
}

std::vector<Source> Sources::Below(std::string_view folder, const std::vector<std::string>& extensions) const {
    std::string start = std::string(folder) + "/";
    std::vector<Source> found;
    for (auto place = m_Files.lower_bound(start); place != m_Files.end() && place->first.starts_with(start); ++place) {
        const Source& source = place->second;
        if (extensions.empty() || std::find(extensions.begin(), extensions.end(), source.extension()) != extensions.end()) {
            found.push_back(source);
        }
    }
    return found;
}

const Source* Sources::Find(const std::string& path) const {
    auto place = m_Files.find(path);
    return place == m_Files.end() ? nullptr : &place->second;
}

}
