#pragma once
#include "engine/core/Engine.h"
#include "engine/files/TransferWorker.h"

namespace engine {

class WebRequest;

/// Lets each `WebRequest` know what the worker has for it, once a frame.
class TransferService : public Service {
public:
    void OnPhase(Phase phase) override;

    /// Trusts the certificates of a file beside those of the system, for requests made from now on.
    void Trust(std::filesystem::path certificates);

    void DeliverArrivals();
    /// Waits until the transfers under way have ended, for each at most so long after it began.
    void WaitForArrivals(double seconds);

private:
    friend class WebRequest;
    void Start(const std::shared_ptr<WebRequest>& request);

    std::vector<std::weak_ptr<WebRequest>> m_Waiting;
    std::filesystem::path m_Certificates;
    TransferWorker m_Worker;
};

TransferService& Transfers();

} // namespace engine
