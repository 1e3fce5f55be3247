#include "game/foundation/assets/QueuedRequiest.h"
#include "game/foundation/assets/AssetListLoader.h"
#include "game/foundation/assets/AssetRequiestLoader.h"

namespace game {

QueuedRequiest::~QueuedRequiest() {
    if (m_AssetRequiestLoader) m_AssetRequiestLoader->Dispose();
}

void QueuedRequiest::Queue(FrameTask load) {
    m_AssetRequiestLoader = std::make_shared<AssetRequiestLoader>(std::move(load));
    AssetListLoader::instance()->SendAssetLoad(m_AssetRequiestLoader);
}

bool QueuedRequiest::keepWaiting() const { return !m_AssetRequiestLoader->isCompleted(); }

void QueuedRequiest::Dispose() { m_AssetRequiestLoader->Dispose(); }

} // namespace game
