/*
 * Turns the pedal into engine revolutions before GO and into calls on the player's car after it.
 * OnFixedStep chooses between AddEngineSpeed and SubEngineSpeed, and both branch on _isCountDown:
 * while it is set they change _currentEngineSpeed, later they pass the step on to PlayerCarManager
 * as speed and heat. StartCountDown comes first, because it loads the car's sweet spot and engine
 * power and lets the pedal work. EndCountDown freezes the revolutions, has TimingJudge turn them
 * into a start bonus and sets both cars going.
 */
#include "game/race/cars/AcceleratorManager.h"
#include "engine/animation/Animator.h"
#include "engine/values/Numbers.h"
#include "game/car/body/CarEffectControllerInRace.h"
#include "game/gamedata/ConfigDatas.h"
#include "game/gamedata/master/CarMasters.h"
#include "game/race/cars/PlayerCarManager.h"
#include "game/race/cars/RivalCarManager.h"
#include "game/race/cars/RPMMeter.h"
#include "game/race/driver/LevelGameManager.h"

namespace game {

static constexpr float EnginePowerOnStart = 1.2f;             // factor on how fast the revolutions rise and fall
static constexpr float SuperRocketStart = 0.875f;             // from this share of the sweet spot on

void AcceleratorManager::OnCreated() {
    m_Car = Get<PlayerCarManager>();
    maxEngineSpeed = ConfigDatas::maxEngineRpm;
    minEngineSpeed = ConfigDatas::idleEngineRpm;
}

// --------------------------------------------------------------------------------------------------------- the pedal

void AcceleratorManager::OnPressAccelerator() { m_IsOnPress = true; }

void AcceleratorManager::OnReleaseAccelerator() {
    m_IsOnPress = false;
    releaseTime = Time().now();
    m_Car->StopRewardBoost();
}

float AcceleratorManager::KeepReleasingTime() const { return float(Time().now() - releaseTime); }
// Revolutions as a share, not the car's speed. TimingJudge puts them to 0 at GO, so the value says
// nothing about how fast the car drives in the race.
float AcceleratorManager::normalizedCarSpeed() const { return Clamp01(_currentEngineSpeed / float(maxEngineSpeed)); }

void AcceleratorManager::SetMeter() {
    if (rpmMeter) rpmMeter->value(normalizedCarSpeed());
    LevelGameManager::instance()->ui().hudView().SetFuelLiquidColor(m_Car->temperature);
}

// The rate is added and later taken back, not saved and restored, so calls may overlap: 0.2 and
// 0.3 spare 0.5 of the loss while both run, and what is left when one ends is the other's share.
FrameTask AcceleratorManager::DecreaseDeceleration(float rate, float decTime) {
    gradualDownRate += rate;
    co_await Seconds(decTime);
    gradualDownRate -= rate;
}

// Whether the pedal works again is decided after the wait. With an overheated engine it stays off
// here, and OverheatAbilityDown gives it back when the penalty ends; after the finish it stays
// off.
FrameTask AcceleratorManager::BoostSpeedWithoutGas(float boostTime) {
    SetEnable(false);
    co_await Seconds(boostTime);
    SetEnable(!m_Car->isOverheat && !LevelGameManager::instance()->IsFinised());
}

void AcceleratorManager::OnFixedStep() {
    // Taken before the pedal acts, so that StepCountDown can tell from the difference whether the
    // revolutions fell in this step.
    preAccel = _currentEngineSpeed;
    if (isAcceleratable) {
        // An engine below idle pulls by itself, weaker than with the pedal. At GO the revolutions
        // drop to 0, so this is also how a car whose pedal is never touched gets away, until
        // AddSpeed sets isMinimumSafeguard at base speed.
        const bool creeps = !m_IsOnPress && _currentEngineSpeed < float(minEngineSpeed) && !isMinimumSafeguard;
        if (m_IsOnPress || creeps) {
            // The same share goes to AddSpeed and to Heat, so a creeping car also warms up by that
            // much less or more than one at full pedal.
            accelDown = creeps ? ConfigDatas::noActionAccelerate : 1;
            AddEngineSpeed();
        } else {
            SubEngineSpeed();
        }
    }
    if (_isCountDown) StepCountDown();
    // OverheatAbilityDown has switched the pedal off, so neither branch above moves the gauge.
    // This call lets it sink during the penalty.
    if (m_Car->isOverheat) {
        m_Car->StopRewardBoost();
        m_Car->CoolOverheated(Time().fixedStep());
    }
}

void AcceleratorManager::AddEngineSpeed() {
    if (_isCountDown) {
        // Tested before adding, so the last step may end a little above the limit;
        // normalizedCarSpeed clamps that for the meter.
        if (_currentEngineSpeed >= float(maxEngineSpeed) * m_Car->AbilityDown() || m_Car->intoCurve) return;
        // With a car power of 1, raised to 1.2 by EnginePowerOnStart, an acceleration of 60 and no
        // skills, this is 72 revolutions in a fixed step.
        _currentEngineSpeed += addAccelerationPower * acceleration * acceleBonusRate * (1 + skillAccelUpRate);
        return SetMeter();
    }
    isCoolDown = false;
    m_Car->AddSpeed(Time().fixedStep(), accelDown);
    m_Car->Heat(Time().fixedStep() * accelDown);
}

void AcceleratorManager::SubEngineSpeed() {
    if (_isCountDown) {
        // The last step may land just below idle. OnFixedStep then lets the engine creep up again,
        // which works because StartCountDown has cleared isMinimumSafeguard.
        if (_currentEngineSpeed <= float(minEngineSpeed)) return;
        // A gradualDownRate of 0.25 leaves three quarters of the fall.
        _currentEngineSpeed -= reduceAccelerationPower * acceleration * acceleBonusRate * (1 - gradualDownRate);
        return SetMeter();
    }
    isCoolDown = !m_Car->intoCurve && m_Car->temperature > ConfigDatas::playerCarMinEngineBurnInRate;
    // Without cooling the car still gets the call, with 0 seconds: the temperature stays and the
    // gauge is drawn. A coolDownBonusRate of 0.5 makes a step of 0.02 s cool like 0.03 s.
    m_Car->Cool(isCoolDown ? Time().fixedStep() * (1 + coolDownBonusRate) : 0);
    if (!isMinimumSafeguard || m_Car->carSpeed() > m_Car->MinimumCarSpeed()) m_Car->ReduceSpeed(Time().fixedStep());
}

// ----------------------------------------------------------------------------------------------------- the countdown

void AcceleratorManager::StartCountDown() {
    _currentEngineSpeed = float(minEngineSpeed);
    _engineSpeed = 0;
    if (const auto& car = m_Car->carMaster()) {
        sweetSpotLow = car->sweetSpotLowEngineRpm();
        sweetSpotHigh = car->sweetSpotHighEngineRpm();
        addAccelerationPower = car->addAccelerationPower() * EnginePowerOnStart;
        reduceAccelerationPower = car->reduceAccelerationPower() * EnginePowerOnStart;
    }
    if (rpmMeter) {
        const auto share = [this](int revolutions) { return Clamp01(float(revolutions) / float(maxEngineSpeed)); };
        rpmMeter->SetPerfectZone(share(sweetSpotLow), share(sweetSpotHigh));
    }
    SetMeter();
    if (rocketStartUIAnimator) rocketStartUIAnimator->SetBool("IsShow", true);
    isAcceleratable = true;
    // Must be cleared for a standing start: with it set, AddSpeed would lift the car from 0 to its
    // base speed in one step.
    isMinimumSafeguard = false;
    CountDown();
    m_Car->OnStartCountDown();
    if (const auto rival = RivalCarManager::instance()) rival->OnStartCountDown();
}

void AcceleratorManager::CountDown() {
    _startTime = Time().now();
    _timeToStart = countDownTime;
    _isCountDown = true;
}

void AcceleratorManager::StepCountDown() {
    // Worked out from the starting time instead of summed up step by step, so rounding does not
    // pile up.
    _timeToStart = countDownTime - float(Time().now() - _startTime);
    if (const auto effects = m_Car->carEffectController()) effects->SetCountDownAccell(_currentEngineSpeed < preAccel, m_IsOnPress);
    if (_timeToStart <= 0) EndCountDown();
    else if (_timeToStart < 3 && accelatatorFx) accelatatorFx->SetCount(Ceil(_timeToStart));
}

void AcceleratorManager::EndCountDown() {
    _isCountDown = false;
    // A pedal that is held across GO revs no more: the car's machine would wait for its release for the whole race.
    if (const auto effects = m_Car->carEffectController()) effects->SetCountDownAccell(false, false);
    // Copied before TimingJudge, which judges this copy and clears the running value.
    _engineSpeed = _currentEngineSpeed;
    const RocketStartType result = TimingJudge();
    if (rocketStartUIAnimator) rocketStartUIAnimator->SetBool("IsShow", false);
    m_Car->CoolDown(0);                                       // the gauge tells heat from now on, no revolutions
    LevelGameManager::instance()->ui().hudView().SetEnableInfomationView(true);
    if (accelatatorFx) accelatatorFx->SetCount(0, result);
    // CountDown can begin anew, and its end is then judged again, but the cars are told to start
    // just once.
    if (isCarStarted) return;
    isCarStarted = true;
    m_Car->OnEndCountDown();
    if (const auto rival = RivalCarManager::instance()) rival->OnEndCountDown();
}

// Both borders of the sweet spot count downwards: exactly low is still Good, exactly high is not
// yet Over. With 6000 to 8000, 7000 is Perfect, 7750 (6000 + 0.875 * 2000) is SuperPerfect and
// 8001 is Over. Good starts the race with a rate of 0.
RocketStartType AcceleratorManager::TimingJudge() {
    const float low = float(sweetSpotLow), high = float(sweetSpotHigh);
    RocketStartType result = RocketStartType::Good;
    float rate = 0;
    if (_engineSpeed > high) {
        result = RocketStartType::Over;
        rate = ConfigDatas::overrevStartBonusRate;
    } else if (_engineSpeed > low) {
        const bool isSuper = _engineSpeed - low >= (high - low) * SuperRocketStart;
        result = isSuper ? RocketStartType::SuperPerfect : RocketStartType::Perfect;
        rate = isSuper ? ConfigDatas::superRocketStartBonusRate : ConfigDatas::rocketStartBonusRate;
        if (const auto effects = m_Car->carEffectController()) effects->OneShotBoost(ConfigDatas::rocketStartTime);
    }
    _currentEngineSpeed = 0;                                  // from now on only the car's own speed counts
    LevelGameManager::instance()->RaceStart(rate, ConfigDatas::rocketStartTime);
    return result;
}

void AcceleratorManager::operations(Operations& o) {
    Component::operations(o);
    o("OnPressAccelerator", [this] { OnPressAccelerator(); })("OnReleaseAccelerator", [this] { OnReleaseAccelerator(); });
}

void AcceleratorManager::fields(Fields& f) {
    Component::fields(f);
    f("countDownTime", countDownTime)("acceleration", acceleration);
    f("rpmMeter", rpmMeter)("rocketStartUIAnimator", rocketStartUIAnimator)("accelatatorFx", accelatatorFx);
}

} // namespace game
