#pragma once
#include "engine/animation/Animator.h"
#include "game/car/body/CarManager.h"

namespace game {

/// An engine that can be seen: it shakes, more so under load.
class VisualEngine : public Component, public ICarManager {
public:
    void SetEnable() override { Switch(true); }
    void SetDisable() override { Switch(false); }

    void OnStart() override;
    void OnLateUpdate() override;
    void OnDestroyed() override;
    void fields(Fields& f) override;

private:
    void Switch(bool on);
    void UpdateAnimatedExhaust(float accelPower);

    float m_BlurPower = 1, m_AccelThreshold = 0;
    Vector3 m_RandomDirection{1};
    Vector3 basedLocalPosition{0};
    Ref<CarManager> m_CarManager;
    Ref<Animator> m_Animator;
};

} // namespace game
