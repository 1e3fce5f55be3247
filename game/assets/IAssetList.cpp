#include "game/assets/IAssetList.h"
#include "engine/assets/Resources.h"

namespace game {

void IAssetList::ClearCache(const std::vector<std::string>& ignoreUnloads) {
    UnloadCache(ignoreUnloads);
    engine::PackagedResources().ReleaseUnused();
}

} // namespace game
