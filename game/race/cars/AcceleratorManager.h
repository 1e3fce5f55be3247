#pragma once
#include "game/foundation/Game.h"
#include "game/race/driver/Actions.h"
#include "game/race/Forward.h"

namespace engine {
class Animator;
}

namespace game {

/// The one pedal of the race. Before the start it revs the engine, and the revolutions at GO decide what the start is worth.
/// Afterwards it drives the player's car and heats it, or lets it roll and cool.
class AcceleratorManager : public Component {
public:
    using RocketStartType = game::RocketStartType;

    void StartCountDown();
    /// Begins the countdown anew.
    void CountDown();
    bool isCountDown() const { return _isCountDown; }
    bool IsCarStarted() const { return isCarStarted; }

    void OnPressAccelerator();
    void OnReleaseAccelerator();
    bool isOnPress() const { return m_IsOnPress; }
    /// Game seconds.
    float KeepReleasingTime() const;
    /// Whether the engine listens to the pedal; an overheated one does not.
    void SetEnable(bool able) { isAcceleratable = able; }
    /// The car keeps its speed for some game seconds: it neither pulls nor slows down.
    FrameTask BoostSpeedWithoutGas(float boostTime);

    float engineRPM() const { return _currentEngineSpeed; }
    void engineRPM(float revolutions) { _currentEngineSpeed = revolutions; }
    /// Revolutions, 0..1.
    float normalizedCarSpeed() const;
    int sweetSpotLow = 0, sweetSpotHigh = 0;                  // revolutions of a perfect start
    bool IsCoolingDown() const { return isCoolDown; }
    /// The car has once reached its base speed, and never falls below it again.
    bool isMinimumSafeguard = false;

    // What the car and its agents' skills change; all but the first are added to.
    float acceleBonusRate = 1;
    float skillAccelUpRate = 0;
    float coolDownBonusRate = 0;
    float gradualDownRate = 0;                                // share of the loss of speed that is spared
    float gradualSpeedDownBonusOnReleaseAccel = 0;            // the same, without the pedal
    float accelDown = 0.5f;                                   // how far the pedal is down
    FrameTask DecreaseDeceleration(float rate, float decTime);

    void OnCreated() override;
    void OnFixedStep() override;
    void fields(Fields& f) override;
    void operations(Operations& o) override;

private:
    void AddEngineSpeed();
    void SubEngineSpeed();
    void StepCountDown();
    void EndCountDown();
    RocketStartType TimingJudge();
    void SetMeter();

    Ref<PlayerCarManager> m_Car;
    Ref<RPMMeter> rpmMeter;
    Ref<Animator> rocketStartUIAnimator;                      // shows the meter
    Ref<ICountDownView> accelatatorFx;

    float countDownTime = 4;                                  // seconds
    float acceleration = 60;                                  // revolutions in a fixed step
    int maxEngineSpeed = 0, minEngineSpeed = 0;
    float addAccelerationPower = 1, reduceAccelerationPower = 1;      // of the car's engine

    float _currentEngineSpeed = 0, preAccel = 0;
    float _engineSpeed = 0;                                   // at GO
    double _startTime = 0;
    bool _isCountDown = false;
    float _timeToStart = 0;
    bool isCarStarted = false;
    bool isAcceleratable = false;
    bool isCoolDown = false;
    bool m_IsOnPress = false;
    double releaseTime = 0;
};

} // namespace game
