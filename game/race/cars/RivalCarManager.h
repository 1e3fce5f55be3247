#pragma once
#include "game/race/cars/AbstractCarManager.h"

namespace game {

/// The rival's car. It does not race the player: it is paced to reach the goal exactly at its time. The course is cut into equal
/// blocks, some faster than others, each with the time at which its end is due.
class RivalCarManager : public AbstractCarManager {
public:
    static Ref<RivalCarManager> instance() { return SingletonOf<RivalCarManager>(); }

    void SetRivalPattern(const RivalCarMaster& rival);
    const std::string& RivalCarID() const { return carStateId; }
    const std::shared_ptr<ExteriorCustomState>& CustomizePattern() const { return customizePatternNumber; }

    // --- pace -------------------------------------------------------------------------------------------------------
    /// Numbers with commas between them: by how many percent each block is faster or slower.
    void SetPacingData(const std::string& data);
    const std::vector<float>& PacingData() const { return pacingData; }
    /// The speed at which the first three blocks, each at its own pace, take that time.
    float GetBaseCarSpeed(float courseLength, float raceTime);
    void SetCheckpointTime(float length, float time);
    /// The speed that brings the car to the end of its block in time.
    float ControllCarSpeed();

    void SetCarSpeed(float newspeed) override;
    FrameTask CarBoxMovingRoutine() override;
    bool isGoaledRival() const { return isCarReachedFinish(); }
    /// Its time is up. The car rolls out behind the goal: who comes in later sees its lamps ahead, not a car that stands on the line.
    void CrossLine(float line);
    /// As a thank-you for the race.
    FrameTask BlinkLamps();

    /// An agent's skill slows the car by so many units a second.
    FrameTask SpeedDownBackFire(float value, float time);
    void SetIntoCurveSetting();
    void SetThroughCurveSetting();

    FrameTask SetCustomizeCar() override;
    void OnCreated() override;
    void OnStart() override;

private:
    FrameTask CarAccelerationRoutine();
    FrameTask RollOut(float speed);
    void KeepLane(float lane);
    void SetStartAcceleration();

    std::string carStateId = "CAR_00000006";
    std::shared_ptr<ExteriorCustomState> customizePatternNumber;
    std::vector<float> pacingData;                            // percent
    std::vector<float> checkPointTime;                        // race time at the end of each block
    float blockLength = 0;
    int pacingDataIndex = 0;                                  // the block that the car is in
    float speedDown = 0;
    int curveNumber = 0;
    bool inCurve = false;
    bool isStartAccelerate = false;                           // from standing to its pace
    float zeroTo100KmPH = 3.9f;                               // seconds
    float zeroTo100Accel = 0;                                 // units a second gained each second
    float difficultyMaxSpeedCorrection = 1;
};

} // namespace game
