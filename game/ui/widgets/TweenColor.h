#pragma once
#include "game/ui/widgets/TweenerTo.h"

namespace game {

/// Colours whatever its object shows.
class TweenColor : public TweenerTo<Colour> {
public:
    TweenColor() : TweenerTo(Colour(1, 1, 1, 1)) {}
    Colour value() const override;                            // black when it shows nothing
    void value(const Colour& colour) override;

    static Ref<TweenColor> Begin(const Ref<SceneObject>& target, float duration, Colour colour) {
        return BeginTo<TweenColor>(target, duration, colour);
    }

protected:
    void OnTween(float factor, bool isFinished) override;
};

} // namespace game
