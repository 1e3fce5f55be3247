/*
 * Advances running tweens frame by frame and reports an eased number to each one's callback. Start
 * gives a tween its first step at once, and OnPhase gives it the later ones. Killed, finished or
 * ownerless tweens are merely marked, then erased at the end of OnPhase.
 */
#include "engine/animation/ValueTween.h"
#include <cmath>

namespace engine {

std::shared_ptr<ValueTween> TweenService::Start(Ref<Object> owner, float seconds, std::function<void(float)> report, TweenOptions options) {
    auto tween = std::make_shared<ValueTween>();
    tween->m_Owner = std::move(owner);
    tween->m_Seconds = seconds;
    tween->m_Report = std::move(report);
    tween->m_Options = std::move(options);
    tween->m_FirstFrame = Time().frameCount();
    m_Tweens.push_back(tween);
    Advance(*tween, tween->m_Options.clock == TweenClock::Real ? Time().realFrame() : Time().frame());
    return tween;
}

void TweenService::Advance(ValueTween& tween, float seconds) {
    const TweenOptions& options = tween.m_Options;
    tween.m_Time += seconds * tween.timeScale;
    const float time = tween.m_Time - options.delay;
    if (time < 0) return;
    const float passes = tween.m_Seconds > 0 ? time / tween.m_Seconds : float(std::max(1, options.loops));
    const bool over = options.loops >= 0 && passes >= float(options.loops);
    // With 2 seconds and 3 loops, time 5 gives 2.5 passes: pass 2, t 0.5. At time 6 it is over,
    // and t is held at 1 of pass 2. Back and forth with 2 loops ends on odd pass 1, so t becomes
    // 0.
    const int pass = over ? std::max(0, options.loops - 1) : int(passes);
    float t = over ? 1 : passes - float(pass);
    if (options.backAndForth && pass % 2) t = 1 - t;
    const float eased = Ease(options.easing, t);
    if (over) tween.m_Playing = false;
    Guard([&] { tween.m_Report(eased); }, "a tween");
    if (over && options.onFinished) Guard(options.onFinished, "the end of a tween");
}

void TweenService::OnPhase(Phase phase) {
    if (phase != Phase::Tweens) return;
    for (size_t i = 0, count = m_Tweens.size(); i < count; ++i) {
        // Callbacks may start tweens and so reallocate the list; the copied pointer and the fixed
        // count keep this loop valid.
        const auto tween = m_Tweens[i];
        if (!tween->m_Owner) tween->m_Playing = false;
        if (tween->m_Playing && tween->m_FirstFrame != Time().frameCount())
            Advance(*tween, tween->m_Options.clock == TweenClock::Real ? Time().realFrame() : Time().frame());
    }
    std::erase_if(m_Tweens, [](const auto& tween) { return !tween->m_Playing; });
}

void TweenService::Kill(const Object& owner) {
    for (const auto& tween : m_Tweens)
        if (tween->m_Owner.object() == &owner) tween->Kill();
}

void KillTweens(const Object& owner) { Engine::Get<TweenService>().Kill(owner); }

} // namespace engine
