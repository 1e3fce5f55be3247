#pragma once
#include "engine/core/FrameTask.h"

namespace engine {

/// Runs hosted tasks in the order of their start.
class TaskRunner {
public:
    TaskRunner() { m_Entries.reserve(64); }
    TaskHandle Start(Component& host, FrameTask task);
    void Stop(TaskState* state);
    void StopAll(const Component& host);
    void StopEverything();

    void BeginFrame();
    void Run(TaskWait::Phase phase);

    /// Logs a failure once, however many tasks it ended.
    void Report(const std::exception_ptr& error, const TaskState& where);
    /// The waiting tasks with their hosts, a line each.
    std::string Describe() const;

private:
    struct Entry {
        std::shared_ptr<TaskState> state;                     // none once stopped; swept after the phase
        Component* host;
    };
    void Step(std::shared_ptr<TaskState> state);

    std::vector<Entry> m_Entries;
    uint64_t m_Frame = 1;
    bool m_FrameEnd = false;
    std::exception_ptr m_Reported;
};

TaskRunner& Tasks();

} // namespace engine
