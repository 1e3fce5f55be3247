#pragma once
#include "game/ui/widgets/TweenerTo.h"

namespace game {

/// The volume of the sound source on its object, which sleeps while it can't be heard.
class TweenVolume : public TweenerTo<float> {
public:
    TweenVolume() : TweenerTo(1) {}
    float value() const override;                             // 0 without a source
    void value(const float& volume) override;

    static Ref<TweenVolume> Begin(const Ref<SceneObject>& target, float duration, float targetVolume) {
        return BeginTo<TweenVolume>(target, duration, targetVolume);
    }

protected:
    void OnTween(float factor, bool isFinished) override;
};

} // namespace game
