#pragma once
#include "engine/core/Engine.h"
#include <condition_variable>
#include <deque>
#include <mutex>
#include <thread>

namespace engine {

/// Does long work beside the game, one piece after the other, and tells the game in `Phase::Arrivals`.
class Background : public Service {
public:
    Background();
    ~Background() override;                                   // what has not begun is dropped

    /// `work` runs on another thread and touches no object of the engine; `arrive` follows in a later frame, in the order
    /// of these calls.
    void Do(std::function<void()> work, std::function<void()> arrive);
    void OnPhase(Phase phase) override;

private:
    struct Job {
        std::function<void()> work;
        std::function<void()> arrive;
        bool done = false;
    };
    void Run();

    std::mutex m_Mutex;                                       // guards what follows
    std::condition_variable m_Changed;
    std::deque<std::shared_ptr<Job>> m_Jobs;                  // none leaves before it has arrived
    size_t m_Next = 0;                                        // the first one whose work has not begun
    bool m_Ends = false;
    std::thread m_Thread;
};
Background& InBackground();

} // namespace engine
