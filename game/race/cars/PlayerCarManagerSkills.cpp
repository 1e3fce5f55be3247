/*
 * Turns skill effects into changes of running sums, some held by this car and some by its
 * AcceleratorManager. The plain methods add a rate and leave it; the timed ones add it, wait and
 * add it again with the sign turned. Top speed and heating depend on such a sum, so their methods
 * refresh the derived value after each change.
 */
#include "game/race/cars/AcceleratorManager.h"
#include "game/race/cars/PlayerCarManager.h"

// What agents' skills do to the car. Each takes back exactly what it gave, so they may overlap.

namespace game {

void PlayerCarManager::StartDash() {
    for (const auto& [accel, seconds] : startDashSkills)
        if (accel > 0 && seconds > 0) Start(AddStartDash(accel, seconds));
}

FrameTask PlayerCarManager::AddStartDash(float accel, float seconds) {
    m_AccelManager->skillAccelUpRate += accel * 0.01f;
    co_await Seconds(seconds);
    m_AccelManager->skillAccelUpRate -= accel * 0.01f;
}

void PlayerCarManager::AccelUpBonus(float accelRate) { m_AccelManager->acceleBonusRate += accelRate; }

FrameTask PlayerCarManager::AccelUpBonusTime(float accelRate, float bonusTime) {
    AccelUpBonus(accelRate);
    co_await Seconds(bonusTime);
    AccelUpBonus(-accelRate);
}

void PlayerCarManager::MaxSpeedUpBonus(float speedUpRate) {
    m_ExtraMaxSpeedRate += speedUpRate;
    SetExtraMaxSpeed();
}

FrameTask PlayerCarManager::MaxSpeedUpBonusTime(float speedUpRate, float bonusTime) {
    MaxSpeedUpBonus(speedUpRate);
    co_await Seconds(bonusTime);
    MaxSpeedUpBonus(-speedUpRate);
}

void PlayerCarManager::SuppressHeating(float consumeRate) {
    extraHeatingRate -= consumeRate;
    SetExtraHeating();
}

// Worked out anew from the whole sum, not added to: with heatUp 10 and 0.2 suppressed it is -2. A
// later change of heatUp has no effect here until this runs again.
void PlayerCarManager::SetExtraHeating() { extraHeating = heatUp * extraHeatingRate; }

FrameTask PlayerCarManager::SuppressHeatingBonusTime(float consumeRate, float bonusTime) {
    SuppressHeating(consumeRate);
    co_await Seconds(bonusTime);
    SuppressHeating(-consumeRate);
}

void PlayerCarManager::GradualSpeedDownBonus(float downRate) { m_AccelManager->gradualDownRate += downRate; }

void PlayerCarManager::GradualSpeedDownOnReleaseAccelBonus(float downRate) {
    m_AccelManager->gradualSpeedDownBonusOnReleaseAccel += downRate;
}

void PlayerCarManager::CoolingEfficiencyUp(float bonusRate) { m_AccelManager->coolDownBonusRate += bonusRate; }

FrameTask PlayerCarManager::IncreaseCoolingEffect(float bonusRate, float bonusTime) {
    CoolingEfficiencyUp(bonusRate);
    co_await Seconds(bonusTime);
    CoolingEfficiencyUp(-bonusRate);
}

void PlayerCarManager::SetSpeedUpAfterDrift(float value, float time) {
    speedUpAfterDriftValue += value;
    speedUpAfterDriftTime += time;
}

} // namespace game
