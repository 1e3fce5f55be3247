#pragma once
#include "game/car/Forward.h"
#include "game/foundation/Game.h"

namespace game {

enum class DriveSystemType : int { FWD, RWD, AWD };
constexpr std::array<std::string_view, 3> EnumWords(DriveSystemType) { return {"FWD", "RWD", "AWD"}; }

/// The four wheels of a car: how they stand, steer and turn. What is set shows with the next update.
class WheelManager : public Component {
public:
    static constexpr int order = 10;                          // after the car has told it how it drives

    Ref<WheelController> FL, FR, RL, RR;
    DriveSystemType driveType = DriveSystemType::AWD;         // as the car is made; later changes don't count
    float Accel = 0, AccelToMove = 1;                         // as in `CarManager`

    // Stance, front and rear.
    void SetCamberAngle(float front, float rear) { Change(&Stance::camber, front, rear); }      // -0.5..0.5: 45 degrees either way
    void SetInch(float front, float rear) { Change(&Stance::inch, front, rear); }
    void SetDepth(float front, float rear) { Change(&Stance::depth, front, rear); }
    void SetWidth(float front, float rear) { Change(&Stance::width, front, rear); }
    void SetOffset(float front, float rear) { Change(&Stance::offset, front, rear); }
    void SetRadius(float front, float rear) { Change(&Stance::radius, front, rear); }
    void SetBrakeSize(float front, float rear) { Change(&Stance::brakeSize, front, rear); }
    void SetTireTension(float front, float rear) { Change(&Stance::tension, front, rear); }
    /// Units from the middle of the car to its wheels, as its body wants it.
    void SetCriteriaOffset(float front, float rear) { Change(&Stance::criteriaOffset, front, rear); }
    const std::shared_ptr<StancePresetProperty>& stanceProperty() const { return m_StanceProperty; }
    void stanceProperty(const std::shared_ptr<StancePresetProperty>& preset);
    void SetFrontUpdate(bool isFrontUpdate, bool isRearUpdate);

    void SetSteer(float angle) { SteerAngle = angle; }        // -0.5..0.5
    void SetRattingGround(float ratting);
    void ForceUpdate();

    // Where the wheels are, for whoever seats the body on them. Missing wheels give the best guess that is left.
    Vector3 CenterTirePosition() const;
    Vector3 CenterTireDirection() const;                      // from the front to the rear
    Vector3 GetWheelShaftPosition(bool rear) const;
    float GetWheelSize(bool rear) const;
    float GetWheelWidth(bool rear) const;
    /// More width has no room below the body.
    float GetWidest(bool rear) const;
    /// How much small rims under stretched tyres lower the body: 0 or less.
    float GetInchAndTensionCarHeightDifference(bool rear) const;
    float wheelCamberAnglePower() const;
    float GetCamberAngleOffset(float camberAngle) const;
    float GetRealCamberAngle(float camberAngle) const;        // degrees

    void OnStart() override { Begin(); }
    void OnUpdate() override;
    void fields(Fields& f) override;

private:
    struct Stance {                                           // of one axle
        float camber = 0, width = 1, offset = 1, inch = 0, depth = 0.5f, criteriaOffset = 0, radius = 1, brakeSize = 0, tension = 0;
        float widest = 10;                                    // its body has no room for more
    };
    enum class Side : int { Left = 1, Right = -1 };

    void Begin();
    void Change(float Stance::* value, float front, float rear);
    void ApplyStance(const Ref<WheelController>& wheel, Stance stance, Side side);
    /// A tyre that leans comes farther in at its top.
    float WidestFor(const WheelController& wheel, const Stance& stance) const;
    void SetOffsetIndividual(WheelController& wheel, const Stance& stance, Side side);
    const Ref<WheelController>& LeftWheel(bool rear) const { return rear ? RL : FL; }
    std::array<Ref<WheelController>, 4> wheels() const { return {FL, FR, RL, RR}; }

    Stance m_Front, m_Rear;
    float SteerAngle = 0;
    float WheelCamberAnglePower = 1, WheelCamberAngleOffset = 0, InchAndTensionCarHeightDifference = 1;    // of this car
    float RattingGround = 1;
    std::shared_ptr<StancePresetProperty> m_StanceProperty;
    float frontAccel = 1, rearAccel = 1;                      // 1 on a driven axle
    bool frontUpdate = false, rearUpdate = false;
    bool isInitialized = false;
};

} // namespace game
