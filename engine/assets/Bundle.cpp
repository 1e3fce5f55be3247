/*
 * Fills an asset shelf from the entries of a zip archive. Each entry becomes an item with one
 * function that reads its file and another that makes the asset, and neither runs before the asset
 * is asked for. Opening goes through the OpenBundles service, and the last Close empties the shelf
 * and has that service forget the bundle.
 */
#include "engine/assets/Bundle.h"
#include "engine/assets/BundleWriter.h"
#include "engine/assets/OpenBundles.h"
#include "engine/assets/RecordFile.h"
#include "engine/assets/Resources.h"
#include "engine/assets/ZipArchive.h"
#include "engine/files/Files.h"
#include <zlib.h>

namespace engine {

std::shared_ptr<Bundle> Bundle::Open(const std::string& bytes) { return Engine::Get<OpenBundles>().Open(bytes); }

std::shared_ptr<Bundle> Bundle::OpenFile(const std::filesystem::path& file) {
    return Files::Exists(file) ? Open(Files::Read(file)) : nullptr;
}

uint32_t Bundle::Sum(const std::string& bytes) { return uint32_t(crc32_z(0, reinterpret_cast<const Bytef*>(bytes.data()), bytes.size())); }

static Ref<Object> MakeFromBundle(const BundleEntry& entry, const std::string& bytes) {
    const std::string extension = std::filesystem::path(entry.file).extension().string();
    const std::string_view className = entry.className == BundleEntry::scene ? "SceneObject" : std::string_view(entry.className);
    // Without a loader for this class and extension, the file is read as records of that class.
    if (const AssetLoader* loader = PackagedResources().FindLoader(className, extension)) return loader->load(entry.name, bytes);
    return ReadRecordFile(className, entry.file, bytes);
}

Bundle::Bundle(std::shared_ptr<ZipArchive> archive, const std::vector<BundleEntry>& entries)
    : AssetShelf(Asset::Origin::Bundle), m_Archive(std::move(archive)) {
    for (const BundleEntry& entry : entries) {
        const bool isScene = entry.className == BundleEntry::scene;
        if (isScene) m_Scenes.push_back(entry.name);
        // Holds the archive itself, so a read still running in the background outlives the bundle.
        const auto read = [archive = m_Archive, file = entry.file] { return archive->Read(file); };
        const auto make = [entry](const std::string& bytes) { return MakeFromBundle(entry, bytes); };
        // The prefix keeps a scene "Town" apart from a template "Town", and the last value leaves
        // scenes out when everything is loaded.
        Put({(isScene ? "scenes/" : "") + entry.name, read, make, isScene});
    }
}

std::shared_ptr<AssetLoadOf<SceneObject>> Bundle::LoadScene(const std::string& name) {
    const bool known = std::find(m_Scenes.begin(), m_Scenes.end(), name) != m_Scenes.end();
    return known ? GetAsync<SceneObject>("scenes/" + name) : nullptr;
}

bool Bundle::isDamaged() const { return m_Archive->isDamaged(); }

void Bundle::Close(Keep keep) {
    // After two openings the first Close only counts down to 1, and the second one's keep decides.
    // Closing again at 0 does nothing.
    if (m_Opened == 0 || --m_Opened > 0) return;
    Clear(keep == Keep::Nothing);
    m_Scenes.clear();
    Engine::Get<OpenBundles>().Forget(*this);                 // may be the last to hold it
}

} // namespace engine
