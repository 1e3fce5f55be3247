#include "game/foundation/assets/AssetRequiestLoader.h"

namespace game {

void AssetRequiestLoader::Dispose() {
    m_OnDisposed = true;
    m_LoadingRequiest = {};                                   // lets go of what it had opened
}

} // namespace game
