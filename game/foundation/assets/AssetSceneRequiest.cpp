#include "game/foundation/assets/AssetSceneRequiest.h"
#include "engine/files/WebRequest.h"
#include "game/foundation/assets/AssetListUtility.h"
#include "game/foundation/assets/OpenedBundle.h"

namespace game {

AssetSceneRequiest::AssetSceneRequiest(const std::string& scene, const std::string& bundle, SceneMode mode) : QueuedRequiest(scene) {
    Queue(Load(AssetListUtility::BundleAddress(bundle), mode));
}

FrameTask AssetSceneRequiest::Load(std::string url, SceneMode mode) {
    auto download = WebRequest::Get(url);
    co_await Finished(download);
    OpenedBundle bundle(*download);
    if (!bundle) co_return;
    co_await Finished(Scenes().Load(id(), mode));
    bundle.Release();
}

void AssetSceneRequiest::Dispose() {
    QueuedRequiest::Dispose();
    Scenes().Unload(id());
}

} // namespace game
