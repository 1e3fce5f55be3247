#pragma once
#include "game/ui/widgets/TweenerTo.h"

namespace game {

/// The field of view of the camera on its object, in degrees.
class TweenFOV : public TweenerTo<float> {
public:
    TweenFOV() : TweenerTo(45) {}
    float value() const override;
    void value(const float& degrees) override;

    static Ref<TweenFOV> Begin(const Ref<SceneObject>& target, float duration, float to) { return BeginTo<TweenFOV>(target, duration, to); }

protected:
    void OnTween(float factor, bool isFinished) override;
};

/// The orthographic size of the camera on its object.
class TweenOrthoSize : public TweenerTo<float> {
public:
    TweenOrthoSize() : TweenerTo(1) {}
    float value() const override;
    void value(const float& size) override;

    static Ref<TweenOrthoSize> Begin(const Ref<SceneObject>& target, float duration, float to) {
        return BeginTo<TweenOrthoSize>(target, duration, to);
    }

protected:
    void OnTween(float factor, bool isFinished) override;
};

} // namespace game
