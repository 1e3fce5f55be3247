/*
 * A single worker thread runs queued jobs in order, and OnPhase calls their arrivals in the same
 * order. Jobs stay queued until they arrive, with m_Next dividing begun from waiting ones. Both
 * sides release the mutex around callbacks, so these can queue further jobs without a deadlock.
 */
#include "engine/assets/Background.h"
#include "engine/files/FileServices.h"

namespace engine {

using namespace std::chrono_literals;

Background& InBackground() { return Engine::Get<Background>(); }

// The thread is the last member declared, so the mutex, the queue and the flags exist before Run
// uses them.
Background::Background() : m_Thread([this] { Run(); }) {}

Background::~Background() {
    {
        const std::lock_guard lock(m_Mutex);
        m_Ends = true;
    }
    m_Changed.notify_all();
    // Waits for the job being worked on to finish.
    m_Thread.join();
}

void Background::Do(std::function<void()> work, std::function<void()> arrive) {
    {
        const std::lock_guard lock(m_Mutex);
        m_Jobs.push_back(std::make_shared<Job>(std::move(work), std::move(arrive)));
    }
    m_Changed.notify_all();
}

void Background::Run() {
    std::unique_lock lock(m_Mutex);
    for (;;) {
        m_Changed.wait(lock, [this] { return m_Ends || m_Next < m_Jobs.size(); });
        if (m_Ends) return;
        const auto job = m_Jobs[m_Next++];
        lock.unlock();
        Guard(job->work, "the background");
        lock.lock();
        job->done = true;
        m_Changed.notify_all();
    }
}

void Background::OnPhase(Phase phase) {
    if (phase != Phase::Arrivals) return;
    const double patience = PatienceForArrivals();
    const auto began = std::chrono::steady_clock::now();
    std::unique_lock lock(m_Mutex);
    for (size_t count = m_Jobs.size(); count > 0; --count) {  // what an arrival asks for is done in a later frame
        const auto job = m_Jobs.front();
        if (patience > 0) m_Changed.wait_for(lock, std::chrono::duration<double>(patience), [&] { return job->done; });
        if (!job->done) return;
        m_Jobs.pop_front();
        // The queue has moved up by one. The removed job was done, hence begun, so m_Next was at
        // least 1.
        --m_Next;
        lock.unlock();
        Guard(job->arrive, "an arrival");
        lock.lock();
        if (patience == 0 && std::chrono::steady_clock::now() - began > 8ms) return;     // the rest follows; the picture stays smooth
    }
}

} // namespace engine
