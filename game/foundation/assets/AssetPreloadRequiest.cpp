#include "game/foundation/assets/AssetPreloadRequiest.h"
#include "engine/files/WebRequest.h"
#include "game/foundation/assets/AssetListUtility.h"

namespace game {

AssetPreloadRequiest::AssetPreloadRequiest(const std::string& bundle) : QueuedRequiest(bundle) { Queue(Load()); }

FrameTask AssetPreloadRequiest::Load() {
    const auto download = WebRequest::Get(AssetListUtility::BundleAddress(id()));
    co_await Finished(download);
    m_Bundle = OpenedBundle(*download);
}

void AssetPreloadRequiest::Dispose() {
    QueuedRequiest::Dispose();
    m_Bundle = {};
}

} // namespace game
