/*
 * Passes the time of each frame to the advert service in use, which at first is one that fails
 * every request at once.
 */
#include "engine/device/Adverts.h"

namespace engine {

namespace {

class NoAdverts : public AdvertService {
public:
    bool supported() const override { return false; }
    void Initialise(const std::string&) override {}
    bool ready() const override { return false; }
    bool showing() const override { return false; }
    void Show(std::function<void(AdvertResult)> finished) override { finished(AdvertResult::Failed); }
};

} // namespace

Adverts::Adverts() : m_Service(std::make_unique<NoAdverts>()) {}

void Adverts::OnPhase(Phase phase) {
    if (phase == Phase::Arrivals) m_Service->Advance(Time().realFrame());
}

void LocalAdverts::Show(std::function<void(AdvertResult)> finished) {
    if (!m_Ready || showing()) return finished(AdvertResult::Failed);
    m_Left = seconds;
    m_Finished = std::move(finished);
}

void LocalAdverts::Advance(double passed) {
    if (m_Left <= 0) return;
    m_Left -= passed;
    // The callback is taken out before it is called, and `showing()` is already false by then, so
    // it may start the next advert itself.
    if (m_Left <= 0) std::exchange(m_Finished, {})(result);
}

} // namespace engine
