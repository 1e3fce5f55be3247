#pragma once
#include "game/foundation/Game.h"

namespace game {

/// Runs one frame task for code without a behaviour of its own, on an object that goes when the task ends. It belongs to
/// the active scene: a scene change ends the task.
class BehaviourCoroutine : public Component {
public:
    static Ref<BehaviourCoroutine> Invoke(FrameTask task);
    /// Runs the task again on this host, from where it stopped.
    void RunCoroutine();
    void Kill();

private:
    FrameTask Host();
    FrameTask m_Task;
    TaskHandle m_Running;
};

/// Runs the task to its end or to where it fails. The failure goes into the log as one of `where`, and what awaits this goes on.
FrameTask Attempt(FrameTask task, std::string where);

} // namespace game
