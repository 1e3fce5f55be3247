#pragma once
#include "engine/assets/AssetShelf.h"
#include "engine/core/Engine.h"
#include <filesystem>

namespace engine {

/// Makes assets of one class from the bytes of one kind of file.
struct AssetLoader {
    std::string category;                                     // folder below the packaged resources: "pictures", "templates"
    std::string extension;                                    // ".png"
    const ClassInfo* makes;
    /// `name` is the resource path. Throws when the bytes are broken.
    std::function<Ref<Object>(const std::string& name, const std::string& bytes)> load;
};

/// What is packaged with the game, found by its path below the category's folder: `widgets/Button`; only scenes keep
/// theirs: `scenes/Menu`. There is no extension. Each is loaded once and stays.
class Resources : public Service, public AssetShelf {
public:
    explicit Resources(const std::filesystem::path& folder);

    /// Adds what lies in another folder of the same form. What both have is taken from the first.
    void AddFolder(const std::filesystem::path& folder);
    void AddLoader(AssetLoader loader);
    /// For things that are made of several files or of a table, such as sprites on shared pages.
    void AddMade(std::string path, std::function<Ref<Object>()> make);
    /// For files that lie in a bundle instead of a folder; null when nobody makes that class from such a file.
    const AssetLoader* FindLoader(std::string_view className, std::string_view extension) const;

    /// The record packaged under its class's simple name, made at first use and kept.
    template <class T> Ref<T> Record() { return Get<T>(ClassName<T>()); }

    /// The raw bytes of a packaged file, by its full path below the folder. Throws when missing.
    std::string Bytes(std::string_view file) const;
    bool HasFile(std::string_view file) const;

    /// Destroys what was made at run time or came from bundles and has no `Ref`; done at the earliest in the next frame.
    std::shared_ptr<AssetLoad> ReleaseUnused();

private:
    Ref<Object> LoadFile(const std::string& category, const std::string& extension, const std::string& name,
                         const std::string& bytes) const;

    std::vector<std::filesystem::path> m_Folders;
    std::vector<AssetLoader> m_Loaders;
};
Resources& PackagedResources();

} // namespace engine
