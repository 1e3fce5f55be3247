/*
 * Turns skills into bonuses on the player's car, or a slowdown of the rival. Resident skills add a
 * rate that stays until the finishing call adds its negative; temporary ones start tasks that are
 * given their duration. Both draw lots first, and values in percent become shares, 20 turning into
 * 0.2.
 */
#include "engine/values/Numbers.h"
#include "engine/values/Random.h"
#include "game/gamedata/master/Rows.h"
#include "game/race/cars/PlayerCarManager.h"
#include "game/race/cars/RivalCarManager.h"
#include "game/race/skills/AgentSkillManager.h"

// What a skill does to the cars.

namespace game {

// Works in tenths of a percent: a rate of 12.5 becomes 125, and draws from 0 to 124 win.
bool AgentSkillManager::Lottery(float rate) { return Dice().Range(0, 1000) < Round(rate * 10); }
// A rate of 30 wins with draws from 70 up.
bool AgentSkillManager::Lottery2(int rate) { return Dice().Range(0, 100) >= 100 - rate; }

static bool GetsChance(float probability) { return probability >= 100 || (probability > 0 && AgentSkillManager::Lottery(probability)); }

/// Adds a lasting effect, or takes it away again with a negative rate. `seconds` is only for what needs it.
static bool AddToPlayer(SkillType skill, float rate, float seconds) {
    PlayerCarManager& car = *PlayerCarManager::instance();
    switch (skill) {
    case SkillType::AccelerationUp: car.AccelUpBonus(rate); return true;
    case SkillType::MaxSpeedUp: car.MaxSpeedUpBonus(rate); return true;
    case SkillType::AccelAndMaxSpeedUp:
        car.AccelUpBonus(rate);
        car.MaxSpeedUpBonus(rate);
        return true;
    case SkillType::SpeedUpAfterDrift:
        if (seconds <= 0) return false;
        // The time takes the sign of the rate: 0.2 for 3 seconds is taken back by -0.2 and -3.
        car.SetSpeedUpAfterDrift(rate, rate > 0 ? seconds : -seconds);
        return true;
    case SkillType::SuppressHeating: car.SuppressHeating(rate); return true;
    case SkillType::GradualSpeedDown: car.GradualSpeedDownOnReleaseAccelBonus(rate); return true;
    case SkillType::CoolDown: car.CoolingEfficiencyUp(rate); return true;
    default: return false;
    }
}

bool AgentSkillManager::StartResidentSkill(SkillType skill, float efValue, float efTime, float probability) {
    if (!GetsChance(probability) || efValue == 0) return false;
    if (skill == SkillType::Restore) {                        // cools once; there is nothing to end
        PlayerCarManager::instance()->CoolDown(efValue * 0.01f);
        return true;
    }
    return AddToPlayer(skill, efValue * 0.01f, efTime);
}

bool AgentSkillManager::FinishResidentSkill(SkillType skill, float efValue, float efTime) {
    // Takes back exactly what was added only if value and time are those of the start. No lots are
    // drawn here, so the caller must end only what did start.
    return efValue != 0 && AddToPlayer(skill, efValue * -0.01f, efTime);
}

bool AgentSkillManager::StartTemporarySkill(SkillType skill, float efValue, float efTime, float probability) {
    if (!GetsChance(probability)) return false;
    PlayerCarManager& car = *PlayerCarManager::instance();
    const float rate = efValue * 0.01f;
    if (efValue != 0 && skill == SkillType::Restore) car.CoolDown(rate);
    // Gets the value in percent, unlike the player's effects, which get the share.
    if (efValue != 0 && skill == SkillType::BackFire) Start(RivalCarManager::instance()->SpeedDownBackFire(efValue, efTime));
    // True tells that the chance came, even if nothing lasting follows.
    if (efValue == 0 || efTime == 0) return true;
    if (skill == SkillType::AccelerationUp) Start(car.AccelUpBonusTime(rate, efTime));
    if (skill == SkillType::MaxSpeedUp) Start(car.MaxSpeedUp(rate, efTime));
    if (skill == SkillType::SuppressHeating) Start(car.SuppressHeatingBonusTime(rate, efTime));
    return true;
}

} // namespace game
