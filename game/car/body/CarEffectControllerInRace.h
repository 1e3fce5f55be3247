#pragma once
#include "engine/animation/Animator.h"
#include "game/car/body/CarEffectController.h"

namespace game {

class IAbstractCarManager;

/// The effects of a car in a race. The race tells what happens; the animator of the effects decides what that looks like.
class CarEffectControllerInRace : public CarEffectController {
public:
    void OnCountDown();
    void OnCarStart();
    void SetCountDownAccell(bool isAccel, bool isPressAccell);
    void OneShotBoost(float oneShotBoostTime);
    void OnDrifting(bool onDrift, int direction);
    void SetOverHeat(bool isStartOverheat);
    void SetAfterFire();
    void OnCarGoal();

    bool isEngineSmoke() const { return _isEngineSmoke; }
    void isEngineSmoke(bool on) { _isEngineSmoke = on; }

    void OnStart() override;
    void OnLateUpdate() override;
    void fields(Fields& f) override;

protected:
    void SetTireMarks(bool isDraw, bool changed) override;

private:
    static constexpr float CertianCarSpeedMPH = 250;          // km/h at which effects begin to grow

    bool TakeCar();
    void Trigger(std::string_view name);

    bool _isEngineSmoke = false, isEngineSmokeCached = false;
    std::vector<Ref<ParticleDrawer>> engineSmokes;
    Ref<Animator> _animator;
    float _skidLerpSpeed = 3;                                 // a second
    float skidVolume = 0;
    bool skidPre = false;                                     // it sounded in the last frame
    bool initialize = false;                                  // the car is known
    Ref<IAbstractCarManager> m_Race;
};

} // namespace game
