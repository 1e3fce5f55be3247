#include "game/ui/widgets/motion/Tweener.h"
#include "engine/core/Clock.h"
#include "engine/interface/canvas/Canvas.h"
#include "engine/values/Numbers.h"
#include <cmath>

namespace game {

/// The tween that tells its end at the moment; those that end meanwhile keep silent.
static PerRun<Ref<Tweener>> tellingTweener;

float Tweener::amountPerDelta() {
    if (duration != mDuration) {
        mDuration = duration;
        mAmountPerDelta = std::copysign(duration > 0 ? 1 / duration : 1000, mAmountPerDelta);
    }
    return mAmountPerDelta;
}

Tweener::Direction Tweener::direction() { return amountPerDelta() < 0 ? Direction::Reverse : Direction::Forward; }

void Tweener::tweenFactor(float factor) { mFactor = Clamp01(factor); }

void Tweener::Play(bool forward) {
    mAmountPerDelta = std::copysign(amountPerDelta(), forward ? 1.f : -1.f);
    enabled(true);
    Step();
}

void Tweener::ResetToBeginning() {
    mStarted = false;
    mFactor = amountPerDelta() < 0 ? 1 : 0;
    Sample(mFactor, false);
}

void Tweener::Toggle() {
    mAmountPerDelta = mFactor > 0 ? -amountPerDelta() : std::abs(amountPerDelta());
    enabled(true);
}

void Tweener::Restart(float seconds) {
    mStarted = false;
    duration = seconds;
    mFactor = 0;
    mAmountPerDelta = std::abs(amountPerDelta());
    style = Style::Once;
    animationCurve = Curve::Linear(0, 0, 1, 1);
    eventReceiver = nullptr;
    callWhenFinished.clear();
    enabled(true);
}

// --- the frame ------------------------------------------------------------------------------------------------------

void Tweener::OnUpdate() { Step(); }

void Tweener::Step() {
    const double now = ignoreTimeScale ? RealNow() : GameNow();
    if (!mStarted) {
        mStarted = true;
        mStartTime = now + delay;
    }
    if (now < mStartTime) return;
    mFactor += amountPerDelta() * (ignoreTimeScale ? Time().realFrame() : Time().frame());
    if (style != Style::Once) {
        Wrap();
        Sample(mFactor, false);
    } else if (duration == 0 || mFactor > 1 || mFactor < 0) {
        Finish();
    } else {
        Sample(mFactor, false);
    }
}

void Tweener::Wrap() {
    if (mFactor >= 0 && mFactor <= 1) return;
    const float beyond = std::abs(mFactor) - std::floor(std::abs(mFactor));
    if (style == Style::Loop) {
        if (mFactor > 1) mFactor = beyond;
    } else {
        mFactor = mFactor > 1 ? 1 - beyond : beyond;
        mAmountPerDelta = -mAmountPerDelta;
    }
}

void Tweener::Finish() {
    mFactor = duration == 0 ? (mAmountPerDelta > 0 ? 1.f : 0.f) : Clamp01(mFactor);
    Sample(mFactor, true);
    if (!*tellingTweener) {
        *tellingTweener = this;
        onFinished.Raise();
        if (eventReceiver && !callWhenFinished.empty()) eventReceiver->Call(callWhenFinished);
        *tellingTweener = nullptr;
    }
    // Whoever heard of the end may have sent it back.
    if (duration == 0 || (mFactor == 1 && mAmountPerDelta > 0) || (mFactor == 0 && mAmountPerDelta < 0)) enabled(false);
}

// --- the way --------------------------------------------------------------------------------------------------------

static float Bounce(float v) {
    if (v < 0.363636f) return 7.5685f * v * v;
    if (v < 0.727272f) return 7.5625f * (v - 0.545454f) * (v - 0.545454f) + 0.75f;
    if (v < 0.90909f) return 7.5625f * (v - 0.818181f) * (v - 0.818181f) + 0.9375f;
    return 7.5625f * (v - 0.9545454f) * (v - 0.9545454f) + 0.984375f;
}

float Tweener::Shape(float v) const {
    switch (method) {
    case Method::Linear: return v;
    case Method::EaseIn: {
        const float eased = 1 - std::sin((1 - v) * Pi / 2);
        return steeperCurves ? eased * eased : eased;
    }
    case Method::EaseOut: {
        const float eased = std::sin(v * Pi / 2);
        return steeperCurves ? 1 - (1 - eased) * (1 - eased) : eased;
    }
    case Method::EaseInOut: {
        const float eased = v - std::sin(2 * Pi * v) / (2 * Pi);
        if (!steeperCurves) return eased;
        const float side = 2 * eased - 1, rest = 1 - std::abs(side);
        return std::copysign(1 - rest * rest, side) * 0.5f + 0.5f;
    }
    case Method::BounceIn: return Bounce(v);
    case Method::BounceOut: return 1 - Bounce(1 - v);
    }
    return v;
}

void Tweener::Sample(float factor, bool isFinished) {
    const float shaped = Shape(Clamp01(factor));
    OnTween(animationCurve.keys.empty() ? shaped : animationCurve.At(shaped), isFinished);
}

void Tweener::fields(Fields& f) {
    Component::fields(f);
    f("method", method)("style", style)("animationCurve", animationCurve)("ignoreTimeScale", ignoreTimeScale);
    f("delay", delay)("duration", duration)("steeperCurves", steeperCurves)("tweenGroup", tweenGroup);
    f("onFinished", onFinished)("eventReceiver", eventReceiver)("callWhenFinished", callWhenFinished);
}

const std::vector<Ref<Tweener>>& TweenerActivePlay::GetTweens() {
    if (tween.empty()) {
        tween = object().GetAll<Tweener>();
        std::stable_sort(tween.begin(), tween.end(),
                         [](const auto& x, const auto& y) { return x->delay + x->duration < y->delay + y->duration; });
    }
    return tween;
}

void TweenerActivePlay::PlayTween() {
    allDisabled = false;
    for (const auto& each : GetTweens()) {
        if (!each) continue;
        each->ResetToBeginning();
        each->Play(true);
        if (each->delay > 0) each->ApplyTweenFromValue();
    }
}

void TweenerActivePlay::DisabledTweens() {
    for (const auto& each : GetTweens())
        if (each) each->ApplyTweenFromValue();
}

void TweenerActivePlay::OnLateUpdate() {
    if (std::exchange(isActive, false)) PlayTween();
    if (!autoDisable || allDisabled || GetTweens().empty()) return;
    const Ref<Tweener>& last = tween.back();
    if (last && last->enabled()) return;
    allDisabled = true;
    object().SetActive(false);
}

void TweenerActivePlay::fields(Fields& f) {
    Component::fields(f);
    f("autoDisable", autoDisable);
}

void TweenerCanvasPlay::OnEnabled() {
    canvas = Get<Canvas>();
    canvasEnabled = canvas && canvas->enabled();
}

void TweenerCanvasPlay::OnLateUpdate() {
    if (canvas && canvas->enabled() != canvasEnabled) {
        canvasEnabled = canvas->enabled();
        if (canvasEnabled) EnabledTweens();
        else DisabledTweens();
    }
    TweenerActivePlay::OnLateUpdate();
}

} // namespace game
