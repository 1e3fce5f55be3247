#include "engine/core/Engine.h"
#include "engine/files/WebRequest.h"
#include "game/assets/AssetListNetwork.h"

namespace game {

static PerRun<std::function<FrameTask()>> showDownloadError;

namespace {

/// Sees when a transfer stands still.
class TransferWatch {
public:
    explicit TransferWatch(const WebRequest& transfer) : m_Transfer(transfer) {}

    bool HasTimedOut() {
        const float progress = m_Transfer.progress() + m_Transfer.sentProgress();
        if (progress > m_Progress) {
            m_Progress = progress;
            m_Deadline = Time().sinceStart() + AssetListNetwork::timeOutSeconds;
        }
        return Time().sinceStart() > m_Deadline;
    }

private:
    const WebRequest& m_Transfer;
    float m_Progress = 0;
    double m_Deadline = Time().sinceStart() + AssetListNetwork::timeOutSeconds;
};

} // namespace

void AssetListNetwork::errorDialog(std::function<FrameTask()> show) { *showDownloadError = std::move(show); }

FrameTask AssetListNetwork::ShowErrorDialog() {
    if (*showDownloadError) co_await (*showDownloadError)();
    else co_await RealSeconds(retrieWaitSeconds);
}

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
            co_await ShowErrorDialog();
            retries = -1;
        } else if (!isStalled) {
            co_await RealSeconds(retrieWaitSeconds);
        }
    }
}

} // namespace game
