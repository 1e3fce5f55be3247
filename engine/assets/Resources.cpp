/*
 * Indexes packaged folders by resource path and turns the files into objects through loaders
 * chosen by category and extension. AddFolder only puts a pair of functions on the shelf for each
 * file; reading and making happen when these are called. Bytes and HasFile go round the shelf and
 * look into the folders directly.
 */
#include "engine/assets/Resources.h"
#include "engine/assets/Sweeper.h"
#include "engine/files/Files.h"

namespace engine {

Resources& PackagedResources() { return Engine::Get<Resources>(); }

Resources::Resources(const std::filesystem::path& folder) : AssetShelf(Asset::Origin::Packaged) { AddFolder(folder); }

void Resources::AddFolder(const std::filesystem::path& folder) {
    // A missing folder is no error; it adds nothing and is not searched later.
    if (folder.empty() || !std::filesystem::is_directory(folder)) return;
    m_Folders.push_back(folder);
    for (const auto& file : std::filesystem::recursive_directory_iterator(folder)) {
        const auto relative = file.path().lexically_relative(folder);
        // A file directly in the folder has no category and gets no entry, though Bytes still
        // finds it.
        if (!file.is_regular_file() || !relative.has_parent_path()) continue;
        const std::string category = relative.begin()->string(), extension = relative.extension().string();
        // "templates/widgets/Button.xml" gives the category "templates", the extension ".xml" and
        // the name "widgets/Button".
        std::string name = relative.lexically_relative(category).replace_extension().generic_string();
        if (category == "scenes") name = "scenes/" + name;
        const auto read = [path = file.path()] { return Files::Read(path); };
        // Loaders are looked up when this runs, so they may be added after the folder.
        const auto make = [this, category, extension, name](const std::string& bytes) {
            return LoadFile(category, extension, name, bytes);
        };
        Put({name, read, make, category == "scenes"});
    }
}

void Resources::AddLoader(AssetLoader loader) { m_Loaders.push_back(std::move(loader)); }

void Resources::AddMade(std::string path, std::function<Ref<Object>()> make) {
    Put({std::move(path), nullptr, [make = std::move(make)](const std::string&) { return make(); }});
}

Ref<Object> Resources::LoadFile(const std::string& category, const std::string& extension, const std::string& name,
                                const std::string& bytes) const {
    // The first loader that fits wins, so order of adding matters.
    for (const AssetLoader& loader : m_Loaders)
        if (loader.category == category && loader.extension == extension) return loader.load(name, bytes);
    return nullptr;                                           // a file that somebody reads by its bytes
}

const AssetLoader* Resources::FindLoader(std::string_view className, std::string_view extension) const {
    const auto found = std::find_if(m_Loaders.begin(), m_Loaders.end(), [&](const AssetLoader& loader) {
        // A loader without a class in `makes` is passed over.
        return loader.makes && loader.makes->name == className && loader.extension == extension;
    });
    // Points into m_Loaders: adding another loader may move them and leave this pointer dangling.
    return found == m_Loaders.end() ? nullptr : &*found;
}

std::string Resources::Bytes(std::string_view file) const {
    for (const auto& folder : m_Folders)
        if (Files::Exists(folder / file)) return Files::Read(folder / file);
    throw std::filesystem::filesystem_error("not packaged", std::filesystem::path(file),
                                            std::make_error_code(std::errc::no_such_file_or_directory));
}

bool Resources::HasFile(std::string_view file) const {
    return std::any_of(m_Folders.begin(), m_Folders.end(), [&](const auto& folder) { return Files::Exists(folder / file); });
}

std::shared_ptr<AssetLoad> Resources::ReleaseUnused() { return Engine::Get<Sweeper>().Sweep(); }

} // namespace engine
