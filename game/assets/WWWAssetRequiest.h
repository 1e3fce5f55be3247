#pragma once
#include "engine/files/WebRequest.h"
#include "game/assets/AssetListUtility.h"
#include "game/assets/AssetRequests.h"
#include "game/assets/BundleList.h"
#include "game/foundation/ScreenSettings.h"

namespace game {

/// Loads an asset out of a bundle, with all else that the bundle holds for it.
template <class T> class WWWAssetRequiest final : public AssetRequiest<T> {
public:
    WWWAssetRequiest(const std::string& id, const std::string& bundle, bool isData) : AssetRequiest<T>(id) {
        AssetListUtility::LoadPreloadAssets();
        this->Queue(Load(bundle, isData ? AssetListUtility::dataAssetName : id));
    }
    void Dispose() override;

private:
    FrameTask Load(std::string name, std::string asset);
    std::vector<Ref<Object>> m_InstancedObjects;
};

template <class T> FrameTask WWWAssetRequiest<T>::Load(std::string name, std::string asset) {
    co_await ScreenSettings::WaitForStabilizationFrameRate(30, 1);
    const auto download = WebRequest::Get(AssetListUtility::BundleAddress(name));
    co_await Finished(download);
    OpenedBundle bundle(name, *download, asset);
    if (!bundle) co_return;

    const auto all = bundle->LoadAll();                       // one by one; the asset itself would need them all at once
    co_await Finished(all);
    const auto named = bundle->Load<T>(asset);
    co_await Finished(named);
    m_InstancedObjects = all->assets();
    this->loadedObj = named->asset();
    bundle.Release();
}

template <class T> void WWWAssetRequiest<T>::Dispose() {
    QueuedRequiest::Dispose();
    for (const Ref<Object>& object : std::exchange(m_InstancedObjects, {})) Destroy(object);
    this->loadedObj = nullptr;
}

} // namespace game
