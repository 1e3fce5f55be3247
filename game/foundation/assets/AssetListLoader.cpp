#include "game/foundation/assets/AssetListLoader.h"
#include "game/foundation/assets/AssetRequiestLoader.h"

namespace game {

void AssetListLoader::Create() {
    const auto object = NewObject("AssetListLoader");
    object->Add<AssetListLoader>();
    KeepAcrossScenes(object);
}

void AssetListLoader::SendAssetLoad(std::shared_ptr<AssetRequiestLoader> loader) { m_AssetRequiests.push_back(std::move(loader)); }

void AssetListLoader::OnUpdate() {
    if (!m_AssetRequiests.empty() && m_AssetRequiestsLoading.size() < maxMultiplyLoadCount) {
        m_AssetRequiestsLoading.push_back(std::move(m_AssetRequiests.front()));
        m_AssetRequiests.pop_front();
    }
    for (const auto& loader : m_AssetRequiestsLoading)
        if (!loader->onDisposed()) loader->OnMoveNext();
    std::erase_if(m_AssetRequiestsLoading, [](const auto& loader) { return loader->isLoadingFinished(); });
}

} // namespace game
