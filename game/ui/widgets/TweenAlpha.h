#pragma once
#include "game/ui/widgets/Tweener.h"

namespace game {

/// Fades what is on its object: a canvas group if there is one, else a graphic.
class TweenAlpha : public Tweener {
public:
    float from = 1, to = 1;

    float value() const;                                      // 1 when there is nothing to fade
    void value(float alpha);

    void SetStartToCurrentValue() override { from = value(); }
    void SetEndToCurrentValue() override { to = value(); }
    void SetCurrentValueToStart() override { value(from); }
    void SetCurrentValueToEnd() override { value(to); }
    void ApplyTweenFromValue() override { value(from); }
    void fields(Fields& f) override;

    /// From the present alpha.
    static Ref<TweenAlpha> Begin(const Ref<SceneObject>& target, float duration, float alpha);

protected:
    void OnTween(float factor, bool isFinished) override;
};

} // namespace game
