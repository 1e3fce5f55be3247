#pragma once
#include "game/foundation/assets/QueuedRequiest.h"

namespace game {

/// An asset on its way. It lives as long as the request is not disposed, which the list does that made it.
template <class T> class AssetRequiest : public QueuedRequiest {
public:
    /// None while it is loading, and when there is no such asset.
    const Ref<T>& asset() const { return loadedObj; }

protected:
    using QueuedRequiest::QueuedRequiest;
    Ref<T> loadedObj;
};

/// An asset that is there already, for those who wait for one.
template <class T> class WrapAssetRequiest final : public AssetRequiest<T> {
public:
    explicit WrapAssetRequiest(const Ref<T>& asset) : AssetRequiest<T>(asset->name) { this->loadedObj = asset; }
    bool keepWaiting() const override { return false; }
    void Dispose() override { this->loadedObj = nullptr; }
};

} // namespace game
