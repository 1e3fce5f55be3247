#include "game/race/cars/RivalCarManager.h"
#include "engine/values/Numbers.h"
#include "engine/values/Text.h"
#include "game/car/body/AnimationCarController.h"
#include "game/car/body/CarEffectControllerInRace.h"
#include "game/gamedata/GameMath.h"
#include "game/gamedata/master/CarMasters.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/race/course/PlayerRoute.h"
#include "game/race/driver/LevelGameManager.h"

namespace game {

static constexpr float MostPace = 2;                          // times the base speed

void RivalCarManager::OnCreated() {
    AbstractCarManager::OnCreated();
    if (currentData()) difficultyMaxSpeedCorrection = Assortement::GetMaxSpeedCorrection(currentData()->currentStageDifficulty);
}

void RivalCarManager::OnStart() {
    AbstractCarManager::OnStart();
    maxCarSpeedKPH *= difficultyMaxSpeedCorrection;
}

void RivalCarManager::SetRivalPattern(const RivalCarMaster& rival) {
    carStateId = rival.carId();
    customizePatternNumber = rival.exteriorPattern();
    zeroTo100KmPH = rival.zeroto100();
}

// -------------------------------------------------------------------------------------------------------------- pace

void RivalCarManager::SetPacingData(const std::string& data) {
    pacingData.clear();
    for (const auto piece : Split(data, ',')) {
        float percent = 0;
        ParseNumber(Trim(piece), percent);
        pacingData.push_back(percent);
    }
}

static float FactorOf(float percent) { return 1 + percent / 100; }

float RivalCarManager::GetBaseCarSpeed(float courseLength, float raceTime) {
    if (pacingData.size() < 3) pacingData.assign(3, 0);
    const float a = FactorOf(pacingData[0]), b = FactorOf(pacingData[1]), c = FactorOf(pacingData[2]);
    if (a * b * c == 0 || raceTime == 0) return 0;
    return (a * b + b * c + c * a) * courseLength / (3 * a * b * c * raceTime);
}

void RivalCarManager::SetStartAcceleration() { zeroTo100Accel = GameMath::ConvertKmPHToCarSpeed(100) / zeroTo100KmPH; }

void RivalCarManager::SetCheckpointTime(float length, float time) {
    blockLength = length / float(pacingData.size());
    checkPointTime.clear();
    float due = zeroTo100KmPH * BaseCarSpeed() / GameMath::ConvertKmPHToCarSpeed(100);      // lost until it has its speed
    const float speed = GetBaseCarSpeed(length, time - due);
    for (const float percent : pacingData) checkPointTime.push_back(due += blockLength / (speed * FactorOf(percent)));
    checkPointTime.back() = time;
    if (speed > GameMath::ConvertKmPHToCarSpeed(maxCarSpeedKPH)) ChangeMaxCarSpeed(speed);        // its engine has gears up to there
}

float RivalCarManager::ControllCarSpeed() {
    constexpr float least = 0.001f;                           // seconds; with more, the car would twitch at the end of each block
    const auto race = LevelGameManager::instance();
    const float now = race ? race->raceTime() : 0;
    const auto isDone = [&](int block) {
        return lengthPassed > blockLength * float(block + 1) || now + least > checkPointTime[size_t(block)];
    };
    while (pacingDataIndex + 1 < int(checkPointTime.size()) && isDone(pacingDataIndex)) ++pacingDataIndex;
    const float way = std::max(0.f, blockLength * float(pacingDataIndex + 1) - lengthPassed);
    const float time = std::max(checkPointTime[size_t(pacingDataIndex)] - now, least);
    return std::min(way / time, MostPace * BaseCarSpeed());
}

void RivalCarManager::SetCarSpeed(float newspeed) {
    if (stopTrigger) _carSpeed = 0;
    else if (!isStartAccelerate) _carSpeed = newspeed;
    else if (newspeed > _carSpeed) _carSpeed += zeroTo100Accel * Time().frame();
    else isStartAccelerate = false;
    ShowSpeed();
}

FrameTask RivalCarManager::CarBoxMovingRoutine() {
    SetStartAcceleration();
    isStartAccelerate = true;
    co_await NextFrame();
    const TaskHandle pacing = Start(CarAccelerationRoutine());
    const auto route = PlayerRoute::instance();
    const float fullLength = route ? route->GetFullLength() : 0, lane = inRoadCarPosition;
    while (!stopTrigger && lengthPassed < fullLength) {
        lengthPassed += _carSpeed * Time().frame();
        KeepLane(lane);
        UpdateCarPosition();
        co_await NextFrame();
    }
    pacing.Stop();
    StopCar();
    stopTrigger = false;
    if (const auto effects = carEffectController()) effects->OnCarGoal();
}

/// Beside a car that slides through a bend, the rival drives along the edge of the road: the lanes are too narrow for both.
void RivalCarManager::KeepLane(float lane) {
    constexpr float beside = 2.5f, edge = 1.5f;               // units between the cars; share of the lane's distance from the middle
    constexpr float aside = 2.5f, back = 0.6f;                // units a second
    const auto race = LevelGameManager::instance();
    const bool isTight = !race->isOnStraight && std::abs(race->VehicularGap()) < beside;
    inRoadCarPosition = MoveTowards(inRoadCarPosition, isTight ? lane * edge : lane, (isTight ? aside : back) * Time().frame());
}

FrameTask RivalCarManager::CarAccelerationRoutine() {
    const auto race = LevelGameManager::instance();
    while (!isOvertime) {
        if (!race->isStopped) SetCarSpeed(inCurve ? speedInCurve : std::max(0.f, ControllCarSpeed() - speedDown));
        co_await NextFrame();
    }
    SetCarSpeed(0);
}

void RivalCarManager::CrossLine(float line) {
    const float speed = carSpeed();
    StopCar();
    lengthPassed = std::max(lengthPassed, line);
    if (const auto look = Get<AnimationCarController>()) look->onBrakeLight = true;
    Start(RollOut(speed));
}

FrameTask RivalCarManager::RollOut(float speed) {
    constexpr float way = 16;                                 // every course goes on further
    const float braking = speed * speed / (2 * way);
    for (; speed > 0; speed -= braking * Time().frame()) {
        lengthPassed += speed * Time().frame();
        UpdateCarPosition();
        co_await NextFrame();
    }
}

FrameTask RivalCarManager::BlinkLamps() {
    const auto look = Get<AnimationCarController>();
    co_await RealSeconds(0.4);
    for (int blink = 0; blink < 2 && look; ++blink) {
        look->onBrakeLight = false;
        co_await RealSeconds(0.14);
        look->onBrakeLight = true;
        co_await RealSeconds(0.14);
    }
}

// ------------------------------------------------------------------------------------------------- what slows it down

FrameTask RivalCarManager::SpeedDownBackFire(float value, float time) {
    speedDown += value;
    co_await Seconds(time);
    speedDown -= value;
}

void RivalCarManager::SetIntoCurveSetting() {
    speedInCurve = _carSpeed * (1 - LevelGameManager::instance()->SpeedDownInCurve(curveNumber++) / 100);
    inCurve = true;
}

void RivalCarManager::SetThroughCurveSetting() {
    inCurve = false;
    isStartAccelerate = true;
}

} // namespace game
