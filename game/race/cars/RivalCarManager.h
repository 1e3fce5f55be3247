#pragma once
#include "game/race/cars/AbstractCarManager.h"

namespace game {

/// The rival's car. It does not race the player: it is paced to reach the goal exactly at its time. The course is cut into equal
/// blocks, some faster than others. What slows the car, it makes up for on the rest of the way.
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
    /// The goal lies at that length, and the car is due there at that time.
    void SetCheckpointTime(float length, float time);
    /// The speed that suits its block and still lets it reach the goal in time.
    float ControllCarSpeed();

    /// Comes as near to it as the engine can within a frame.
    void SetCarSpeed(float newspeed) override;
    FrameTask CarBoxMovingRoutine() override;
    bool isGoaledRival() const { return isCarReachedFinish(); }
    /// Its time is up. The car rolls out behind the goal: who comes in later sees its lamps ahead, not a car that stands on the line.
    void CrossLine();
    /// As a thank-you for the race.
    FrameTask BlinkLamps();

    /// An agent's skill slows the car by so many units a second.
    FrameTask SpeedDownBackFire(float value, float time);
    void SetIntoCurveSetting();
    void SetThroughCurveSetting();

    /// There is no room for two that slide side by side.
    void StartDrift(CinematicTurnMode turnMode) override;

    FrameTask SetCustomizeCar() override;
    void OnCreated() override;
    void OnStart() override;

private:
    FrameTask RollOut(float speed);
    void KeepLane(float lane);
    bool isBesidePlayer() const;
    float Acceleration() const;                               // units a second gained, or lost, each second

    std::string carStateId = "CAR_00000006";
    std::shared_ptr<ExteriorCustomState> customizePatternNumber;
    std::vector<float> pacingData;                            // percent
    float blockLength = 0;
    float goalTime = 0;                                       // race time
    float speedDown = 0;
    int curveNumber = 0;
    bool inCurve = false;
    float zeroTo100KmPH = 3.9f;                               // seconds
    float difficultyMaxSpeedCorrection = 1;
};

} // namespace game
