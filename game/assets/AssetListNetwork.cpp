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

struct ServerList {
    std::string text;
    BundleList bundles;

    bool Take(const WebRequest& answer) {
        try {
            text = answer.text();
            bundles = AssetListDependencies::ToDictionary(text);
            return bundles.size() > 0;                        // a game without any content is a mistake of the server
        } catch (const TextError&) {                          // a log-in page, say: nothing may be deleted for it
            return false;
        }
    }
};

/// Empty when there is none that can be read.
std::string LocalListText() {
    try {
        return Files::Read(AssetListUtility::dependenciesListPath());
    } catch (const std::runtime_error&) {
        return {};
    }
}

BundleList ReadLocalList() {
    try {
        return AssetListDependencies::ToDictionary(LocalListText());
    } catch (const std::runtime_error&) {                     // damaged: all is fetched anew
        return {};
    }
}

/// Looks at each bundle that arrives. One that differs from the sum in the list is fetched again; the same bytes a second time are
/// what the server has. If that happens before any sum was right, the list counts in a way of its own, and sums tell nothing.
class ArrivalCheck {
public:
    bool Accepts(const std::string& name, const WebRequest& answer, uint32_t listed) {
        const auto bundle = answer.bundle();
        if (!bundle) return false;
        bundle->Close(Bundle::Keep::Nothing);
        const uint32_t sum = Bundle::Sum(answer.bytes());
        if (sum == listed) m_Sums = Sums::Ours;
        if (sum == listed || m_Sums == Sums::Foreign) return true;
        if (std::exchange(m_Suspect, {name, sum}) != std::pair(name, sum)) return false;
        if (m_Sums == Sums::Unknown) m_Sums = Sums::Foreign;
        Log(LogKind::Warning, "The bundle " + name + " differs from its sum in the server's list.");
        return true;
    }

private:
    enum class Sums { Unknown, Ours, Foreign } m_Sums = Sums::Unknown;
    std::pair<std::string, uint32_t> m_Suspect;
};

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

FrameTask DownloadBundles(const BundleList& wanted, std::string server, std::shared_ptr<AsyncProgressSender> sender) {
    using namespace AssetListUtility;
    std::vector<std::string> urls;
    for (const auto& [name, info] : wanted) urls.push_back(CombinePath({server, name}));
    TransfersAhead ahead(urls);
    ArrivalCheck check;
    size_t notSaved = 0;
    for (const auto& [name, info] : wanted) {
        ++download->currentDownloadCount;
        std::string bytes;
        const auto keep = [&](const WebRequest& answer) {
            const bool isGood = check.Accepts(name, answer, info.crc);
            if (isGood) bytes = answer.bytes();
            return isGood;
        };
        co_await AssetListNetwork::Download(CombinePath({server, name}), keep, ahead.Next());
        co_await AssetListNetwork::Store(CombinePath({bundlePath(), name}), std::move(bytes));
        download->downloadedAssets.Put(name, info);
        if (++notSaved > AssetListNetwork::autoSaveDependenciesInterval) {
            AssetListNetwork::SaveDownloadProcess();
            notSaved = 0;
        }
        sender->SetProgressFromMax(sender->progressInt() + 1);
    }
}

FrameTask CheckAssetDifferenceAndAllDownload(std::shared_ptr<AsyncProgressSender> sender, std::string assetAdress) {
    using namespace AssetListUtility;
    const DownloadRun run;
    const std::string server = CombinePath({assetAdress, PlatformName});

    ServerList list;
    co_await AssetListNetwork::Download(CombinePath({server, dependenciesListName}),
                                        [&](const WebRequest& answer) { return list.Take(answer); });
    const BundleDifference difference(list.bundles, ReadLocalList());
    for (const std::string& name : difference.gone) {
        std::error_code isMissing;
        std::filesystem::remove(CombinePath({bundlePath(), name}), isMissing);
    }

    const int count = int(difference.wanted.size());
    download->downloadedAssets = difference.kept;             // else a second interruption would forget what the first one left
    download->isDownloadProcessing = true;
    download->maxDownloadCount = count;
    download->isLoadedDownloadCount = true;
    sender->SetMax(count);
    co_await DownloadBundles(difference.wanted, server, sender);

    // With nothing new, the game also starts on a full disk.
    if (LocalListText() != list.text) co_await AssetListNetwork::Store(dependenciesListPath(), list.text);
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
    if (text == download->cachedJsonText) return;
    try {
        Files::Write(AssetListUtility::dependenciesListPath(), text);
        download->cachedJsonText = text;
    } catch (const std::filesystem::filesystem_error& error) {
        Log(LogKind::Warning, error.what());
    }
}

} // namespace game
