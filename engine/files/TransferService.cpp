#include "engine/files/TransferService.h"
#include "engine/files/FileServices.h"
#include "engine/files/WebRequest.h"

namespace engine {

TransferService& Transfers() { return Engine::Get<TransferService>(); }

void TransferService::OnPhase(Phase phase) {
    if (phase != Phase::Arrivals) return;
    WaitForArrivals(PatienceForArrivals());
    DeliverArrivals();
}

void TransferService::Trust(std::filesystem::path certificates) { m_Certificates = std::move(certificates); }

void TransferService::Start(const std::shared_ptr<WebRequest>& request) {
    request->m_Transfer->certificates = m_Certificates;
    m_Waiting.push_back(request);
    m_Worker->Start(request->m_Transfer);
}

void TransferService::DeliverArrivals() {
    std::erase_if(m_Waiting, [](const std::weak_ptr<WebRequest>& waiting) {
        const auto request = waiting.lock();
        if (request) request->ShowArrivals();
        return !request || request->done();
    });
}

void TransferService::WaitForArrivals(double seconds) {
    const auto patience = std::chrono::duration_cast<std::chrono::steady_clock::duration>(std::chrono::duration<double>(seconds));
    for (const auto& waiting : m_Waiting) {
        const auto request = waiting.lock();
        if (request) m_Worker->WaitFor(*request->m_Transfer, request->m_Transfer->started + patience);
    }
}

} // namespace engine
