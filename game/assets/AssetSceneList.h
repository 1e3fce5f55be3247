#pragma once
#include "engine/core/Scenes.h"
#include "game/assets/IAssetList.h"
#include "game/foundation/Game.h"
#include <map>

namespace game {

class AssetPreloadRequiest;
class AssetSceneRequiest;

/// Scenes that come in bundles of their own. The bundles that they need stay open until the list is cleared, which also
/// unloads the scenes.
class AssetSceneList : public IAssetList {
public:
    AssetSceneList(std::string parentDirectory) : m_ParentDirectory(std::move(parentDirectory)) {}

    /// Ends when the scene stands, or when it could not be loaded. A scene that was loaded since the last clearing is not
    /// loaded again.
    FrameTask LoadLevel(std::string id, SceneMode loadSceneMode);
    /// A scene list keeps nothing.
    void UnloadCache(const std::vector<std::string>& ignoreUnloads = {}) override;

private:
    std::shared_ptr<AssetSceneRequiest> GetSceneAsync(const std::string& id, SceneMode loadSceneMode);
    std::shared_ptr<AssetPreloadRequiest> GetSceneDependenciesAsync(const std::string& bundle);

    std::string m_ParentDirectory;                            // `{0}` stands for the scene
    std::map<std::string, std::shared_ptr<AssetSceneRequiest>> m_Cache;           // by scene, whose letter case counts
    std::map<std::string, std::shared_ptr<AssetPreloadRequiest>> m_CachePreload;  // by bundle
};

} // namespace game
