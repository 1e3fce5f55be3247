#include "game/foundation/BehaviourCoroutine.h"

namespace game {

Ref<BehaviourCoroutine> BehaviourCoroutine::Invoke(FrameTask task) {
    const auto object = NewObject("BehaviourCoroutine : " + task.name());
    const auto host = object->Add<BehaviourCoroutine>();
    host->m_Task = std::move(task);
    host->RunCoroutine();
    return host;
}

void BehaviourCoroutine::RunCoroutine() { Start(Host()); }

void BehaviourCoroutine::Kill() {
    m_Running.Stop();
    Destroy(&object());
}

FrameTask BehaviourCoroutine::Host() {
    m_Running = Start(m_Task);
    co_await m_Running;
    Kill();
}

FrameTask Attempt(FrameTask task, std::string where) {
    try {
        co_await task;
    } catch (...) {
        LogException(std::current_exception(), std::move(where));
    }
}

} // namespace game
