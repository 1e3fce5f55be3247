/*
 * Holds the speed, heat and boosts of the player's car and moves it along the route. SetAbility
 * turns the parameters of car and deck into working values; after that AcceleratorManager calls
 * AddSpeed and Heat while the engine pulls, and ReduceSpeed and Cool while it rolls. Both sides
 * share isMinimumSafeguard, which AddSpeed sets at base speed and which from then on gives the car
 * a floor. Too much heat starts OverheatAbilityDown, which takes the pedal away for the penalty
 * time. CarBoxMovingRoutine turns the speed into way, frame by frame.
 */
#include "game/race/cars/PlayerCarManager.h"
#include "engine/values/Numbers.h"
#include "game/car/body/CarEffectControllerInRace.h"
#include "game/gamedata/ConfigDatas.h"
#include "game/gamedata/GameMath.h"
#include "game/presentation/cameras/ChaseAim.h"
#include "game/race/cars/AcceleratorManager.h"
#include "game/race/course/PlayerRoute.h"
#include "game/race/driver/LevelGameManager.h"

namespace game {

void PlayerCarManager::OnCreated() {
    AbstractCarManager::OnCreated();
    m_AccelManager = Get<AcceleratorManager>();
    if (const auto aim = object().GetBelow<ChaseAim>())
        aim->roadAhead = [this](float ahead) {
            const auto route = PlayerRoute::instance();
            return route ? route->GetLookAheadPoint(lengthPassed + ahead) : Vector3(0);
        };
}

// --------------------------------------------------------------------------------------------------------- abilities

float PlayerCarManager::GetMaxSpeedKPHData(float sourceValue) { return GameMath::GetTopSpeedToKMH(sourceValue); }
// A value of 3000 gives 3000 / 300 + 16 = 26 km/h gained a second, before conversion.
float PlayerCarManager::GetAccelData(float sourceValue) { return GameMath::ConvertKmPHToCarSpeed(sourceValue / 300 + 16); }
// Speed lost in a second of rolling: 5 percent of the top speed at grip 0, 2.5 percent at 10000.
// It needs maxLocalSpeed, so SetAbility works that out first.
float PlayerCarManager::GetDecaySpeedData(float sourceValue) const { return (1 - 0.00005f * sourceValue) * 0.05f * maxLocalSpeed; }
// Percent cooled in a second: about 4.8 at 0 and 10 at 11000. The value has to stay below 21000,
// where the divisor reaches 0.
float PlayerCarManager::GetRecoveryData(float sourceValue) { return 100 / (20 - 0.001f * sourceValue + 1); }

void PlayerCarManager::SetBasicBoostValue(float accel, float grip) {
    basicBoostValue = GameMath::ConvertKmPHToCarSpeed(GameMath::GetBasicBoostValue(accel, grip));
}

void PlayerCarManager::SetAbility(const DriveParameters& parameters) {
    maxCarSpeedKPH = GetMaxSpeedKPHData(parameters.topSpeed);
    maxLocalSpeed = GameMath::ConvertKmPHToCarSpeed(maxCarSpeedKPH);
    basicAcceleration = GetAccelData(parameters.acceleration);
    speedDecay = GetDecaySpeedData(parameters.grip);
    cooling = GetRecoveryData(parameters.recovery);
    heatUp = GameMath::GetHeatUpValue(parameters.acceleration, parameters.topSpeed);
    SetBasicBoostValue(parameters.acceleration, parameters.grip);
    nonHeatedBonus = parameters.recovery * 0.0001f;
    SetExtraMaxSpeed();                                       // of skills that have begun before the car was built
    SetExtraHeating();
}

// ----------------------------------------------------------------------------------------------------------- driving

void PlayerCarManager::AddSpeed(float deltaTime, float accelDown) {
    AcceleratorManager& pedal = *m_AccelManager;
    if (pedal.isCountDown()) {
        _carSpeed = 0;
        return;
    }
    // A car that has once reached base speed and was slowed below it is put back at once, without
    // accelerating.
    if (_carSpeed < BaseCarSpeed() && pedal.isMinimumSafeguard) {
        _carSpeed = BaseCarSpeed();
        return;
    }
    constexpr float fading = 8;                               // units a second lost each second, also with a boost
    const float most = MaxCarSpeed();
    // A skill that raised it may just have ended.
    const float limit = std::max(most, _carSpeed - (fading + rewardSpeedBonus) * deltaTime);
    const bool hasPower = !intoCurve && _carSpeed < most * AbilityDown();
    // A reward boost pulls even in a curve or above the maximum. Without one, a car in a curve
    // takes speedInCurve, and one at its limit just keeps its speed.
    if (hasPower || m_IsRewardBoost) {
        UpdateAcceleration();
        const float bonus =
            pedal.acceleBonusRate * (1 + pedal.skillAccelUpRate) * (1 + LevelGameManager::instance()->RewardAccelUp() / 100);
        const float gain = AbilityDown() * currentAcceleration * bonus * accelDown;
        // Both bonus terms go in before the cap, so neither carries the car past the limit.
        _carSpeed = bonusSpeedValueRegardlessMaxSpeed * deltaTime + (1 + bonusSpeedRate) * (_carSpeed + gain * deltaTime);
    } else if (intoCurve) {
        _carSpeed = speedInCurve;
    }
    _carSpeed = std::min(_carSpeed, limit);
    if (m_IsRewardBoost) _carSpeed += rewardSpeedBonus * deltaTime;
    if (_carSpeed >= BaseCarSpeed()) pedal.isMinimumSafeguard = true;
    ShowSpeed();
}

/// The acceleration falls to half at top speed. The car feels that only now and then, as if it changed gear.
void PlayerCarManager::UpdateAcceleration() {
    // With an interval of 5 s, a race time of 12 s gives 3: the acceleration is worked out once
    // after 10 s and then held until 15 s have passed.
    const int interval = Ceil(LevelGameManager::instance()->raceTime() / accelReduceInterval);
    if (interval <= accelUpdateTimes) return;
    accelUpdateTimes = interval;
    // At half the top speed three quarters of the basic acceleration are left.
    currentAcceleration = basicAcceleration * (1 - 0.5f * _carSpeed / MaxCarSpeed());
}

void PlayerCarManager::ReduceSpeed(float deltaTime) {
    const AcceleratorManager& pedal = *m_AccelManager;
    const float bonus = pedal.isOnPress() ? 0 : pedal.gradualSpeedDownBonusOnReleaseAccel;
    const float spared = std::min(1.f, pedal.gradualDownRate + bonus);    // agents who add up to more would push the car
    if (intoCurve) _carSpeed = std::min(_carSpeed, speedInCurve);         // else whoever lets go there is faster than who plays
    // The last step may fall below the minimum; the next line lifts the car back, but not before
    // it has reached base speed once, so a car still getting away may roll slower.
    if (_carSpeed > MinimumCarSpeed()) _carSpeed -= (1 - spared) * speedDecay * deltaTime;
    if (_carSpeed < MinimumCarSpeed() && pedal.isMinimumSafeguard) _carSpeed = MinimumCarSpeed();
    ShowSpeed();
}

void PlayerCarManager::SetCarSpeed(float speed) {
    const AcceleratorManager& pedal = *m_AccelManager;
    // During the countdown the car stands, whatever is asked for. In a curve the floor does not
    // apply, since speedInCurve replaces the speed anyway.
    if (pedal.isCountDown()) speed = 0;
    else if (speed < BaseCarSpeed() && pedal.isMinimumSafeguard && !intoCurve) speed = BaseCarSpeed();
    _carSpeed = intoCurve ? speedInCurve : std::min(speed, MaxCarSpeed());
    if (isOverheat) CoolOverheated(Time().frame());
    ShowSpeed();
}

FrameTask PlayerCarManager::CarBoxMovingRoutine() {
    co_await NextFrame();
    const auto route = PlayerRoute::instance();
    const float fullLength = route ? route->GetFullLength() : 0;
    while (!stopTrigger) {
        // Tested before adding, so the car may end up to one frame's way behind the finish and
        // then stays there. Without a route the length is 0 and it does not move forward.
        if (lengthPassed < fullLength) lengthPassed += _carSpeed * Time().frame();
        UpdateCarPosition();
        co_await NextFrame();
    }
    // Taken back so that the routine can be started again; otherwise the next run would end at
    // once.
    stopTrigger = false;
}

void PlayerCarManager::StopCar() {
    AbstractCarManager::StopCar();
    if (naturalCamera) naturalCamera->enabled(false);
}

void PlayerCarManager::MoveCar() {
    AbstractCarManager::MoveCar();
    if (naturalCamera) naturalCamera->enabled(true);
}

// -------------------------------------------------------------------------------------------------------------- heat

static IRaceHUD& Instruments() { return LevelGameManager::instance()->ui().hudView(); }

void PlayerCarManager::SetTemperature(float percent) {
    temperature = std::max(percent, ConfigDatas::playerCarMinEngineBurnInRate);
    // While overheated the gauge belongs to CoolOverheated, which shows its own sinking value.
    if (!isOverheat) Instruments().SetFuelLiquidColor(temperature);
}

void PlayerCarManager::Heat(float seconds) {
    const bool heats = !intoCurve && !isNonHeated;
    // Skills may bring extraHeating below zero, but at most they stop the heating: cooling is left
    // to Cool.
    SetTemperature(temperature + (heats ? std::max(0.f, heatUp + extraHeating) * seconds : 0));
    if (temperature < ConfigDatas::playerCarMaxEngineBurnInRate || isOverheat) return;
    // Set before the coroutine starts: it keeps a second penalty from beginning, and the loop in
    // SetPenaltySpeed runs just as long as it holds.
    isOverheat = true;
    Start(OverheatAbilityDown());
}

void PlayerCarManager::Cool(float seconds) { SetTemperature(temperature - cooling * seconds); }
// Takes away a share, not a number of degrees: 0.25 brings 80 down to 60, and 0 merely draws the
// gauge again.
void PlayerCarManager::CoolDown(float down) { SetTemperature((1 - down) * temperature); }

void PlayerCarManager::CoolOverheated(float seconds) {
    // For display alone. A step of 0.02 s covers 2 percent of the way to 40, so 100 becomes 98.8;
    // the temperature itself is reset at the end of the penalty.
    overheatedTemperature = Lerp(overheatedTemperature, 40, seconds);
    Instruments().SetFuelLiquidColor(overheatedTemperature);
    const auto race = LevelGameManager::instance();
    // An overheated engine ends the swiping in a curve.
    if (intoCurve) race->Start(race->EndFlickGameInput(0));
}

FrameTask PlayerCarManager::OverheatAbilityDown() {
    const auto effects = carEffectController();
    if (effects) effects->SetOverHeat(true);
    _carSpeed = BaseCarSpeed();
    overheatedTemperature = temperature;
    m_AccelManager->SetEnable(false);
    Start(SetPenaltySpeed());
    Instruments().DisplayOverheatMark(true);
    co_await Seconds(overheatPenaltyTime);
    Instruments().DisplayOverheatMark(false);
    // Asked after the wait, since the race may have finished during the penalty.
    m_AccelManager->SetEnable(!LevelGameManager::instance()->IsFinised());
    abilityDownRate = 0;
    // Cleared before SetTemperature, which would otherwise leave the gauge at the overheated
    // colour.
    isOverheat = false;
    SetTemperature(ConfigDatas::playerCarMinEngineBurnInRate);
    if (effects) effects->SetOverHeat(false);
}

FrameTask PlayerCarManager::SetPenaltySpeed() {
    abilityDownRate = ConfigDatas::overheatAbilityDownRate;
    const float excess = _carSpeed - MaxCarSpeed() * AbilityDown();
    while (isOverheat && _carSpeed > MaxCarSpeed() * AbilityDown()) {
        // The excess is gone after half the penalty: 10 too fast with a penalty of 4 s means 5 a
        // second for 2 s. A car already below the lowered maximum skips the loop and is raised to
        // it.
        _carSpeed -= Time().frame() * excess / (0.5f * overheatPenaltyTime);
        co_await NextFrame();
    }
    _carSpeed = std::max(_carSpeed, MaxCarSpeed() * AbilityDown());
    ShowSpeed();
}

// ------------------------------------------------------------------------------------------------------------ boosts

void PlayerCarManager::StartRewardBoost(float coefficient) {
    // Scales the value SetAbility has worked out from acceleration and grip, so the abilities must
    // be set before a boost means anything.
    rewardSpeedBonus = basicBoostValue * coefficient;
    m_IsRewardBoost = true;
}

// Called at each release of the pedal and in each overheated step, so it has to do no harm when no
// boost runs. It also ends the time in which the engine does not heat.
void PlayerCarManager::StopRewardBoost() {
    rewardSpeedBonus = 0;
    m_IsRewardBoost = false;
    isNonHeated = false;
}

void PlayerCarManager::fields(Fields& f) {
    AbstractCarManager::fields(f);
    f("cameraHeightTransform", cameraHeightTransform)("naturalCamera", naturalCamera);
    f("overworkTemperature", overworkTemperature)("accelReduceInterval", accelReduceInterval);
}

} // namespace game
