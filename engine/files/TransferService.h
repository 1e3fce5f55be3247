#pragma once
#include "engine/core/Engine.h"
#include "engine/files/TransferWorker.h"
#include <optional>

namespace engine {

class WebRequest;

/// Lets each `WebRequest` know what the worker has for it, once a frame.
class TransferService : public Service {
public:
    void OnPhase(Phase phase) override;

    /// Trusts the certificates of a file beside those of the system, for requests made from now on.
    void Trust(std::filesystem::path certificates);

    /// Closes the connections that are kept open for later requests. What is under way never arrives.
    void HangUp() { m_Worker.emplace(); }

    void DeliverArrivals();
    /// Waits until the transfers under way have ended, for each at most so long after it began.
    void WaitForArrivals(double seconds);

private:
    friend class WebRequest;
    void Start(const std::shared_ptr<WebRequest>& request);

    std::vector<std::weak_ptr<WebRequest>> m_Waiting;
    std::filesystem::path m_Certificates;
    std::optional<TransferWorker> m_Worker{std::in_place};
};

TransferService& Transfers();

} // namespace engine
