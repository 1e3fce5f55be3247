/*
 * Replays the tweens of an object when it, or for TweenerCanvasPlay its canvas, is switched on.
 * Switching on only sets isActive; the next OnLateUpdate clears it and calls PlayTween. Switching
 * off applies the tweens' start values.
 */
#include "game/ui/widgets/TweenerActivePlay.h"
#include "engine/interface/Canvas.h"
#include "game/ui/widgets/Tweener.h"

namespace game {

const std::vector<Ref<Tweener>>& TweenerActivePlay::GetTweens() {
    if (tween.empty()) {
        tween = object().GetAll<Tweener>();
        // Sorted by end time, so OnLateUpdate need watch only the last: delay 0.5 with duration 1
        // stands before delay 2 with duration 0.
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
        // Shows the start value while the delay is still running.
        if (each->delay > 0) each->ApplyTweenFromValue();
    }
}

void TweenerActivePlay::DisabledTweens() {
    for (const auto& each : GetTweens())
        if (each) each->ApplyTweenFromValue();
}

void TweenerActivePlay::OnLateUpdate() {
    // Comes before the check below, which could otherwise find the last tween not yet running and
    // switch the object off.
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
    // Only records the canvas state and requests no play; that takes a change from off to on.
    canvas = Get<Canvas>();
    canvasEnabled = canvas && canvas->enabled();
}

void TweenerCanvasPlay::OnLateUpdate() {
    if (canvas && canvas->enabled() != canvasEnabled) {
        canvasEnabled = canvas->enabled();
        if (canvasEnabled) EnabledTweens();
        else DisabledTweens();
    }
    // Runs last, so that a canvas found switched on plays in this same call.
    TweenerActivePlay::OnLateUpdate();
}

} // namespace game
