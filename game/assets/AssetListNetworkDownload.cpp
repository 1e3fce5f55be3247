#include "engine/core/Engine.h"
#include "engine/files/Files.h"
#include "engine/files/WebRequest.h"
#include "game/assets/AssetListNetwork.h"

namespace game {

namespace {

using Dialog = std::function<FrameTask()>;
PerRun<Dialog> showDownloadError, showDiskError;

FrameTask Show(Dialog dialog) {
    if (dialog) co_await dialog();
    else co_await RealSeconds(AssetListNetwork::retrieWaitSeconds);
}

/// Sees when a transfer stands still.
class TransferWatch {
public:
    explicit TransferWatch(const WebRequest& transfer) : m_Transfer(transfer) {}

    bool HasTimedOut() {
        if (m_Transfer.moved() > m_Moved) {
            m_Moved = m_Transfer.moved();
            m_Deadline = Time().sinceStart() + AssetListNetwork::timeOutSeconds;
        }
        return Time().sinceStart() > m_Deadline;
    }

private:
    const WebRequest& m_Transfer;
    int64_t m_Moved = 0;
    double m_Deadline = Time().sinceStart() + AssetListNetwork::timeOutSeconds;
};

} // namespace

void AssetListNetwork::errorDialog(std::function<FrameTask()> show) { *showDownloadError = std::move(show); }
void AssetListNetwork::diskDialog(std::function<FrameTask()> show) { *showDiskError = std::move(show); }

FrameTask AssetListNetwork::Download(std::string url, SaveLogic saveLogic, std::shared_ptr<WebRequest> begun) {
    for (int retries = 0;; ++retries) {
        bool isStalled = false;
        {
            const auto transfer = begun ? std::exchange(begun, nullptr) : WebRequest::Get(url);
            TransferWatch watch(*transfer);
            co_await Until([&] { return transfer->done() || watch.HasTimedOut(); });
            isStalled = !transfer->done();
            if (!isStalled && transfer->error().empty() && saveLogic(*transfer)) co_return;
        }
        if (retries == downloadAutoRetrieCount) {
            co_await Show(*showDownloadError);
            retries = -1;
        } else if (!isStalled) {
            co_await RealSeconds(retrieWaitSeconds);
        }
    }
}

FrameTask AssetListNetwork::Store(std::string path, std::string bytes) {
    for (;;) {
        try {
            Files::Write(path, bytes);
            co_return;
        } catch (const std::filesystem::filesystem_error& error) {
            Log(LogKind::Warning, error.what());
        }
        co_await Show(*showDiskError);
    }
}

} // namespace game
