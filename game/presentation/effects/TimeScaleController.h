#pragma once
#include "game/presentation/Forward.h"

namespace game {

/// Lets a clip write the speed of the game.
class TimeScaleController : public Component {
public:
    void OnStart() override;
    void OnLateUpdate() override;
    void fields(Fields& f) override;

private:
    float _timeScale = 1;
    float m_CachedFixedDeltaTime = 0;
};

/// Tells animators when slow motion begins and ends: bool `OnEffect`, then trigger `Changed`.
class SlowMotionEffectController : public Component {
public:
    void OnLateUpdate() override;
    void fields(Fields& f) override;

private:
    float _timeScaleThreshold = 0.9f;                         // slow is this and less
    std::vector<Ref<Animator>> _animators;
    bool m_IsOnEffect = false;
};

} // namespace game
