#include "game/ui/widgets/TweenAlpha.h"
#include "engine/interface/CanvasGroup.h"
#include "engine/interface/Graphic.h"
#include "engine/values/Numbers.h"

namespace game {

float TweenAlpha::value() const {
    if (const auto group = Get<CanvasGroup>()) return group->alpha;
    if (const auto graphic = Get<Graphic>()) return graphic->colour().a;
    return 1;
}

void TweenAlpha::value(float alpha) {
    if (const auto group = Get<CanvasGroup>()) {
        group->alpha = alpha;
    } else if (const auto graphic = Get<Graphic>()) {
        Colour colour = graphic->colour();
        colour.a = alpha;
        graphic->colour(colour);
    }
}

void TweenAlpha::OnTween(float factor, bool) { value(Lerp(from, to, factor)); }

Ref<TweenAlpha> TweenAlpha::Begin(const Ref<SceneObject>& target, float duration, float alpha) {
    const auto tween = Tweener::Begin<TweenAlpha>(target, duration);
    tween->from = tween->value();
    tween->to = alpha;
    if (duration <= 0) {
        tween->Sample(1, true);
        tween->enabled(false);
    }
    return tween;
}

void TweenAlpha::fields(Fields& f) {
    Tweener::fields(f);
    f("from", from)("to", to);
}

} // namespace game
