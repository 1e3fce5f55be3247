#pragma once
#include <initializer_list>
#include <string>
#include <string_view>

/// Where the downloaded content lies, and how its bundles are named: by their path in small letters, such as
/// `cars/car_00000001`.
namespace game::AssetListUtility {

inline constexpr const char* dataAssetName = "data";          // the one asset of a data bundle
inline constexpr const char* preloadBundleName = "preload";
inline constexpr const char* PlatformName = "Android";        // folder on the device and on the server
inline constexpr const char* dependenciesListName = "AssetDependencies.txt";

std::string bundlePath();
std::string dependenciesListPath();

std::string CombinePath(std::initializer_list<std::string_view> parts);
std::string ToWWWPath(std::string_view path);
/// What stands behind the last slash.
std::string AssetPathToLowerID(std::string_view path);
/// `masterdatas/` for `masterdatas/{0}`.
std::string RemoveFormatParentDirectory(std::string_view pattern);
/// `masterdatas`.
std::string RemoveFormatParentAndSplitDirectory(std::string_view pattern);

/// The bundle that a pattern such as `Parts/Local/{0}/Hood/{1}` gives for these identifiers.
std::string BundleName(std::string_view pattern, std::string_view id, std::string_view secondId = {});
/// Where it lies on the device, for a `WebRequest`.
std::string BundleAddress(std::string_view bundle);
/// False for a name that would lead out of the folder of the bundles, or to the list itself.
bool IsBundleName(std::string_view name);

/// Removes a bundle of the device that turned out damaged, or that lies in the place of another: the next download brings it again.
void DiscardBundle(const std::string& bundle);
/// Whether any was, since the last time this was asked.
bool TakeDiscarded();

/// Opens the bundle that others share, once; it stays open until it is cleared.
void LoadPreloadAssets();
void ClearCachePreloadAssets();

} // namespace game::AssetListUtility
