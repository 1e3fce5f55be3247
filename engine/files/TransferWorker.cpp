#include "engine/files/TransferWorker.h"
#include "engine/files/RunningTransfer.h"

#include <csignal>
#include <map>

namespace engine {

// While transfers run, abandoned ones are noticed after this time at the latest.
static constexpr int busyMilliseconds = 200;
static constexpr int idleMilliseconds = 60'000;

// Further transfers wait for their turn, as in browsers: servers keep few connections, and let others wait until one closes.
static constexpr long connectionsToAHost = 6;

TransferWorker::TransferWorker() {
    curl_global_init(CURL_GLOBAL_DEFAULT);
    m_Curl = curl_multi_init();
    curl_multi_setopt(m_Curl, CURLMOPT_MAX_HOST_CONNECTIONS, connectionsToAHost);
    m_Thread = std::thread([this] { Work(); });
}

TransferWorker::~TransferWorker() {
    {
        const std::lock_guard lock(m_Mutex);
        m_Ending = true;
        curl_multi_wakeup(m_Curl);                            // before the worker can free it
    }
    m_Thread.join();
}

void TransferWorker::Start(std::shared_ptr<Transfer> transfer) {
    {
        const std::lock_guard lock(m_Mutex);
        m_New.push_back(std::move(transfer));
    }
    curl_multi_wakeup(m_Curl);
}

void TransferWorker::WaitFor(const Transfer& transfer, std::chrono::steady_clock::time_point limit) {
    std::unique_lock lock(m_Mutex);
    m_Finished.wait_until(lock, limit, [&] { return transfer.finished.load(); });
}

// Writing to a server that has hung up is an error of that transfer, not the end of the game.
static void IgnoreBrokenPipes() {
    sigset_t signals;
    sigemptyset(&signals);
    sigaddset(&signals, SIGPIPE);
    pthread_sigmask(SIG_BLOCK, &signals, nullptr);
}

void TransferWorker::Work() {
    IgnoreBrokenPipes();
    std::map<CURL*, std::unique_ptr<RunningTransfer>> running;
    for (;;) {
        {
            const std::lock_guard lock(m_Mutex);
            if (m_Ending) break;
            for (auto& transfer : m_New) {
                auto added = std::make_unique<RunningTransfer>(std::move(transfer));
                curl_multi_add_handle(m_Curl, added->handle());
                running[added->handle()] = std::move(added);
            }
            m_New.clear();
        }
        int count = 0;
        curl_multi_perform(m_Curl, &count);
        while (const CURLMsg* message = curl_multi_info_read(m_Curl, &count)) {
            const auto ended = running.find(message->easy_handle);
            if (ended->second->MissedConnection(message->data.result)) {
                curl_multi_remove_handle(m_Curl, ended->first);
                curl_multi_add_handle(m_Curl, ended->first);
                continue;
            }
            {
                const std::lock_guard lock(m_Mutex);          // so that no waiting thread misses it
                ended->second->Finish(message->data.result);
            }
            m_Finished.notify_all();
            curl_multi_remove_handle(m_Curl, ended->first);
            running.erase(ended);
        }
        curl_multi_poll(m_Curl, nullptr, 0, running.empty() ? idleMilliseconds : busyMilliseconds, nullptr);
    }
    for (const auto& [handle, transfer] : running) curl_multi_remove_handle(m_Curl, handle);
    running.clear();
    curl_multi_cleanup(m_Curl);
}

} // namespace engine
