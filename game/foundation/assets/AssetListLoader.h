#pragma once
#include "game/foundation/Singleton.h"
#include <deque>

namespace game {

class AssetRequiestLoader;

/// The queue of all loads. One begins in each frame, so that many at once don't make the game stutter.
class AssetListLoader : public SingletonBehaviour<AssetListLoader> {
public:
    static constexpr int maxMultiplyLoadCount = 5;            // at the same time

    /// Once, when the game starts. The queue survives all scenes.
    static void Create();

    void SendAssetLoad(std::shared_ptr<AssetRequiestLoader> loader);
    void OnUpdate() override;

private:
    std::deque<std::shared_ptr<AssetRequiestLoader>> m_AssetRequiests;
    std::vector<std::shared_ptr<AssetRequiestLoader>> m_AssetRequiestsLoading;
};

} // namespace game
