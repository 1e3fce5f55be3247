/*
 * Places a race car on the route and passes its speed, steering and effects on to the model. The
 * position follows from the length passed, which this code reads but does not advance. Speeds
 * exist twice, in km/h and in units a second, and ConvertCarSpeedSetting must run before the unit
 * speeds hold the settings, as they start at 0. Timed boosts run as tasks that change a value,
 * wait, and then set it back.
 */
#include "game/race/cars/AbstractCarManager.h"
#include "engine/animation/Animator.h"
#include "engine/values/Numbers.h"
#include "game/car/body/AnimationCarController.h"
#include "game/car/body/CarEffectControllerInRace.h"
#include "game/car/body/CarManager.h"
#include "game/gamedata/GameMath.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/race/course/PlayerRoute.h"
#include "game/race/driver/LevelGameManager.h"

namespace game {

void AbstractCarManager::OnCreated() {
    GameUIBehaviour::OnCreated();
    animator = Get<Animator>();
    m_CarEffectController = Get<CarEffectControllerInRace>();
    animationCarController = Get<AnimationCarController>();
    // Without current data the stage stays empty, so users of it must check.
    if (currentData()) stageMaster = MasterDataManager::stages()[currentData()->currentStageData];
}

void AbstractCarManager::OnStart() {
    _carSpeed = 0;
    UpdateCarPosition();
}

// ------------------------------------------------------------------------------------------------------------- speed

float AbstractCarManager::GetCarSpeedKMH() const { return GameMath::ConvertCarSpeedToKmPH(_carSpeed); }
// The base ignores the given speed and only shows the present one; storing it is left to an
// override.
void AbstractCarManager::SetCarSpeed(float) { ShowSpeed(); }

void AbstractCarManager::ShowSpeed() {
    // At 120 km/h the model is given 360.
    if (m_CarSetting) m_CarSetting->Accell = GetCarSpeedKMH() * 3;
}

// The reward is in percent and counts on the extra speed too: 15 plus 1.5 with a reward of 10
// gives 18.15. Without a race there is no reward.
float AbstractCarManager::MaxCarSpeed() const {
    const auto race = LevelGameManager::instance();
    return (maxLocalSpeed + extraMaxSpeed) * (1 + (race ? race->RewardMaxSpeedUp() : 0) * 0.01f);
}

// Writes both forms of the speed, so that a later ConvertCarSpeedSetting arrives at the same
// value.
void AbstractCarManager::ChangeBaseCarSpeed(float baseSpeed) {
    baseLocalSpeed = baseSpeed;
    baseCarSpeedKPH = GameMath::ConvertCarSpeedToKmPH(baseSpeed);
}

void AbstractCarManager::ChangeMaxCarSpeed(float maxSpeed) {
    maxLocalSpeed = maxSpeed;
    maxCarSpeedKPH = GameMath::ConvertCarSpeedToKmPH(maxSpeed);
}

// Here km/h is the source: the defaults 120, 10 and 60 become 15, 1.25 and 7.5 units a second.
void AbstractCarManager::ConvertCarSpeedSetting() {
    maxLocalSpeed = GameMath::ConvertKmPHToCarSpeed(maxCarSpeedKPH);
    baseLocalSpeed = GameMath::ConvertKmPHToCarSpeed(baseCarSpeedKPH);
    minimumLocalSpeed = GameMath::ConvertKmPHToCarSpeed(minimumCarSpeedKPH);
}

// Reckoned from the top speed at the time of the call; a later change of that speed does not alter
// it.
void AbstractCarManager::SetExtraMaxSpeed() { extraMaxSpeed = maxLocalSpeed * m_ExtraMaxSpeedRate; }

FrameTask AbstractCarManager::MaxSpeedUp(float maxSpeedUpRate, float validTime, Ref<SceneObject> effect) {
    // The amount is remembered, not the rate, so overlapping boosts cancel out. Two of 0.2 on 15
    // add 3 and then 3.6, and taking both away leads back to 15 in either order.
    const float increase = maxLocalSpeed * maxSpeedUpRate;
    maxLocalSpeed += increase;
    if (effect) effect->SetActive(true);
    co_await Seconds(validTime);
    maxLocalSpeed -= increase;
    if (effect) effect->SetActive(false);
}

void AbstractCarManager::SetSpecialAcceleration(float accelRate, float accelTime) {
    // The rate applies to the acceleration at the moment of the call, and the routine gets the
    // finished product.
    Start(SetSpecialAccelerationRoutine(carAcceleration * accelRate, accelTime));
}

FrameTask AbstractCarManager::SetSpecialAccelerationRoutine(float acceleration, float accelTime) {
    accelerationTimeLeft += accelTime;
    const float former = std::exchange(carAcceleration, acceleration);
    co_await Seconds(accelTime);
    carAcceleration = former;
}

FrameTask AbstractCarManager::SetBonusAcceleration(float accel, float accelTime) {
    bonusAcceleration = accel;
    accelerationTimeLeft += accelTime;
    co_await Seconds(accelTime);
    bonusAcceleration = 0;
}

// Sets the time instead of adding to it, unlike the boosts above: a second Perfect starts the full
// length anew. Any other result leaves all three times alone.
void AbstractCarManager::SetAccelerationDuePerformance(ActionPerformance perf) {
    if (perf == ActionPerformance::Good) zeroAccelerationTimeLeft = accelerationLength;
    if (perf == ActionPerformance::Great) halfAccelerationTimeLeft = accelerationLength;
    if (perf == ActionPerformance::Perfect) accelerationTimeLeft = accelerationLength;
}

// ------------------------------------------------------------------------------------------------------------- place

static constexpr float LookAhead = 0.1f;                      // units; much less, and far from the origin the heading trembles
static constexpr float MostSteer = 40;                        // degrees

void AbstractCarManager::UpdateCarPosition() {
    const auto route = PlayerRoute::instance();               // the course goes before its cars
    if (!route || !hitZoneContainer || !carContainerTransform) return;
    const Vector3 place = route->GetInterpolatedCarPosition(lengthPassed, lastIndex);
    object().worldPosition(place);
    // The heading is the way to a point slightly further on. The index goes in as const, so that
    // looking ahead cannot move the car's own place among the marks.
    hitZoneContainer->forward(route->GetInterpolatedCarPosition(lengthPassed + LookAhead, std::as_const(lastIndex)) - place);
    const Vector3 heading = hitZoneContainer->forward();
    carContainerTransform->forward(heading);
    // The container must be turned first, because its right side gives the direction of the lane
    // offset.
    carContainerTransform->position(inRoadCarPosition * carContainerTransform->right());
    if (m_CarSetting) m_CarSetting->worldYPosition(place.y);

    // Steering is optional; the car has already been placed by now.
    if (!carSteerDirection || !animator) return;
    carSteerDirection->forward(heading);
    // Brings the angle into the range around zero, so 350 degrees counts as -10.
    const float steer = DeltaAngle(0, carSteerDirection->angles().y);
    // Maps -40 to 40 degrees onto -1 to 1: 20 degrees lies at 0.75 of the range and gives 0.5.
    animator->SetFloat("CarSteer", Lerp(-1, 1, InverseLerp(-MostSteer, MostSteer, steer)));
}

// The speed is cleared before it is shown, so the model gets 0. The trigger stays set until
// MoveCar.
void AbstractCarManager::StopCar() {
    stopTrigger = true;
    _carSpeed = 0;
    ShowSpeed();
}

// ----------------------------------------------------------------------------------------------------------- effects

void AbstractCarManager::OnStartCountDown() {
    if (m_CarEffectController) m_CarEffectController->OnCountDown();
    if (animationCarController) animationCarController->AccellTireSend = 0;
}

void AbstractCarManager::OnEndCountDown() {
    if (m_CarEffectController) m_CarEffectController->OnCarStart();
    if (animationCarController) animationCarController->AccellTireSend = 1;
}

void AbstractCarManager::StartDrift(CinematicTurnMode turnMode) {
    using namespace CinematicTurnModeExtension;
    // The speed is tested only when a drift begins. EndDrift has no such test, so a drift also
    // ends in a car that has slowed down since.
    if (!m_CarEffectController || GetCarSpeedKMH() < OnDriftSpeedThreshold || !IsDrifting(turnMode)) return;
    m_CarEffectController->OnDrifting(true, GetDriftDirection(turnMode));
}

void AbstractCarManager::EndDrift() {
    if (m_CarEffectController) m_CarEffectController->OnDrifting(false, 0);
}

void AbstractCarManager::fields(Fields& f) {
    GameUIBehaviour::fields(f);
    // Only the km/h speeds are listed; the unit speeds are derived from them.
    f("maxCarSpeedKPH", maxCarSpeedKPH)("minimumCarSpeedKPH", minimumCarSpeedKPH)("baseCarSpeedKPH", baseCarSpeedKPH);
    f("speedInCurve", speedInCurve)("inRoadCarPosition", inRoadCarPosition);
    f("carContainerTransform", carContainerTransform)("hitZoneContainer", hitZoneContainer);
    f("carInstanceChildTransform", carInstanceChildTransform)("carSteerDirection", carSteerDirection);
}

} // namespace game
