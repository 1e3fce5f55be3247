#pragma once
#include "game/ui/widgets/TweenerTo.h"

namespace game {

/// Fades what is on its object: a canvas group if there is one, else whatever it shows.
class TweenAlpha : public TweenerTo<float> {
public:
    TweenAlpha() : TweenerTo(1) {}
    float value() const override;                             // 1 when there is nothing to fade
    void value(const float& alpha) override;

    static Ref<TweenAlpha> Begin(const Ref<SceneObject>& target, float duration, float alpha) {
        return BeginTo<TweenAlpha>(target, duration, alpha);
    }

protected:
    void OnTween(float factor, bool isFinished) override;
};

} // namespace game
