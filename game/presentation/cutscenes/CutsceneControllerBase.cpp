/*
 * Gives a cutscene its default steps and the waits from which its tasks are built. The manager
 * steps those tasks, and the waits suspend them frame by frame, on time or on named flags that
 * animation clips raise through `operations`. Fades and the hint to tap are passed on to the
 * overlay, which must have been set before they are used.
 */
#include "game/presentation/cutscenes/CutsceneControllerBase.h"
#include "engine/core/Clock.h"
#include "engine/values/Numbers.h"
#include "game/presentation/cutscenes/CutsceneOverrayController.h"

namespace game {

FrameTask CutsceneControllerBase::CutsceneInitialize() { co_return; }
// The yielded true reports readiness at once. The task then ends, which the manager also needs
// before a tap closes the cutscene.
FrameTask CutsceneControllerBase::CutsceneMain() { co_yield true; }
FrameTask CutsceneControllerBase::CutsceneFadeOuting() { co_return; }

std::function<void()> CutsceneControllerBase::GetInternalCutsceneEndCallbacks() {
    // The manager may hold this callback longer than the cutscene lives, hence the check before
    // the call.
    return [self = Ref<CutsceneControllerBase>(this)] {
        if (self) self->InternalCutsceneEndCallbacks();
    };
}

void CutsceneControllerBase::SetAnimationFlag(const std::string& flagKey, bool isOn) {
    // `find` adds nothing, so a key enters the map only when `WaitForAnimationFlag` first looks it
    // up.
    const auto flag = m_AnimationFlags.find(flagKey);
    if (flag != m_AnimationFlags.end()) flag->second = isOn;
}

void CutsceneControllerBase::operations(Operations& o) {
    o("SetEnableAnimationFlag", [this](std::string key) { SetEnableAnimationFlag(key); })(
        "SetDisableAnimationFlag", [this](std::string key) { SetDisableAnimationFlag(key); });
}

FrameTask CutsceneControllerBase::WaitForSeconds(float second, std::function<void(float)> yieldReturn, bool isUnscaled, bool isProgress) {
    // With 2 seconds and frames of 0.5, progress is told as 0.25, 0.5, 0.75 and 1, the first
    // without waiting. One more frame passes before the task ends. A length of 0 ends at once,
    // with no call.
    for (float timer = 0; timer < second; co_await NextFrame()) {
        const float frame = isUnscaled ? Time().realFrame() : Time().frame();
        timer += frame;
        if (yieldReturn) yieldReturn(isProgress ? Clamp01(timer / second) : frame);
    }
}

FrameTask CutsceneControllerBase::WaitForAnimationFlag(std::string flagKey, std::function<void()> yieldReturn) {
    while (!m_AnimationFlags[flagKey]) {
        if (yieldReturn) yieldReturn();
        co_await NextFrame();
    }
}

FrameTask CutsceneControllerBase::RunnedCoroutines(std::function<void()> endCallback, std::vector<FrameTask> coroutines) {
    for (const FrameTask& coroutine : coroutines) co_await coroutine;
    if (endCallback) endCallback();
}

FrameTask CutsceneControllerBase::FadeoutToFadeInScreen(std::function<void()> fadeoutCalledMethod) {
    co_await overrayController->OnBlackOut();
    if (fadeoutCalledMethod) fadeoutCalledMethod();
    co_await overrayController->OnBlackIn();
}

FrameTask CutsceneControllerBase::FadeoutToFadeInScreen(FrameTask fadeoutCalledTask) {
    co_await overrayController->OnBlackOut();
    co_await fadeoutCalledTask;
    co_await overrayController->OnBlackIn();
}

void CutsceneControllerBase::StartFadeout(std::function<void()> endCallback) {
    Start(RunnedCoroutines(std::move(endCallback), {overrayController->OnBlackOut()}));
}
void CutsceneControllerBase::StartFadein(std::function<void()> endCallback) {
    Start(RunnedCoroutines(std::move(endCallback), {overrayController->OnBlackIn()}));
}

void CutsceneControllerBase::SetActiveTapToNextButton(bool isEnabled, bool isHideFirst) {
    if (isEnabled) overrayController->ShowTapToNextButtonUI();
    else overrayController->HideTapToNextButtonUI(isHideFirst);
}

} // namespace game
