#pragma once
#include "engine/assets/AssetShelf.h"
#include <filesystem>

namespace engine {

class ZipArchive;
struct BundleEntry;

/// Assets and scenes that were downloaded together. Names ignore letter case; each asset keeps its own spelling, which is
/// the identifier of a master row. Its assets may refer to each other and to packaged ones.
///
///     auto row = bundle->Load<CarMaster>("SW-2024");
///     co_await Finished(row);
///     bundle->Close(Bundle::Keep::Loaded);
class Bundle : private AssetShelf {
public:
    enum class Keep { Loaded, Nothing };

    /// None when the bytes are no bundle. The same bytes opened twice are one bundle, which closes with the last.
    static std::shared_ptr<Bundle> Open(const std::string& bytes);
    static std::shared_ptr<Bundle> OpenFile(const std::filesystem::path& file);
    /// Of a bundle's bytes, as lists of bundles give it: CRC-32.
    static uint32_t Sum(const std::string& bytes);

    using AssetShelf::GetAll;                                 // at once; for small things
    using AssetShelf::Has;
    template <class T> std::shared_ptr<AssetLoadOf<T>> Load(std::string_view name) { return GetAsync<T>(name); }
    /// All but the scenes.
    template <class T = Object> std::shared_ptr<AssetLoadOf<T>> LoadAll() { return GetAllAsync<T>(""); }
    /// None for an unknown name; letter case counts.
    std::shared_ptr<AssetLoadOf<SceneObject>> LoadScene(const std::string& name);
    const std::vector<std::string>& scenes() const { return m_Scenes; }
    /// Something in it could not be read, which shows only when it is asked for.
    bool isDamaged() const;

    /// Loaded assets stay for whoever refers to them, or are destroyed. Loads under way end with none.
    void Close(Keep keep);

private:
    friend class OpenBundles;
    Bundle(std::shared_ptr<ZipArchive> archive, const std::vector<BundleEntry>& entries);

    std::shared_ptr<ZipArchive> m_Archive;
    std::vector<std::string> m_Scenes;
    int m_Opened = 0;
};

} // namespace engine
