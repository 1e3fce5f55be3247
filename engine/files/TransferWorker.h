#pragma once
#include "engine/files/Transfer.h"
#include <condition_variable>
#include <memory>
#include <mutex>
#include <thread>

namespace engine {

/// One thread that carries out all transfers, side by side.
class TransferWorker {
public:
    TransferWorker();
    ~TransferWorker();                                        // aborts what is under way

    void Start(std::shared_ptr<Transfer> transfer);
    void WaitFor(const Transfer& transfer, std::chrono::steady_clock::time_point limit);

private:
    void Work();

    void* m_Curl;                                             // a curl multi handle
    std::mutex m_Mutex;
    std::condition_variable m_Finished;
    std::vector<std::shared_ptr<Transfer>> m_New;
    bool m_Ending = false;
    std::thread m_Thread;
};

} // namespace engine
