#include "game/assets/AssetListNetwork.h"
#include "engine/data/JsonText.h"
#include "engine/files/Files.h"
#include "engine/files/WebRequest.h"
#include "game/assets/AssetListDependencies.h"
#include "game/assets/AssetListUtility.h"
#include "game/assets/AsyncProgress.h"
#include "game/assets/BundleList.h"
#include "game/foundation/BehaviourCoroutine.h"
#include "game/foundation/ScreenSettings.h"
#include <deque>

namespace game {

namespace {

struct DownloadState {
    int maxDownloadCount = 0;
    int currentDownloadCount = 0;
    bool isLoadedDownloadCount = false;
    bool isDownloadCompletedAssets = false;
    bool isDownloadProcessing = false;                        // bundles arrive just now
    BundleList downloadedAssets;
    std::string cachedJsonText;                               // what `SaveDownloadProcess` wrote last
};
PerRun<DownloadState> download;

/// The screen stays awake as long as the download runs, however it ends.
class DownloadRun {
public:
    DownloadRun() { ScreenSettings::isEnabledSleep(false); }
    DownloadRun(const DownloadRun&) = delete;
    ~DownloadRun() {
        ScreenSettings::isEnabledSleep(true);
        download->isDownloadProcessing = false;
        download->downloadedAssets = {};
        download->cachedJsonText.clear();
    }
};

/// False when the disk is full or broken.
bool WriteStoreFile(const std::string& path, const std::string& bytes) {
    try {
        Files::Write(path, bytes);
        return true;
    } catch (const std::filesystem::filesystem_error& error) {
        Log(LogKind::Warning, error.what());
        return false;
    }
}

struct ServerList {
    std::string text;
    BundleList bundles;

    bool Take(const WebRequest& answer) {
        try {
            text = answer.text();
            bundles = AssetListDependencies::ToDictionary(text);
            return true;
        } catch (const TextError&) {                          // a log-in page, say: nothing may be deleted for it
            return false;
        }
    }
};

BundleList ReadLocalList() {
    const std::string path = AssetListUtility::dependenciesListPath();
    try {
        return Files::Exists(path) ? AssetListDependencies::ToDictionary(Files::Read(path)) : BundleList();
    } catch (const std::runtime_error&) {                     // damaged: all is fetched anew
        return {};
    }
}

bool StoreBundle(const WebRequest& answer, const std::string& path) { return OpenedBundle(answer) && WriteStoreFile(path, answer.bytes()); }

/// Begins transfers before their turn, so that many small bundles don't wait for one another.
class TransfersAhead {
public:
    TransfersAhead(std::vector<std::string> urls) : m_Urls(std::move(urls)) {}

    std::shared_ptr<WebRequest> Next() {
        for (; m_Begun.size() < AssetListNetwork::transfersAhead && m_Count < m_Urls.size(); ++m_Count)
            m_Begun.push_back(WebRequest::Get(m_Urls[m_Count]));
        auto next = std::move(m_Begun.front());
        m_Begun.pop_front();
        return next;
    }

private:
    std::vector<std::string> m_Urls;
    size_t m_Count = 0;                                       // of those begun so far
    std::deque<std::shared_ptr<WebRequest>> m_Begun;
};

FrameTask CheckAssetDifferenceAndAllDownload(std::shared_ptr<AsyncProgressSender> sender, std::string assetAdress) {
    using namespace AssetListUtility;
    const DownloadRun run;
    const std::string server = CombinePath({assetAdress, PlatformName}), store = bundlePath();

    ServerList list;
    co_await AssetListNetwork::Download(CombinePath({server, dependenciesListName}),
                                        [&](const WebRequest& answer) { return list.Take(answer); });
    const BundleDifference difference(list.bundles, ReadLocalList());
    for (const std::string& name : difference.gone) {
        std::error_code isMissing;
        std::filesystem::remove(CombinePath({store, name}), isMissing);
    }

    const int count = int(difference.wanted.size());
    download->downloadedAssets = difference.kept;             // else a second interruption would forget what the first one left
    download->isDownloadProcessing = true;
    download->maxDownloadCount = count;
    download->isLoadedDownloadCount = true;
    sender->SetMax(count);
    std::vector<std::string> urls;
    for (const auto& [name, info] : difference.wanted) urls.push_back(CombinePath({server, name}));
    TransfersAhead ahead(urls);
    size_t notSaved = 0;
    for (const auto& [name, info] : difference.wanted) {
        ++download->currentDownloadCount;
        const std::string path = CombinePath({store, name});
        co_await AssetListNetwork::Download(CombinePath({server, name}),
                                            [&](const WebRequest& answer) { return StoreBundle(answer, path); }, ahead.Next());
        download->downloadedAssets.Put(name, info);
        if (++notSaved > AssetListNetwork::autoSaveDependenciesInterval) {
            AssetListNetwork::SaveDownloadProcess();
            notSaved = 0;
        }
        sender->SetProgressFromMax(sender->progressInt() + 1);
    }

    while (!WriteStoreFile(dependenciesListPath(), list.text)) co_await AssetListNetwork::ShowErrorDialog();
    AssetListDependencies::Forget();
    download->isDownloadCompletedAssets = true;
    sender->progress(1);
}

} // namespace

std::shared_ptr<AsyncProgress> AssetListNetwork::DownloadAllAssets(const std::string& assetAdress) {
    *download = {};
    const auto sender = std::make_shared<AsyncProgressSender>();
    BehaviourCoroutine::Invoke(CheckAssetDifferenceAndAllDownload(sender, assetAdress));
    return sender->progressView();
}

bool AssetListNetwork::isDownloadCompletedAssets() { return download->isDownloadCompletedAssets; }
bool AssetListNetwork::isLoadedDownloadCount() { return download->isLoadedDownloadCount; }
AssetListNetwork::DownloadCount AssetListNetwork::GetDownloadCount() {
    return {download->currentDownloadCount, download->maxDownloadCount};
}

void AssetListNetwork::SaveDownloadProcess() {
    if (!download->isDownloadProcessing) return;
    const std::string text = AssetListDependencies::ToJson(download->downloadedAssets);
    if (text != download->cachedJsonText && WriteStoreFile(AssetListUtility::dependenciesListPath(), text)) download->cachedJsonText = text;
}

} // namespace game
