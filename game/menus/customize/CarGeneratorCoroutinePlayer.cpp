#include "game/menus/customize/CarGeneratorCoroutinePlayer.h"
#include <chrono>

namespace game {

Ref<CarGeneratorCoroutinePlayer> CarGeneratorCoroutinePlayer::Create() {
    return NewObject("CarGeneratorCoroutinePlayer")->Add<CarGeneratorCoroutinePlayer>();
}

void CarGeneratorCoroutinePlayer::Run(FrameTask runCoroutine) {
    instancingCarCoroutine = std::move(runCoroutine);
    Run();
    OnUpdate();
}

void CarGeneratorCoroutinePlayer::Run() { m_IsRunning = !isFinished(); }

/// Most steps are short; a long one has the frame to itself.
void CarGeneratorCoroutinePlayer::OnUpdate() {
    using Clock = std::chrono::steady_clock;
    constexpr int stepsInAFrame = 8;
    constexpr auto enough = std::chrono::milliseconds(3);
    const auto began = Clock::now();
    for (int step = 0; step < stepsInAFrame && m_IsRunning && Clock::now() - began < enough; ++step) {
        if (instancingCarCoroutine.Step()) continue;
        instancingCarCoroutine = {};
        m_IsRunning = false;
    }
}

} // namespace game
