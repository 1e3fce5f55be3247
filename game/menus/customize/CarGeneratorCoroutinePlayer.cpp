#include "game/menus/customize/CarGeneratorCoroutinePlayer.h"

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

void CarGeneratorCoroutinePlayer::OnUpdate() {
    if (!m_IsRunning || instancingCarCoroutine.Step()) return;
    instancingCarCoroutine = {};
    m_IsRunning = false;
}

} // namespace game
