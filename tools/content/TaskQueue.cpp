#include "tools/content/TaskQueue.h"
#include <algorithm>
#include <condition_variable>
#include <deque>
#include <mutex>
#include <thread>

namespace content {

namespace {

class TaskQueue {
public:
    explicit TaskQueue(const std::vector<Task>& tasks) : m_Missing(tasks.size()), m_Later(tasks.size()) {
        for (size_t i = 0; i < tasks.size(); ++i) {
            m_Missing[i] = tasks[i].after.size();
            for (size_t earlier : tasks[i].after) m_Later[earlier].push_back(i);
            if (m_Missing[i] == 0) m_Ready.push_back(i);
        }
    }

    void Work(const std::function<bool(size_t)>& run) {
        std::unique_lock lock(m_Mutex);
        while (true) {
            m_Changed.wait(lock, [this] { return !m_Ready.empty() || m_Running == 0; });
            if (m_Ready.empty()) return;
            const size_t task = m_Ready.front();
            m_Ready.pop_front();
            ++m_Running;
            lock.unlock();
            const bool succeeded = run(task);
            lock.lock();
            --m_Running;
            for (size_t later : m_Later[task])
                if (succeeded && --m_Missing[later] == 0) m_Ready.push_back(later);
            m_Changed.notify_all();
        }
    }

private:
    std::mutex m_Mutex;
    std::condition_variable m_Changed;
    std::deque<size_t> m_Ready;
    std::vector<size_t> m_Missing;                            // how many earlier tasks have not yet succeeded
    std::vector<std::vector<size_t>> m_Later;                 // who waits for this task
    size_t m_Running = 0;
};

} // namespace

void RunTasks(const std::vector<Task>& tasks, unsigned threads, const std::function<bool(size_t)>& run) {
    TaskQueue queue(tasks);
    std::vector<std::jthread> workers;
    for (unsigned i = 0; i < std::max(1u, threads); ++i) workers.emplace_back([&] { queue.Work(run); });
}

} // namespace content
