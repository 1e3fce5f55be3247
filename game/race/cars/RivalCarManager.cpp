/*
 * Drives the rival by a timetable. SetPacingData gives the blocks and SetCheckpointTime then cuts
 * the course by their number, so they must be called in this order before the car drives. In each
 * frame CarBoxMovingRoutine moves the car, asks ControllCarSpeed for the speed that fits the way
 * and time left, and lets SetCarSpeed approach it. Curves and skills only change the wanted speed;
 * as it is worked out afresh each time, lost way is made up later. CrossLine hands the car over to
 * RollOut.
 */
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

void RivalCarManager::OnCreated() {
    AbstractCarManager::OnCreated();
    if (currentData()) difficultyMaxSpeedCorrection = Assortement::GetMaxSpeedCorrection(currentData()->currentStageDifficulty);
}

void RivalCarManager::OnStart() {
    AbstractCarManager::OnStart();
    // The factor was read in OnCreated and stays 1 without current data.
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
    // Fewer than three entries are all replaced by zeros. This also keeps SetCheckpointTime, which
    // calls this first, from dividing by an empty list.
    if (pacingData.size() < 3) pacingData.assign(3, 0);
    const float a = FactorOf(pacingData[0]), b = FactorOf(pacingData[1]), c = FactorOf(pacingData[2]);
    if (a * b * c == 0 || raceTime == 0) return 0;
    // Solves time = length / 3 * (1/a + 1/b + 1/c) / speed for the speed. Percentages of 25, 0 and
    // -20 give 1.25, 1 and 0.8; 3000 units in 100 seconds then need 30.5 units a second.
    return (a * b + b * c + c * a) * courseLength / (3 * a * b * c * raceTime);
}

float RivalCarManager::Acceleration() const { return GameMath::ConvertKmPHToCarSpeed(100) / zeroTo100KmPH; }

void RivalCarManager::SetCheckpointTime(float length, float time) {
    const float speed = GetBaseCarSpeed(length, time - BaseCarSpeed() / Acceleration() / 2);      // half the time to its speed is lost
    if (speed > GameMath::ConvertKmPHToCarSpeed(maxCarSpeedKPH)) ChangeMaxCarSpeed(speed);        // its engine has gears up to there
    blockLength = length / float(pacingData.size());
    goalTime = time;
}

float RivalCarManager::ControllCarSpeed() {
    constexpr float leastTime = 0.001f, leastPace = 0.1f;     // seconds; share of the base speed
    const auto race = LevelGameManager::instance();
    const float time = std::max(goalTime - (race ? race->raceTime() : 0), leastTime);
    float way = 0, wayAtBaseSpeed = 0, pace = 1;              // of the rest of the course; of the block that the car is in
    // Runs from the last block back to the one the car is in, so pace ends as that block's. With
    // three blocks of 1000 and 1500 passed, it adds 1000 and 500, then stops at the first block,
    // which lies behind.
    for (size_t block = pacingData.size(); block-- > 0;) {
        const float rest = std::min(blockLength * float(block + 1) - lengthPassed, blockLength);
        if (rest <= 0) break;
        pace = std::max(FactorOf(pacingData[block]), leastPace);
        way += rest;
        wayAtBaseSpeed += rest / pace;
    }
    const float wanted = inCurve ? speedInCurve : pace * wayAtBaseSpeed / time - speedDown;
    const float leeway = Acceleration() * time / 4;           // half of what the engine can still make up for
    // The limits also hold in curves and under skills. With 60 units and 2 seconds left and an
    // acceleration of 10, the speed stays between 25 and 35.
    return std::clamp(wanted, std::max(0.f, way / time - leeway), way / time + leeway);
}

void RivalCarManager::SetCarSpeed(float newspeed) {
    _carSpeed = stopTrigger ? 0 : MoveTowards(_carSpeed, newspeed, Acceleration() * Time().frame());
    ShowSpeed();
}

FrameTask RivalCarManager::CarBoxMovingRoutine() {
    co_await NextFrame();
    const auto race = LevelGameManager::instance();
    const auto route = PlayerRoute::instance();
    // The lane is noted once, as the place KeepLane returns to after moving aside.
    const float fullLength = route ? route->GetFullLength() : 0, lane = inRoadCarPosition;
    while (!stopTrigger && lengthPassed < fullLength) {
        lengthPassed += _carSpeed * Time().frame();
        if (!race->isStopped) SetCarSpeed(ControllCarSpeed());
        KeepLane(lane);
        UpdateCarPosition();
        co_await NextFrame();
    }
    if (!stopTrigger) StopCar();                              // else it may roll out by now
    // Cleared so that SetCarSpeed can raise the speed again and a later run does not end at once.
    stopTrigger = false;
    if (const auto effects = carEffectController()) effects->OnCarGoal();
}

bool RivalCarManager::isBesidePlayer() const {
    constexpr float beside = 2.5f;                            // units between the cars
    const auto race = LevelGameManager::instance();
    return race && std::abs(race->VehicularGap()) < beside;
}

/// Beside a car that slides through a bend, the rival drives along the edge of the road: the lanes are too narrow for both.
void RivalCarManager::KeepLane(float lane) {
    constexpr float edge = 1.6f;                              // share of the lane's distance from the middle
    constexpr float aside = 2.5f, back = 0.6f;                // units a second
    const bool isTight = !LevelGameManager::instance()->isOnStraight && isBesidePlayer();
    if (isTight) EndDrift();
    // From lane 1 the car moves out to 1.6 in 0.24 seconds and takes a whole second to come back.
    inRoadCarPosition = MoveTowards(inRoadCarPosition, isTight ? lane * edge : lane, (isTight ? aside : back) * Time().frame());
}

void RivalCarManager::StartDrift(CinematicTurnMode turnMode) {
    if (!isBesidePlayer()) AbstractCarManager::StartDrift(turnMode);
}

void RivalCarManager::CrossLine() {
    // Read before StopCar, so that RollOut starts from the speed the car really had.
    const float speed = carSpeed();
    StopCar();
    if (const auto look = Get<AnimationCarController>()) look->onBrakeLight = true;
    Start(RollOut(speed));
}

FrameTask RivalCarManager::RollOut(float speed) {
    constexpr float way = 16;                                 // every course goes on further
    // Constant braking that uses up the speed over that way: 16 units a second lose 8 each second
    // and last 2 seconds.
    const float braking = speed * speed / (2 * way);
    for (; speed > 0; speed -= braking * Time().frame()) {
        // Set directly, since SetCarSpeed would give 0 while stopTrigger is set.
        _carSpeed = speed;
        ShowSpeed();
        lengthPassed += speed * Time().frame();
        UpdateCarPosition();
        co_await NextFrame();
    }
    StopCar();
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
    // The cut is a percentage of the speed on entry: 10 % off 40 leaves 36. Call it once for each
    // curve, as it also moves on to the next curve's number.
    speedInCurve = _carSpeed * (1 - LevelGameManager::instance()->SpeedDownInCurve(curveNumber++) / 100);
    inCurve = true;
}

void RivalCarManager::SetThroughCurveSetting() { inCurve = false; }

} // namespace game
