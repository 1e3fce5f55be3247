#include "game/assets/AssetSceneList.h"
#include "game/assets/AssetListDependencies.h"
#include "game/assets/AssetListUtility.h"
#include "game/assets/AssetRequests.h"

namespace game {

FrameTask AssetSceneList::LoadLevel(std::string id, SceneMode loadSceneMode) {
    co_await AssetListDependencies::LoadDependenciesList();
    std::vector<std::shared_ptr<AssetPreloadRequiest>> needed;
    for (const std::string& bundle : AssetListDependencies::GetDirectDependencies(AssetListUtility::BundleName(m_ParentDirectory, id)))
        needed.push_back(GetSceneDependenciesAsync(bundle));
    for (const auto& bundle : needed) co_await Finished(bundle);
    co_await Finished(GetSceneAsync(id, loadSceneMode));
}

std::shared_ptr<AssetSceneRequiest> AssetSceneList::GetSceneAsync(const std::string& id, SceneMode loadSceneMode) {
    const auto found = m_Cache.find(id);
    if (found != m_Cache.end()) return found->second;
    return m_Cache[id] = std::make_shared<AssetSceneRequiest>(id, AssetListUtility::BundleName(m_ParentDirectory, id), loadSceneMode);
}

std::shared_ptr<AssetPreloadRequiest> AssetSceneList::GetSceneDependenciesAsync(const std::string& bundle) {
    const auto found = m_CachePreload.find(bundle);
    if (found != m_CachePreload.end()) return found->second;
    AssetListUtility::LoadPreloadAssets();
    return m_CachePreload[bundle] = std::make_shared<AssetPreloadRequiest>(bundle);
}

void AssetSceneList::UnloadCache(const std::vector<std::string>&) {
    for (const auto& [id, scene] : std::exchange(m_Cache, {})) scene->Dispose();
    for (const auto& [bundle, opened] : std::exchange(m_CachePreload, {})) opened->Dispose();
}

} // namespace game
