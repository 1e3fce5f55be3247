#include "game/foundation/assets/BundleDifference.h"
#include "engine/files/Files.h"
#include "game/foundation/assets/AssetListUtility.h"

namespace game {

BundleDifference::BundleDifference(const BundleList& server, const BundleList& local) {
    const std::string store = AssetListUtility::bundlePath();
    for (const auto& [name, info] : local) {
        const DependenciesInfo* served = server.Find(name);
        if (!served) gone.push_back(name);
        else if (served->crc != info.crc || !engine::Files::Exists(AssetListUtility::CombinePath({store, name}))) wanted.Put(name, info);
    }
    for (const auto& [name, info] : server)
        if (!local.Find(name)) wanted.Put(name, info);
}

} // namespace game
