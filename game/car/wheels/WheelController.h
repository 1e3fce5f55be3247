#pragma once
#include "game/car/Forward.h"
#include "game/foundation/Game.h"

namespace game {

/// One wheel. It is placed anew only when something changed or while it turns.
class WheelController : public Component {
public:
    Ref<SceneObject> WheelModule;                             // turns, steers and is scaled; holds the tyre
    Ref<SceneObject> wheelObjectParent;

    const Ref<TirePropety>& tirePropety() const { return m_TirePropety; }
    const Ref<WheelPropety>& wheelPropety() const;            // found below it at first use
    const Ref<BrakePropety>& Brake() const;

    void SetWheelDirection(bool IsFront, bool IsLeft);
    void UpdateWheelDirection() { SetWheelDirection(isFront, isLeft); }
    void UpdateDefaultLocalPosition();                        // where it is now is where it rests

    void AddRotate(float accel);                              // 20 degrees a second for each
    void SetSteer(float angle);                               // -0.5..0.5
    void SetCamberAngle(float camber) { Change(CamberAngle, std::abs(camber)); }
    void SetInch(float size) { Change(WheelInch, size); }
    void SetRadius(float radius) { Change(WheelRadius, radius); }
    void SetWidth(float width) { Change(WheelWidth, width); }
    void SetRattingGround(float ratting) { Change(RattingGround, ratting); }
    void SetBrakeSize(float size) { Change(BrakeSize, size); }
    void SetWheelDepth(float depth) { Change(RimDepth, depth); }
    void SetTireTension(float tension) { Change(TireTension, tension); }

    // Exchange the part for a copy of the template.
    void SetWheel(const Ref<SceneObject>& wheel);
    void SetTire(const Ref<SceneObject>& tire);

    Vector3 GetShaftPosition() const;                         // the hub, around which it steers
    float GetWheelWidth() const;
    float GetRadius() const;
    Ref<SceneObject> WheelRootTransform() const;

    void WheelUpdate();

    void OnStart() override { Begin(); }
    void fields(Fields& f) override;

private:
    void Begin();
    void Change(float& stored, float value);
    void PlaceModule();
    void PlaceBrake(const Quaternion& spin, float steering);
    float PlaceTire();

    Ref<TirePropety> m_TirePropety;
    mutable Ref<WheelPropety> _wheelPropety;
    mutable Ref<BrakePropety> _brake;
    bool isFront = false, isLeft = false;
    bool isInvertFrontBrake = false, isInvertRearBrake = false;
    float MaxSteerAngle = 40;                                 // degrees, of front wheels

    float Accel = 0, preAccel = 0, NowSteerAngle = 0, CamberAngle = 0, RimDepth = 0.5f, WheelWidth = 1, WheelRadius = 1, RattingGround = 1,
          BrakeSize = 0, WheelInch = 0.5f, TireTension = 0;
    float DefaultPos = 0;                                     // height without a tyre
    Vector3 DefaultLocalPosition{0};
    float DefaultLocalPositionZ = 0;
    float m_Spin = 0;                                         // degrees
    bool isInitialized = false, forceUpdateWheel = false;
    int leftDirection = 1;                                    // of its spin
    int isRLorFRDirection = 1;
    bool isInvertBrake = false;
    float preDepth = -1, preTension = -1, preInch = -1;       // what the parts were told last
};

} // namespace game
