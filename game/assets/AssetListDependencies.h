#pragma once
#include "game/assets/BundleList.h"
#include "game/foundation/Game.h"

namespace game {

/// Knows which bundles lie on the device, and what they need. Empty until the list there has been read.
class AssetListDependencies {
public:
    /// Does nothing once the list has been read.
    static FrameTask LoadDependenciesList();
    static bool isCompletedLoad();
    /// New content has arrived: the list is read again when it is next needed.
    static void Forget();

    static std::vector<std::string> GetDirectDependencies(std::string_view bundle);
    /// With the dependencies of dependencies; the bundle itself is not among them.
    static std::vector<std::string> GetAllDependencies(std::string_view bundle);
    /// Bundles with this text anywhere in their names; all for an empty one.
    static std::vector<std::string> GetAllAssetBundles(std::string_view folder);

    /// Leaves out names that no bundle can have. Throws `TextError` when the text is no such list.
    static BundleList ToDictionary(std::string_view json);
    static std::string ToJson(const BundleList& bundles);
};

} // namespace game
