#pragma once
#include "engine/core/Scenes.h"
#include "game/foundation/assets/QueuedRequiest.h"

namespace game {

/// Loads a scene out of a bundle. Disposing the request unloads the scene.
class AssetSceneRequiest final : public QueuedRequiest {
public:
    AssetSceneRequiest(const std::string& scene, const std::string& bundle, SceneMode mode);
    void Dispose() override;

private:
    FrameTask Load(std::string url, SceneMode mode);
};

} // namespace game
