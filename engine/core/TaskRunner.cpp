/*
 * Steps coroutine tasks and ties them to host components. `Start` enters a task and takes its
 * first step at once; `Run` then steps, phase by phase, those whose innermost wait belongs to that
 * phase. `Advance` goes down the chain of nested tasks and resumes a parent only when its child
 * has ended. Stopping merely empties an entry, and `Run` sweeps the empty ones out at its end.
 */
#include "engine/core/TaskRunner.h"
#include "engine/core/ClassInfo.h"
#include "engine/core/Component.h"
#include "engine/core/Log.h"
#include "engine/core/SceneObject.h"
#include <algorithm>

namespace engine {

static TaskState* s_Root = nullptr;                           // the task that is being stepped from outside

TaskState::~TaskState() { Kill(); }

void TaskState::Kill() {
    // The child goes before the frame that awaits it. The handle is emptied before `destroy`, so a
    // second call from a destructor in the frame finds nothing to do.
    child.reset();
    if (frame) std::exchange(frame, {}).destroy();
}

// While a task is executing, the death of its subject doesn't end it yet; it runs on to its next
// suspension.
bool TaskState::ended() const { return !frame || frame.done() || (subjectDead && !executing); }

// Returns true as long as the task has more to do, even if it was not resumed this time.
static bool AdvanceIn(const std::shared_ptr<TaskState>& self) {
    if (self->ended()) return false;
    if (self->executing) return true;                         // stepped from inside itself
    self->executing = true;
    struct Leave {
        TaskState& state;
        ~Leave() { state.executing = false; }
    } leave{*self};
    for (;;) {
        if (self->child) {
            if (AdvanceIn(self->child)) return true;
            // The parent will not be resumed now, so the child's error is reported here. A task
            // that was only stopped keeps its place and may be started again.
            if (s_Root->stopped || self->subjectDead) {       // nobody is left to catch it
                Tasks().Report(self->child->error, *self->child);
                return !self->subjectDead;
            }
            self->child.reset();
        } else if (self->wait.over && !self->wait.over(self->wait.awaiter)) {
            return true;
        }
        // Cleared before resuming, because the running frame sets its next wait or child.
        self->wait = {};
        self->frame.resume();
        if (self->frame.done() || self->subjectDead) return false;
        if (!self->child || s_Root->stopped) return true;     // a nested task takes its first step at once
    }
}

static bool Advance(const std::shared_ptr<TaskState>& state) {
    if (state->ended()) return false;
    // Put back afterwards, since a running task may step another one from inside.
    auto* outer = std::exchange(s_Root, state.get());
    const bool more = AdvanceIn(state);
    s_Root = outer;
    Tasks().Report(state->error, *state);
    return more;
}

bool FrameTask::Step() {
    // A reference of its own keeps the state alive if the step lets go of this task.
    const auto state = m_State;
    return state && Advance(state);
}
bool FrameTask::done() const { return !m_State || m_State->ended(); }
bool FrameTask::failed() const { return m_State && m_State->error; }
const std::any* FrameTask::last() const {
    static const std::any none;
    return m_State ? &m_State->value : &none;
}

static std::string NameOf(const TaskState& state) {
    if (auto* component = dynamic_cast<Component*>(state.subject.object())) return std::string(component->classInfo().name);
    if (auto* object = dynamic_cast<SceneObject*>(state.subject.object())) return object->name;
    return "FrameTask";
}
std::string FrameTask::name() const { return m_State ? NameOf(*m_State) : "FrameTask"; }

bool TaskHandle::running() const {
    const auto state = m_State.lock();
    return state && state->hosted && !state->ended();
}
void TaskHandle::Stop() const {
    if (const auto state = m_State.lock()) Tasks().Stop(state.get());
}

TaskHandle TaskRunner::Start(Component& host, FrameTask task) {
    if (!task || task.done()) return {};
    if (host.isBeingDestroyed() || !host.object().isActive()) {
        Log(LogKind::Error, "A task of " + task.name() + " was started on the inactive object " + host.object().name + ".");
        return {};
    }
    if (task.m_State->hosted) Stop(task.m_State.get());       // a task runs on one host
    task.m_State->hosted = true;
    task.m_State->stopped = false;
    // Entered before the first step, so that a stop from within that step finds the task.
    m_Entries.push_back({task.m_State, &host});
    host.m_HasTasks = true;
    TaskHandle handle(task);
    Step(std::move(task.m_State));
    return handle;
}

void TaskRunner::Step(std::shared_ptr<TaskState> state) {
    const bool more = Advance(state);
    // Noted after the step, so that `Run` doesn't take the task again in the same part of the
    // frame.
    state->sinceFrame = m_Frame;
    state->sinceFrameEnd = m_FrameEnd;
    if (!more && state->hosted) Stop(state.get());
}

void TaskRunner::Report(const std::exception_ptr& error, const TaskState& where) {
    // An error that climbs through nested tasks arrives here several times as the same pointer and
    // is logged once.
    if (!error || error == m_Reported) return;
    m_Reported = error;
    LogException(error, NameOf(where));
}

void TaskRunner::Stop(TaskState* state) {
    const auto entry = std::find_if(m_Entries.rbegin(), m_Entries.rend(), [&](const Entry& e) { return e.state.get() == state; });
    if (entry == m_Entries.rend()) return;
    // The entry is emptied but not erased, because loops over the list may be running. `kept`
    // holds the state until its flags are written.
    const auto kept = std::move(entry->state);
    kept->hosted = false;
    kept->stopped = true;
}

void TaskRunner::StopAll(const Component& host) {
    // Goes by index and reads the size anew, as letting go of a frame runs destructors that may
    // add entries.
    for (size_t i = 0; i < m_Entries.size(); ++i)
        if (m_Entries[i].state && m_Entries[i].host == &host) Stop(m_Entries[i].state.get());
}

void TaskRunner::StopEverything() {
    for (size_t i = 0; i < m_Entries.size(); ++i)
        if (m_Entries[i].state) Stop(m_Entries[i].state.get());
}

void TaskRunner::BeginFrame() {
    ++m_Frame;
    m_FrameEnd = false;
}

void TaskRunner::Run(TaskWait::Phase phase) {
    m_FrameEnd = phase == TaskWait::EndOfFrame;
    // The count is fixed beforehand: tasks started during this run had their first step in `Start`
    // and are not visited.
    for (size_t i = 0, count = m_Entries.size(); i < count; ++i) {
        const auto state = m_Entries[i].state;
        if (!state) continue;
        const auto* leaf = state.get();
        while (leaf->child) leaf = leaf->child.get();
        // A task last stepped in frame 7 waits for frame 8, except that the end of frame 7 may
        // still take it once. After that `sinceFrameEnd` is set and holds it back.
        const bool older = state->sinceFrame < m_Frame || (m_FrameEnd && !state->sinceFrameEnd);
        if (leaf->wait.phase == phase && older) Step(state);
    }
    std::erase_if(m_Entries, [](const Entry& entry) { return !entry.state; });
}

std::string TaskRunner::Describe() const {
    std::string text;
    for (const Entry& entry : m_Entries)
        if (entry.state) text += NameOf(*entry.state) + " on " + entry.host->object().name + "\n";
    return text;
}

} // namespace engine
