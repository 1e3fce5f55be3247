#include "game/assets/AssetListUtility.h"
#include "engine/files/Folders.h"
#include "engine/values/Format.h"
#include "engine/values/Text.h"
#include "game/assets/AssetRequests.h"

namespace game::AssetListUtility {

static PerRun<std::shared_ptr<AssetPreloadRequiest>> preloadCache;
static PerRun<bool> isDiscarded;

std::string bundlePath() { return CombinePath({PersistentFolder().string(), "AssetBundles", PlatformName}); }
std::string dependenciesListPath() { return CombinePath({bundlePath(), dependenciesListName}); }

std::string CombinePath(std::initializer_list<std::string_view> parts) {
    std::string path;
    for (const std::string_view& part : parts) {
        if (&part != parts.begin()) path += '/';
        path += part;
    }
    return path;
}

std::string ToWWWPath(std::string_view path) { return "file:///" + std::string(path); }

std::string AssetPathToLowerID(std::string_view path) { return std::string(path.substr(path.rfind('/') + 1)); }

std::string RemoveFormatParentDirectory(std::string_view pattern) { return Format(pattern, ""); }
std::string RemoveFormatParentAndSplitDirectory(std::string_view pattern) {
    std::string directory = RemoveFormatParentDirectory(pattern);
    if (!directory.empty()) directory.pop_back();
    return directory;
}

std::string BundleName(std::string_view pattern, std::string_view id, std::string_view secondId) {
    return Lower(Format(pattern, id, secondId));
}
std::string BundleAddress(std::string_view bundle) { return ToWWWPath(CombinePath({bundlePath(), bundle})); }

bool IsBundleName(std::string_view name) {
    if (name.find_first_of(std::string_view("\\\0", 2)) != name.npos || SameIgnoringCase(name, dependenciesListName)) return false;
    for (const std::string_view part : Split(name, '/'))
        if (part.empty() || part == "." || part == "..") return false;
    return true;
}

void DiscardBundle(const std::string& bundle) {
    std::error_code ignored;
    if (!std::filesystem::remove(CombinePath({bundlePath(), bundle}), ignored)) return;
    Log(LogKind::Warning, "The bundle " + bundle + " is damaged and will be fetched again.");
    *isDiscarded = true;
}

bool TakeDiscarded() { return std::exchange(*isDiscarded, false); }

void LoadPreloadAssets() {
    if (!*preloadCache) *preloadCache = std::make_shared<AssetPreloadRequiest>(preloadBundleName);
}

void ClearCachePreloadAssets() {
    if (const auto preload = std::exchange(*preloadCache, nullptr)) preload->Dispose();
}

} // namespace game::AssetListUtility
