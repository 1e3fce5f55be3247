#pragma once
#include "game/gamedata/DriveParameters.h"
#include "game/race/cars/AbstractCarManager.h"

namespace game {

/// The player's car. Car, agents and course make its abilities; the pedal gives and takes speed in every fixed step and heats the
/// engine. At 100 % it overheats: for a while it has hardly any power and no pedal. Skills add to the rates for as long as they act.
class PlayerCarManager : public AbstractCarManager {
public:
    static Ref<PlayerCarManager> instance() { return SingletonOf<PlayerCarManager>(); }
    const Ref<AcceleratorManager>& accelManager() const { return m_AccelManager; }

    // --- abilities --------------------------------------------------------------------------------------------------
    /// Takes over what the player's car can do with the race's agents on this course.
    void SetCarAbility();
    void SetAbility(const DriveParameters& parameters);
    // By one of the car's four values.
    static float GetMaxSpeedKPHData(float sourceValue);
    static float GetAccelData(float sourceValue);
    float GetDecaySpeedData(float sourceValue) const;
    static float GetRecoveryData(float sourceValue);
    void SetBasicBoostValue(float accel, float grip);

    float speedDecay = 1;                                     // units a second lost each second
    float BasicBoostValue() const { return basicBoostValue; }
    float BasicAcceleration() const { return basicAcceleration; } // from standing
    float CurrentAcceleration() const { return currentAcceleration; }
    /// Share of the top speed that an overheated engine leaves.
    float AbilityDown() const { return 1 - abilityDownRate; }

    // --- driving, for the accelerator -------------------------------------------------------------------------------
    void AddSpeed(float deltaTime, float accelDown);
    void ReduceSpeed(float deltaTime);
    void SetCarSpeed(float speed) override;
    FrameTask CarBoxMovingRoutine() override;
    void StopCar() override;
    void MoveCar() override;

    // --- heat, percent ----------------------------------------------------------------------------------------------
    float temperature = 0;
    float heatUp = 0, cooling = 0;                            // a second
    float extraHeating = 0;
    float overworkTemperature = 90;                           // from here on agents help
    bool isOverheat = false;
    bool isNonHeated = false;
    /// So many seconds with the pedal and without it, at the engine's own rates.
    void Heat(float seconds);
    void Cool(float seconds);
    /// Takes up to a share of 1 off.
    void CoolDown(float down);
    /// Begins when the temperature has reached 100, and lasts until the engine is cold.
    FrameTask OverheatAbilityDown();
    /// So many seconds of it: the gauge falls, and in a curve nobody can swipe.
    void CoolOverheated(float seconds);

    // --- curves -----------------------------------------------------------------------------------------------------
    bool intoCurve = false;
    void SpeedInCurve(float speed) { speedInCurve = speed; }
    /// After a good curve the car gains speed until the boost is stopped.
    void StartRewardBoost(float coefficient);
    void StopRewardBoost();
    bool isRewardBoost() const { return m_IsRewardBoost; }
    float nonHeatedBonus = 0;                                 // seconds added to each period without heat

    // --- skills: rates are shares of 1 ------------------------------------------------------------------------------
    std::vector<std::pair<float, float>> startDashSkills;     // percent of acceleration, and for how many seconds
    float startDashRate = 0;
    void StartDash();
    void AccelUpBonus(float accelRate);
    FrameTask AccelUpBonusTime(float accelRate, float bonusTime);
    void MaxSpeedUpBonus(float speedUpRate);
    FrameTask MaxSpeedUpBonusTime(float speedUpRate, float bonusTime);
    void SuppressHeating(float consumeRate);
    FrameTask SuppressHeatingBonusTime(float consumeRate, float bonusTime);
    void GradualSpeedDownBonus(float downRate);
    void GradualSpeedDownOnReleaseAccelBonus(float downRate);
    void CoolingEfficiencyUp(float bonusRate);
    FrameTask IncreaseCoolingEffect(float bonusRate, float bonusTime);
    void SetSpeedUpAfterDrift(float value, float time);
    float ValueOfAfterDriftSpeedUp() const { return speedUpAfterDriftValue; }
    float TimeOfAfterDriftSpeedUp() const { return speedUpAfterDriftTime; }
    float ExtraMaxSpeedRate() const { return m_ExtraMaxSpeedRate; }
    float ExtraHeatUpRate() const { return extraHeatingRate; }
    float bonusSpeedValueRegardlessMaxSpeed = 0;              // units a second gained each second

    bool isDeltaMove = true;                                  // shown by the tuning menu

    FrameTask SetCustomizeCar() override;
    void OnCreated() override;
    void fields(Fields& f) override;

private:
    void SetTemperature(float percent);
    FrameTask SetPenaltySpeed();
    FrameTask AddStartDash(float accel, float seconds);
    void UpdateAcceleration();
    void SetExtraHeating();

    Ref<AcceleratorManager> m_AccelManager;
    Ref<Component> naturalCamera;                             // rests while the car stands
    Ref<SceneObject> cameraHeightTransform;                   // lifted to the car's roof

    float basicAcceleration = 0, currentAcceleration = 0;     // units a second gained each second
    float accelReduceInterval = 0.5f;                         // race seconds between two looks at the acceleration
    int accelUpdateTimes = 0;
    float bonusSpeedRate = 0;
    float basicBoostValue = 0, rewardSpeedBonus = 0;          // units a second gained each second
    bool m_IsRewardBoost = false;

    float extraHeatingRate = 0;
    float overheatedTemperature = 0;
    float overheatPenaltyTime = 2;                            // seconds
    float abilityDownRate = 0;                                // share of the top speed that an overheated engine lacks
    float speedUpAfterDriftValue = 0, speedUpAfterDriftTime = 0;
};

} // namespace game
