#pragma once
#include <string>
#include <vector>

namespace game {

/// What all lists of assets have in common.
class IAssetList {
public:
    /// Destroys all cached assets except those with the given identifiers. The memory comes back with the next sweep.
    virtual void UnloadCache(const std::vector<std::string>& ignoreUnloads = {}) = 0;
    /// The same, and sweeps what nobody refers to any more.
    void ClearCache(const std::vector<std::string>& ignoreUnloads = {});

protected:
    ~IAssetList() = default;
};

} // namespace game
