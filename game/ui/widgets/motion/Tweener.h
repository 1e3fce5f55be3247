#pragma once
#include "engine/values/Curve.h"
#include "game/foundation/Game.h"

namespace engine {
class Canvas;
}

namespace game {

class Tweener;

/// Moves a value of its object from one end to the other. The kinds say which value that is.
class Tweener : public Component {
public:
    enum class Method { Linear, EaseIn, EaseOut, EaseInOut, BounceIn, BounceOut };
    enum class Style { Once, Loop, PingPong };
    enum class Direction { Reverse = -1, Toggle = 0, Forward = 1 };

    Method method = Method::Linear;
    Style style = Style::Once;
    Curve animationCurve = Curve::Linear(0, 0, 1, 1);         // shapes the way after `method`
    bool ignoreTimeScale = true;                              // runs while the game is paused
    float delay = 0, duration = 1;                            // seconds
    bool steeperCurves = false;
    int tweenGroup = 0;                                       // `Begin` takes over only those of group 0
    Signal<> onFinished;                                      // a `Once` run has reached its end
    Ref<SceneObject> eventReceiver;                           // its operation `callWhenFinished` is called then too
    std::string callWhenFinished;

    void Play(bool forward);
    void PlayForward() { Play(true); }
    void PlayReverse() { Play(false); }
    void ResetToBeginning();
    /// Turns round wherever it is.
    void Toggle();
    Direction direction();
    float tweenFactor() const { return mFactor; }             // 0..1 along the way
    void tweenFactor(float factor);

    /// Shows the value at that part of the way, 0..1.
    void Sample(float factor, bool isFinished);

    virtual void SetStartToCurrentValue() {}
    virtual void SetEndToCurrentValue() {}
    virtual void SetCurrentValueToStart() { OnTween(0, false); }
    virtual void SetCurrentValueToEnd() { OnTween(1, false); }
    /// Shows the value from which it starts.
    virtual void ApplyTweenFromValue() { OnTween(0, false); }

    /// The object's tween of that kind, made if there is none, running forwards from its beginning.
    template <class T> static Ref<T> Begin(const Ref<SceneObject>& target, float duration) {
        Ref<T> tween;
        for (const auto& found : target->GetAll<T>())
            if (!tween && found->tweenGroup == 0) tween = found;
        if (!tween) tween = target->Add<T>();
        tween->Restart(duration);
        return tween;
    }

    void OnStart() override { Step(); }
    void OnUpdate() override;
    void OnDisabled() override { mStarted = false; }
    void fields(Fields& f) override;

protected:
    /// `factor` has been shaped and may lie beyond 0..1.
    virtual void OnTween(float factor, bool isFinished) = 0;

private:
    float amountPerDelta();
    void Restart(float duration);
    void Step();
    void Wrap();
    void Finish();
    float Shape(float part) const;

    bool mStarted = false;
    double mStartTime = 0;
    float mDuration = 0;                                      // for which the next one was worked out
    float mAmountPerDelta = 1000;                             // part of the way a second, negative backwards
    float mFactor = 0;
};
constexpr std::array<std::string_view, 6> EnumWords(Tweener::Method) {
    return {"linear", "ease-in", "ease-out", "ease-in-out", "bounce-in", "bounce-out"};
}
constexpr std::array<std::string_view, 3> EnumWords(Tweener::Style) { return {"once", "loop", "ping-pong"}; }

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

    void OnTween(float factor, bool /*isFinished*/) override { value(from * (1 - factor) + to * factor); }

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

/// Plays all tweens of its object from their beginnings whenever the object is switched on.
class TweenerActivePlay : public Component {
public:
    void PlayTween();

    void OnEnabled() override { EnabledTweens(); }
    void OnDisabled() override { DisabledTweens(); }
    void OnLateUpdate() override;
    void fields(Fields& f) override;

protected:
    void EnabledTweens() { isActive = true; }
    /// Shows what they start from.
    void DisabledTweens();

private:
    const std::vector<Ref<Tweener>>& GetTweens();

    bool autoDisable = false;                                 // switches the object off once the longest has ended
    std::vector<Ref<Tweener>> tween;                          // the one that ends last stands last
    bool allDisabled = false;
    bool isActive = false;                                    // to be played at the end of this frame
};

/// The same with the canvas on its object.
class TweenerCanvasPlay : public TweenerActivePlay {
public:
    void OnEnabled() override;
    void OnDisabled() override {}
    void OnLateUpdate() override;

private:
    Ref<Canvas> canvas;
    bool canvasEnabled = false;
};

} // namespace game
