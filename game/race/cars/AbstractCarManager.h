#pragma once
#include "game/car/body/IAbstractCarManager.h"
#include "game/car/Forward.h"
#include "game/gamedata/GameBehaviour.h"
#include "game/gamedata/master/Forward.h"
#include "game/presentation/cameras/CinematicsManager.h"
#include "game/race/driver/Actions.h"
#include "game/race/Forward.h"

namespace engine {
class Animator;
class SoundClip;
}

namespace game {

class ExteriorCustomState;

/// A car in a race: keeps its speed and how far it has come, and places its model on the route. Speeds are in units a second
/// (8 km/h), lengths in units along the route. The subclasses decide how fast it goes.
class AbstractCarManager : public GameUIBehaviour, public IAbstractCarManager, public CinematicCar {
public:
    static constexpr float OnDriftSpeedThreshold = 120;       // km/h; no drift below
    static constexpr float inGameScale = 1.2f;                // of car models

    // --- speed ------------------------------------------------------------------------------------------------------
    float carSpeed() const { return _carSpeed; }
    float GetCarSpeedKMH() const override;
    virtual void SetCarSpeed(float newspeed);

    float MaxCarSpeed() const;
    float BaseCarSpeed() const { return baseLocalSpeed; }
    float BaseCarSpeedKPH() const { return baseCarSpeedKPH; }
    float MinimumCarSpeed() const { return minimumLocalSpeed; }
    void ChangeBaseCarSpeed(float baseSpeed);
    void ChangeMaxCarSpeed(float maxSpeed);
    /// Takes the three speeds from the settings in km/h.
    void ConvertCarSpeedSetting();

    /// Raises the top speed by a share of itself, and shows the effect meanwhile.
    FrameTask MaxSpeedUp(float maxSpeedUpRate, float validTime, Ref<SceneObject> effect = {});
    float extraMaxSpeedRate() const { return m_ExtraMaxSpeedRate; }
    void SetExtraMaxSpeed();

    // Kept for records of a race, which play them back; they do not change the speed.
    float carAcceleration = 1;
    void SetSpecialAcceleration(float accelRate, float accelTime);
    FrameTask SetBonusAcceleration(float accel, float accelTime);
    void SetAccelerationDuePerformance(ActionPerformance perf);

    // --- place ------------------------------------------------------------------------------------------------------
    float lengthPassed = 0;
    float raceProgress = 0;                                   // 1: at the goal
    bool isCarReachedFinish() const { return raceProgress >= 1; }
    /// Puts the car on the route at `lengthPassed`.
    void UpdateCarPosition();
    /// Drives until the car is stopped.
    virtual FrameTask CarBoxMovingRoutine() = 0;
    virtual void StopCar();
    virtual void MoveCar() { stopTrigger = false; }

    // --- the model --------------------------------------------------------------------------------------------------
    /// Builds it; without a car assembler the car drives unseen.
    virtual FrameTask SetCustomizeCar() = 0;
    Ref<CarManager> carSetting() const override { return m_CarSetting; }
    void carSetting(const Ref<CarManager>& car) override { m_CarSetting = car; }
    Ref<CarEffectControllerInRace> carEffectController() const override { return m_CarEffectController; }
    void carEffectController(const Ref<CarEffectControllerInRace>& effects) override { m_CarEffectController = effects; }
    const Ref<CarMaster>& carMaster() const { return m_CarMaster; }
    /// Where the model stands.
    Ref<SceneObject> instancedCarRoot() const override { return carInstanceChildTransform; }
    const Ref<SoundClip>& engineAudioClip() const { return m_EngineAudioClip; }

    void OnStartCountDown();
    void OnEndCountDown();
    /// Too slow a car doesn't.
    void StartDrift(CinematicTurnMode turnMode) override;
    void EndDrift() override;

    void OnCreated() override;
    void OnStart() override;
    void fields(Fields& f) override;

protected:
    FrameTask InstanceCar(std::string id, std::shared_ptr<ExteriorCustomState> customPattern);
    /// Hands a speed to the model, which turns its wheels.
    void ShowSpeed();

    float _carSpeed = 0;
    bool stopTrigger = false;
    float maxCarSpeedKPH = 120, minimumCarSpeedKPH = 60, baseCarSpeedKPH = 10;
    float maxLocalSpeed = 0, baseLocalSpeed = 0, minimumLocalSpeed = 0;
    float speedInCurve = 7.5f;
    float inRoadCarPosition = 0.5f;                           // units to the right of the road's middle
    float m_ExtraMaxSpeedRate = 0;
    Ref<StageMaster> stageMaster;
    Ref<CarMaster> m_CarMaster;

private:
    FrameTask SetSpecialAccelerationRoutine(float acceleration, float accelTime);
    FrameTask LoadEngineSound(std::string id);
    void PlaceModel();

    float extraMaxSpeed = 0;
    float accelerationTimeLeft = 0, halfAccelerationTimeLeft = 0, zeroAccelerationTimeLeft = 0, bonusAcceleration = 0;
    float accelerationLength = 1;                             // seconds that a good swipe gives

    Ref<SceneObject> carContainerTransform;                   // looks along the road and stands in the car's lane
    Ref<SceneObject> hitZoneContainer;                        // looks along the road
    Ref<SceneObject> carInstanceChildTransform;
    Ref<SceneObject> carSteerDirection;                       // its turn is where the road leads, seen from the car
    int lastIndex = 0;                                        // of the route's marks

    Ref<Animator> animator;                                   // hears how far the wheels are turned
    Ref<AnimationCarController> animationCarController;
    Ref<CarEffectControllerInRace> m_CarEffectController;
    Ref<CarManager> m_CarSetting;
    Ref<SoundClip> m_EngineAudioClip;
};

} // namespace game
