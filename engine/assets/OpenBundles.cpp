/*
 * Keeps the opened bundles in order of opening and shares one Bundle among all who open the same
 * bytes. Open counts each success in the bundle, LoadScene asks the bundles for a scene, and
 * Forget or a restart drops them from the list.
 */
#include "engine/assets/OpenBundles.h"
#include "engine/assets/BundleWriter.h"
#include "engine/assets/ZipArchive.h"

namespace engine {

std::shared_ptr<Bundle> OpenBundles::Open(const std::string& bytes) {
    auto bundle = std::find_if(m_Bundles.begin(), m_Bundles.end(), [&](const auto& open) { return open->m_Archive->bytes() == bytes; });
    if (bundle == m_Bundles.end()) {
        try {
            const auto archive = std::make_shared<ZipArchive>(bytes);
            const auto entries = ReadBundleList(*archive);
            // Reached only when the archive and its list could be read, so a failure leaves the
            // open bundles as they were.
            m_Bundles.push_back(std::shared_ptr<Bundle>(new Bundle(archive, entries)));
            bundle = m_Bundles.end() - 1;
        } catch (const std::exception& error) {
            Log(LogKind::Warning, std::string("No bundle: ") + error.what());
            return nullptr;
        }
    }
    ++(*bundle)->m_Opened;
    return *bundle;
}

void OpenBundles::Forget(const Bundle& bundle) {
    // Compared by address: only this very object leaves the list.
    std::erase_if(m_Bundles, [&](const auto& open) { return open.get() == &bundle; });
}

std::shared_ptr<AssetLoadOf<SceneObject>> OpenBundles::LoadScene(const std::string& name) const {
    for (auto bundle = m_Bundles.rbegin(); bundle != m_Bundles.rend(); ++bundle)
        if (auto load = (*bundle)->LoadScene(name)) return load;
    return nullptr;
}

} // namespace engine
