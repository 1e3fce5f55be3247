#pragma once
#include "game/foundation/Game.h"

namespace game {

/// Builds the car of the garage, some steps a frame, on an object of its own: a screen that leaves stops the build, the next one goes on
/// with it.
class CarGeneratorCoroutinePlayer : public Component {
public:
    static Ref<CarGeneratorCoroutinePlayer> Create();

    /// Another build that is still held ends where it stands.
    void Run(FrameTask runCoroutine);
    /// Goes on with the held build, if there is one.
    void Run();
    void Stop() { m_IsRunning = false; }

    bool isRunning() const { return m_IsRunning; }
    /// No build is held.
    bool isFinished() const { return !instancingCarCoroutine; }

    void OnUpdate() override;

private:
    FrameTask instancingCarCoroutine;
    bool m_IsRunning = false;
};

} // namespace game
