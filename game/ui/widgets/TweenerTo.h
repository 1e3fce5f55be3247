#pragma once
#include "game/ui/widgets/Tweener.h"

namespace game {

/// A tween between two values of one type. A kind says which value of its object it reads and writes.
template <class T> class TweenerTo : public Tweener {
public:
    T from{}, to{};

    virtual T value() const = 0;
    virtual void value(const T& value) = 0;

    void SetStartToCurrentValue() override { from = value(); }
    void SetEndToCurrentValue() override { to = value(); }
    void SetCurrentValueToStart() override { value(from); }
    void SetCurrentValueToEnd() override { value(to); }
    void ApplyTweenFromValue() override { value(from); }
    void fields(Fields& f) override {
        Tweener::fields(f);
        f("from", from)("to", to);
    }

protected:
    TweenerTo() = default;
    explicit TweenerTo(const T& first) : from(first), to(first) {}

    /// From the present value; without a duration it is there at once.
    template <class Kind> static Ref<Kind> BeginTo(const Ref<SceneObject>& target, float duration, const T& to) {
        const Ref<Kind> tween = Tweener::Begin<Kind>(target, duration);
        tween->from = tween->value();
        tween->to = to;
        if (duration <= 0) {
            tween->Sample(1, true);
            tween->enabled(false);
        }
        return tween;
    }
};

} // namespace game
