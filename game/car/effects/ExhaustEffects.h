#pragma once
#include "game/car/effects/CarParticleController.h"

namespace game {

/// Flames behind a pipe, and the single burst when the engine backfires.
class ExhaustFire : public CarParticleController {
public:
    /// Fits the flames to the pipe.
    void ApplyScale();
    /// Fits the burst to the car, once.
    void ApplyAfterFireScale();
    void ForceAfterFire();

    void fields(Fields& f) override;

private:
    Ref<ParticleDrawer> m_AfterFireParticle;
    float sizeYMultiply = 1, sizeZMultiply = 1;
    bool applyiedAfterFireScale = false;
};

/// Smoke that comes faster the faster the car goes.
class ExhaustSmoke : public CarParticleController {
public:
    void SetSpeed(float speed);                               // as `CarManager::Accell`
    void fields(Fields& f) override;

private:
    float m_MinSpeed = 0, m_MaxSpeed = 80;
    float m_MinSpeedSmoke = 1, m_MaxSpeedSmoke = 2;
    float preSpeed = -1, preCarSpeed = -1;
};

} // namespace game
