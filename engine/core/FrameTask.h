#pragma once
#include "engine/core/Object.h"
#include <any>
#include <coroutine>
#include <exception>

namespace engine {

/// When a waiting task may go on. Without a test: in the next run of its phase.
struct TaskWait {
    enum Phase : uint8_t { Tasks, EndOfFrame } phase = Tasks;
    bool (*over)(void* awaiter) = nullptr;
    void* awaiter = nullptr;
};

/// A routine that advances one step per frame. Made = nothing has run yet; copies share it.
///
///     FrameTask MenuScreen::Open() {
///         InputBlock block;                     // released however this task ends
///         co_await LoadParts();
///         co_await RealSeconds(0.2f);
///     }
///
/// A task ends with the first engine object among `this` and its parameters. Take parameters by value.
class [[nodiscard]] FrameTask {
public:
    struct promise_type;
    struct Awaiter;

    FrameTask() = default;
    /// One step by hand; true while more is to come. Waits for time or a test are honoured, plain ones are over.
    bool Step();
    bool done() const;                                        // ended, or none
    bool failed() const;                                      // ended by an exception
    /// What the last `co_yield` gave, none if nothing or of another type.
    template <class T> const T* value() const { return std::any_cast<T>(last()); }
    /// The class of the object it works on.
    std::string name() const;

    explicit operator bool() const { return m_State != nullptr; }
    Awaiter operator co_await() const;

private:
    friend class TaskHandle;
    friend class TaskRunner;
    explicit FrameTask(std::shared_ptr<TaskState> state) : m_State(std::move(state)) {}
    const std::any* last() const;
    std::shared_ptr<TaskState> m_State;
};

/// What `Start` gives back; does not keep the task alive.
class TaskHandle {
public:
    TaskHandle() = default;
    bool running() const;
    /// Ended, stopped, dead or empty: nothing happens.
    void Stop() const;

private:
    friend class TaskRunner;
    explicit TaskHandle(const FrameTask& task) : m_State(task.m_State) {}
    std::weak_ptr<TaskState> m_State;
};

/// What all copies of a task share.
struct TaskState {
    std::coroutine_handle<FrameTask::promise_type> frame;
    TaskWait wait;
    std::shared_ptr<TaskState> child;                         // the nested task it waits for
    Ref<Object> subject;                                      // the object whose operation it is
    bool hasSubject = false;
    bool subjectDead = false;
    bool executing = false;
    bool hosted = false;
    bool stopped = false;
    uint64_t sinceFrame = 0;                                  // when the present wait began
    bool sinceFrameEnd = false;
    std::any value;
    std::exception_ptr error;

    ~TaskState();
    void Kill();                                              // frees the locals; reads as ended
    bool ended() const;
};

void BindTask(Object& subject, const std::shared_ptr<TaskState>& state);

struct FrameTask::promise_type {
    std::shared_ptr<TaskState> made = std::make_shared<TaskState>();      // handed to the first FrameTask
    TaskState* state = made.get();

    template <class... Args> explicit promise_type(Args&... args) { (Look(args), ...); }
    template <class T> void Look(T& argument) {
        if constexpr (std::derived_from<std::remove_const_t<T>, Object>)
            if (!state->hasSubject) BindTask(const_cast<std::remove_const_t<T>&>(argument), made);
    }
    FrameTask get_return_object() {
        state->frame = std::coroutine_handle<promise_type>::from_promise(*this);
        return FrameTask(std::move(made));
    }
    std::suspend_always initial_suspend() noexcept { return {}; }
    std::suspend_always final_suspend() noexcept { return {}; }
    void return_void() {}
    void unhandled_exception() { state->error = std::current_exception(); }
    template <class T> std::suspend_always yield_value(T&& value) {
        state->value = std::forward<T>(value);
        state->wait = {};
        return {};
    }
};

/// Awaits a nested task, which belongs to the waiting one. Its exception can be caught there.
struct FrameTask::Awaiter {
    std::shared_ptr<TaskState> child;
    bool await_ready() const { return !child || child->ended(); }
    void await_suspend(std::coroutine_handle<promise_type> parent) { parent.promise().state->child = child; }
    void await_resume() const {
        if (child && child->error) std::rethrow_exception(child->error);
    }
};
inline FrameTask::Awaiter FrameTask::operator co_await() const { return {m_State}; }

/// Waits until a test holds; over at once = no frame passes. An exception of the test is the task's own.
template <std::predicate Test>
struct Until {
    Test test;
    std::exception_ptr error = nullptr;
    explicit Until(Test t) : test(std::move(t)) {}
    bool await_ready() { return test(); }
    void await_suspend(std::coroutine_handle<FrameTask::promise_type> frame) {
        frame.promise().state->wait = {TaskWait::Tasks, [](void* self) { return static_cast<Until*>(self)->IsOver(); }, this};
    }
    void await_resume() const {
        if (error) std::rethrow_exception(error);
    }

private:
    bool IsOver() {
        try {
            return test();
        } catch (...) {
            error = std::current_exception();
            return true;
        }
    }
};

struct PlainWait {
    TaskWait::Phase phase;
    bool await_ready() const { return false; }
    void await_suspend(std::coroutine_handle<FrameTask::promise_type> frame) const {
        frame.promise().state->wait = {phase, nullptr, nullptr};
    }
    void await_resume() const {}
};
inline PlainWait NextFrame() { return {TaskWait::Tasks}; }
/// The end of this frame; begun there, of the next one.
inline PlainWait EndOfFrame() { return {TaskWait::EndOfFrame}; }

double GameNow();
double RealNow();
/// Game time: stands still while the game is paused.
inline auto Seconds(double n) {
    return Until([end = GameNow() + n] { return GameNow() >= end; });
}
inline auto RealSeconds(double n) {
    return Until([end = RealNow() + n] { return RealNow() >= end; });
}
inline auto operator co_await(TaskHandle handle) {
    return Until([handle] { return !handle.running(); });
}
/// Waits for a load or request with `done()`, or for an object with `keepWaiting()`. None is over.
template <class P> auto Finished(P request) {
    return Until([request] {
        if constexpr (requires { request->done(); }) return !request || request->done();
        else return !request || !request->keepWaiting();
    });
}

} // namespace engine
