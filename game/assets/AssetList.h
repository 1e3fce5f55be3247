#pragma once
#include "engine/assets/Resources.h"
#include "engine/values/Format.h"
#include "engine/values/Text.h"
#include "game/assets/AssetListDependencies.h"
#include "game/assets/AsyncProgress.h"
#include "game/assets/IAssetList.h"
#include "game/assets/WWWAssetRequiest.h"
#include <map>
#include <set>

namespace game {

/// All assets of one kind, found by identifier; letter case does not count. Each is loaded once, when it is first asked
/// for, and stays until the list is cleared. What could not be loaded stays none as long.
///
///     const auto image = AssetListManager::agentThumbnail->GetDataAsync(agent->thumbnailId());
///     co_await Finished(image);
///     _icon->sprite(image->asset());
template <class T> class AssetList : public IAssetList {
public:
    using Requiest = std::shared_ptr<AssetRequiest<T>>;
    using Assets = std::vector<Ref<T>>;                       // in the order asked for; some may be none
    using TakeAssets = std::function<void(const Assets&)>;
    using TakeProgress = std::function<void(AsyncProgressSender&)>;

    /// `{0}` in the pattern stands for the identifier. Of data assets, each bundle holds one by the name `data`.
    AssetList(std::string parentDirectory, bool isData = false) : m_ParentDirectory(std::move(parentDirectory)), m_IsData(isData) {}

    const std::string& parentDirectory() const { return m_ParentDirectory; }
    bool isData() const { return m_IsData; }

    /// At once: what has been loaded already, else what is packaged with the game.
    Ref<T> GetData(std::string_view id) const;
    /// All of this kind that are packaged with the game.
    Assets GetAllDatas() const;
    std::string GetAssetPath(std::string_view id) const;

    /// From the downloaded bundles.
    Requiest GetDataAsync(std::string_view id) { return Request(id, AssetListUtility::BundleName(m_ParentDirectory, id)); }
    /// Packaged with the game.
    Requiest GetDataAsyncResources(std::string_view id);
    /// None unless it has been loaded already.
    Ref<T> GetDataFromCache(std::string_view id) const;
    FrameTask LoadMultiDataAsync(std::vector<std::string> ids, TakeAssets resultFunction, TakeProgress getProgress = {});
    /// Every asset of this kind that the device has.
    FrameTask LoadAllDataAsync(TakeAssets resultFunction, TakeProgress getProgress = {});
    /// The same for hundreds of small ones: they don't queue with the others, and the list does not keep them.
    FrameTask LoadAllSmallDataAsync(TakeAssets resultFunction, TakeProgress getProgress = {});

    void UnloadCache(const std::vector<std::string>& ignoreUnloads = {}) override;
    /// The asset lives as long as somebody refers to it, whatever is cleared. Who asks for it again gets another.
    void Leave(const Ref<T>& asset);

protected:
    Requiest Request(std::string_view id, const std::string& bundle);

private:
    std::vector<std::string> AllBundles() const;

    static constexpr int bundlesAFrame = 120;                 // well under ten milliseconds

    std::string m_ParentDirectory;
    bool m_IsData;
    std::map<std::string, Requiest> m_Cache;                  // by identifier in small letters
};

/// Assets of things that belong to one car: `{0}` stands for the car, `{1}` for the thing. Identifiers are unique among all
/// cars.
template <class T> class AssetChildList : public AssetList<T> {
public:
    using AssetList<T>::AssetList;
    typename AssetList<T>::Requiest GetDataAsync(std::string_view id, std::string_view parentId) {
        return this->Request(id, AssetListUtility::BundleName(this->parentDirectory(), parentId, id));
    }
};

template <class T> std::string AssetList<T>::GetAssetPath(std::string_view id) const {
    const std::string path = Format(m_ParentDirectory, id);
    return m_IsData ? AssetListUtility::CombinePath({path, AssetListUtility::dataAssetName}) : path;
}

template <class T> Ref<T> AssetList<T>::GetData(std::string_view id) const {
    const Ref<T> loaded = GetDataFromCache(id);
    return loaded ? loaded : PackagedResources().Get<T>(GetAssetPath(id));
}

template <class T> auto AssetList<T>::GetAllDatas() const -> Assets {
    return PackagedResources().GetAll<T>(AssetListUtility::RemoveFormatParentAndSplitDirectory(m_ParentDirectory));
}

template <class T> Ref<T> AssetList<T>::GetDataFromCache(std::string_view id) const {
    const auto found = m_Cache.find(Lower(id));
    return found == m_Cache.end() ? nullptr : found->second->asset();
}

template <class T> auto AssetList<T>::Request(std::string_view id, const std::string& bundle) -> Requiest {
    const std::string key = Lower(id);
    const auto found = m_Cache.find(key);
    if (found != m_Cache.end()) return found->second;
    return m_Cache[key] = std::make_shared<WWWAssetRequiest<T>>(key, bundle, m_IsData);
}

template <class T> auto AssetList<T>::GetDataAsyncResources(std::string_view id) -> Requiest {
    const std::string key = Lower(id);
    Requiest& requiest = m_Cache[key];
    if (!requiest) requiest = std::make_shared<ResourcesAssetRequiest<T>>(key, PackagedResources().GetAsync<T>(GetAssetPath(id)));
    return requiest;
}

template <class T> FrameTask AssetList<T>::LoadMultiDataAsync(std::vector<std::string> ids, TakeAssets resultFunction,
                                                              TakeProgress getProgress) {
    AsyncProgressSender sender;
    if (getProgress) getProgress(sender);
    std::vector<Requiest> requiests;
    for (const std::string& id : ids) requiests.push_back(GetDataAsync(id));
    const int count = int(requiests.size());
    sender.SetMax(count);

    const auto isLoading = [](const Requiest& requiest) { return requiest->keepWaiting(); };
    while (const int loading = int(std::count_if(requiests.begin(), requiests.end(), isLoading))) {
        sender.SetProgressFromMax(count - loading);
        co_await NextFrame();
    }
    sender.SetProgressFromMax(count);
    Assets assets;
    for (const Requiest& requiest : requiests) assets.push_back(requiest->asset());
    if (resultFunction) resultFunction(assets);
}

template <class T> std::vector<std::string> AssetList<T>::AllBundles() const {
    return AssetListDependencies::GetAllAssetBundles(AssetListUtility::RemoveFormatParentDirectory(Lower(m_ParentDirectory)));
}

template <class T> FrameTask AssetList<T>::LoadAllDataAsync(TakeAssets resultFunction, TakeProgress getProgress) {
    co_await AssetListDependencies::LoadDependenciesList();
    std::vector<std::string> ids;
    for (const std::string& bundle : AllBundles()) ids.push_back(AssetListUtility::AssetPathToLowerID(bundle));
    co_await LoadMultiDataAsync(std::move(ids), std::move(resultFunction), std::move(getProgress));
}

template <class T> FrameTask AssetList<T>::LoadAllSmallDataAsync(TakeAssets resultFunction, TakeProgress getProgress) {
    co_await AssetListDependencies::LoadDependenciesList();
    const auto bundles = AllBundles();
    AsyncProgressSender sender;
    if (getProgress) getProgress(sender);
    sender.SetMax(int(bundles.size()));
    Assets assets;
    for (int i = 0; i < sender.max(); ++i) {
        if (i % bundlesAFrame == 0) {
            sender.SetProgressFromMax(i);
            co_await NextFrame();
        }
        const std::string& name = bundles[size_t(i)];
        OpenedBundle bundle(name, m_IsData ? AssetListUtility::dataAssetName : AssetListUtility::AssetPathToLowerID(name));
        if (!bundle) continue;
        for (const Ref<T>& asset : bundle->GetAll<T>("")) assets.push_back(asset);
        bundle.Release();
    }
    sender.SetProgressFromMax(sender.max());
    if (resultFunction) resultFunction(assets);
}

template <class T> void AssetList<T>::UnloadCache(const std::vector<std::string>& ignoreUnloads) {
    std::set<std::string> kept;
    for (const std::string& id : ignoreUnloads) kept.insert(Lower(id));
    std::erase_if(m_Cache, [&](const auto& entry) {
        if (kept.contains(entry.first)) return false;
        entry.second->Dispose();
        return true;
    });
}

template <class T> void AssetList<T>::Leave(const Ref<T>& asset) {
    std::erase_if(m_Cache, [&](const auto& entry) { return entry.second->asset() == asset; });
}

} // namespace game
